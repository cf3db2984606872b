import QtQuick

FloatingArt { name: "gift"; pause: 5 }
