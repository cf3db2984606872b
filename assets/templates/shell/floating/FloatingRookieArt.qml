import QtQuick

FloatingArt { name: "chest"; pause: 6 }
