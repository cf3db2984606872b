import QtQuick
import Scene
import Ui

// The next draw, at the head of a home page: what it pays, and the clock that runs towards it.
SceneObject {
    id: stage

    // Set by the component.
    property bool hasPool: false
    property bool failed: false
    readonly property bool offered: hasPool && !failed

    component: "JackpotLottery_Default"
    // Without an offer the height is 0, but the item stays visible: the component looks for a new offer
    // whenever it comes back into view.
    implicitHeight: offered ? 262 : 0

    Template {
        objectName: "TagTemplate"
        SelectTag { width: (tags.width + tags.spacing) / Math.max(1, Math.min(4, tags.children.length)) - tags.spacing }
    }
    Item {
        y: -12
        width: parent.width
        height: parent.height + 12
        visible: stage.offered
        clip: true

        Rectangle {
            anchors.fill: parent
            gradient: Gradient {
                GradientStop { position: 0; color: Skin.hero }
                GradientStop { position: 1; color: Skin.heroDeep }
            }
        }
        Rays { anchors.horizontalCenter: parent.horizontalCenter; y: 118 - size / 2; size: 420; turns: false; opacity: 0.3 }
        Repeater {
            model: [-1, 1]

            Item {
                x: stage.width / 2
                transform: Scale { xScale: modelData }

                Art { x: Math.min(stage.width / 2, 230) - width - 4; y: 146; name: "coins"; size: 52 }
            }
        }
        Grid {
            id: tags
            objectName: "TagParent"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 14
            width: Math.min(parent.width, Style.pageWidth) - 2 * Style.pad
            columns: 4
            spacing: 6
        }
        Label {
            y: 66
            width: parent.width
            height: 20
            horizontalAlignment: Text.AlignHCenter
            textKey: "JackpotLotteryDrawIn"
            color: Skin.onHero
            font.pixelSize: Style.caption
        }
        CountdownLabel {
            id: clock
            objectName: "TimeText"
            y: 84
            width: parent.width
            height: 64
            horizontalAlignment: Text.AlignHCenter
            color: Skin.onHero
            font { pixelSize: 58; weight: Font.Black }
        }
        FitLabel {
            objectName: "PrizeAmount"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 150
            width: Math.min(parent.width, Style.pageWidth) - 140
            height: 36
            horizontalAlignment: Text.AlignHCenter
            color: Skin.gold
            font { pixelSize: Style.display; weight: Font.Black }
        }
        FitLabel { objectName: "TimeRangeText"; visible: false }
        Button {
            objectName: "JoinButton"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 200
            width: Math.min(260, parent.width - 2 * Style.pad)
            kind: "gold"
            textKey: "JackpotLotteryJoin"
        }
    }
}
