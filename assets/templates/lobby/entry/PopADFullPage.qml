import QtQuick

AdFrame { component: "PopADFullPage" }
