import QtQuick

FloatingArt { name: "envelope"; pause: 4 }
