import QtQuick
import Scene
import Ui

// A help window of the jackpot: the site's picture ("CoverImage") or the built-in art, and cards below it.
WindowFrame {
    id: frame
    property alias art: picture.name
    default property alias cards: column.data

    content: ScrollView {
        anchors.fill: parent
        padding: Style.pad

        PageColumn {
            id: column
            spacing: 12

            RemotePicture {
                id: cover
                objectName: "CoverImage"
                width: parent.width
                height: implicitWidth > 0 ? width * implicitHeight / implicitWidth : 0
                visible: hasPicture
                radius: Style.radiusLarge
            }
            HeroCard {
                width: parent.width
                height: 136
                visible: !cover.hasPicture
                Rays { anchors.centerIn: parent; size: 134 }
                Art { anchors { centerIn: parent; horizontalCenterOffset: -72; verticalCenterOffset: 20 } name: "coins"; size: 60 }
                Art { anchors { centerIn: parent; horizontalCenterOffset: 72; verticalCenterOffset: 20 } name: "coins"; size: 60 }
                Art { id: picture; anchors.centerIn: parent; size: 108 }
            }
        }
    }
}
