import QtQuick

FloatingArt { name: "chest_due"; pause: 3 }
