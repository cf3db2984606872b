import QtQuick
import Scene
import Ui

// A button of a menu in which that of the jackpot stands out as a medal.
MenuUnit {
    id: menu

    readonly property bool isMedal: key === "Jackpot"

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -16
        width: 56
        height: 56
        radius: 28
        visible: menu.isMedal
        color: Skin.surface

        Rectangle {
            anchors { fill: parent; margins: 4 }
            radius: width / 2
            border { width: 2; color: menu.selected ? Skin.onHero : Skin.gold }
            gradient: Gradient {
                GradientStop { position: 0; color: Skin.gold }
                GradientStop { position: 1; color: Skin.goldDeep }
            }
            scale: menu.pressed ? 0.94 : 1
        }
    }
    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 28
        height: 3
        radius: 1.5
        visible: menu.selected && !menu.isMedal
        color: Skin.accent
    }
    MenuSign {
        anchors.horizontalCenter: parent.horizontalCenter
        y: menu.isMedal ? -2 : 10
        unit: menu
        size: menu.isMedal ? 28 : 24
        ink: menu.isMedal ? Skin.onGold : menu.selected ? Skin.accent : Skin.textMuted
    }
    MenuName { y: 40; unit: menu; color: menu.isMedal ? Skin.money : menu.selected ? Skin.accent : Skin.textMuted }
}
