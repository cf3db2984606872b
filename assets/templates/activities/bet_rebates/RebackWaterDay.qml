import QtQuick
import Scene
import Ui

// A day's bets and their rebate.
Item {
    property alias dayKey: day.textKey
    property alias figuresName: figures.objectName

    width: parent.width
    height: 25

    Label { id: day; height: parent.height; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
    Label {
        id: figures
        anchors { fill: parent; leftMargin: day.width + Style.gap }
        horizontalAlignment: Text.AlignRight
        color: Skin.onHero
    }
}
