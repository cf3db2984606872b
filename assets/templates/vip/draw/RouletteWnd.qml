import QtQuick
import Scene
import Ui
import "../../kit"
import "../../kit/wheel"

ActivityFrame {
    id: window
    component: "RouletteWnd"
    property int tier: 0
    // "draw", "wait" or "level"
    property string drawState: ""
    property bool drawing: false
    property bool hasWinners: false
    property var dailyCounts: []
    showsCover: false

    onTierChanged: entrance.restart()

    HeroCard {
        id: stage
        width: parent.width
        height: wheel.y + wheel.size + Style.pad

        Item {
            anchors { fill: parent; margins: 1 }
            clip: true
            Rays { x: (parent.width - size) / 2; y: wheel.y + (wheel.size - size) / 2; size: 1.45 * wheel.size; turns: false }
        }
        Rectangle {
            id: tabs
            x: 10
            y: 10
            width: parent.width - 2 * x
            height: Style.touch
            radius: Style.radius
            color: Skin.heroDeep
            Row {
                TierTab { objectName: "SilverBtn"; width: tabs.width / 3; selected: window.tier === 0; art: "medal"; textKey: "RouletteTierSilver" }
                TierTab { objectName: "GoldBtn"; width: tabs.width / 3; selected: window.tier === 1; art: "crown"; textKey: "RouletteTierGold" }
                TierTab { objectName: "DiamondBtn"; width: tabs.width / 3; selected: window.tier === 2; art: "gem"; textKey: "RouletteTierDiamond" }
            }
        }
        Roulette {
            id: wheel
            objectName: "Wheel"
            anchors.horizontalCenter: parent.horizontalCenter
            y: tabs.y + tabs.height + Style.margin
            // The wheel is so large that all of it is in view above the buttons.
            size: Math.max(240, Math.min(stage.width - Style.pad, window.height - 248, 480))
            ParallelAnimation {
                id: entrance
                NumberAnimation { target: wheel; property: "scale"; from: 0.82; to: 1; duration: 2 * Style.smooth; easing.type: Easing.OutBack }
                NumberAnimation { target: wheel; property: "opacity"; from: 0.2; to: 1; duration: Style.smooth }
            }
        }
        SceneObject { objectName: "SpiningMask"; parent: window; anchors.fill: parent; z: 1; visible: false; shield: true }
    }
    NoticeBar { objectName: "PanelNotice"; width: parent.width; visible: window.hasWinners; icon: "emoji_events" }
    Row {
        id: counts
        width: parent.width
        visible: window.dailyCounts.length > 0
        spacing: Style.gap
        Repeater {
            model: window.dailyCounts
            Card {
                width: (counts.width + Style.gap) / window.dailyCounts.length - Style.gap
                height: 100
                color: index === window.tier ? Skin.accentSoft : Skin.surface
                border.color: index === window.tier ? Skin.accent : Skin.line
                Art { anchors.horizontalCenter: parent.horizontalCenter; y: 8; size: 34; name: ["medal", "crown", "gem"][index]; level: 2 }
                FitLabel {
                    x: 6; y: 44
                    width: parent.width - 12
                    text: modelData.level
                    horizontalAlignment: Text.AlignHCenter
                    font.weight: Font.Bold
                }
                Label {
                    x: 6; y: 64
                    width: parent.width - 12
                    height: 30
                    text: modelData.count
                    horizontalAlignment: Text.AlignHCenter
                    wrapMode: Text.Wrap
                    color: Skin.textMuted
                    font.pixelSize: Style.caption
                    fontSizeMode: Text.Fit
                    minimumPixelSize: Style.least
                }
            }
        }
    }
    RoulettePrizePager { objectName: "PrizePager"; width: parent.width }

    footer: Item {
        width: parent.width
        height: 56

        Button {
            id: draw
            objectName: "DrawBtn"
            width: parent.width - records.width - Style.gap
            height: parent.height
            visible: window.drawState === "draw"
            kind: "gold"
            icon: "autorenew"
            Spinner { anchors { right: parent.right; rightMargin: Style.pad; verticalCenter: parent.verticalCenter } visible: window.drawing && !draw.busy; size: 20; color: draw.ink }
        }
        Card {
            anchors.fill: draw
            visible: window.drawState === "wait"
            Column {
                anchors.centerIn: parent
                width: parent.width - Style.pad
                Label { width: parent.width; textKey: "RouletteWndNextDraw"; horizontalAlignment: Text.AlignHCenter; color: Skin.textMuted; font.pixelSize: Style.caption }
                Label { objectName: "LockTimeText"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Skin.money; font { pixelSize: Style.title; weight: Font.Bold } }
            }
        }
        Card {
            anchors.fill: draw
            visible: window.drawState === "level"
            Row {
                anchors.centerIn: parent
                spacing: Style.gap
                Icon { anchors.verticalCenter: parent.verticalCenter; name: "lock"; size: 20; color: Skin.money }
                FitLabel {
                    objectName: "LevelRestrictionText"
                    width: Math.min(implicitWidth, draw.width - 52)
                    font.weight: Font.DemiBold
                }
            }
        }
        ButtonItem {
            id: records
            objectName: "RecordBtn"
            anchors.right: parent.right
            width: 76
            height: parent.height
            Card { anchors.fill: parent; color: records.pressed ? Skin.surfaceRaised : Skin.surface }
            Icon { anchors.horizontalCenter: parent.horizontalCenter; y: 7; name: "history"; color: Skin.accent }
            Label { x: 4; y: 32; width: parent.width - 8; height: 18; textKey: "RouletteRecordBtn"; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Style.caption - 1 }
        }
    }
}
