import QtQuick

AdFrame { component: "PopPublicityADFullPage" }
