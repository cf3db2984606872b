import QtQuick
import Scene
import Ui
import "../redeem"

SceneObject {
    id: mock
    property bool inCoins: false
    // The length of a round of the animation: one second of sliding, two of rest.
    readonly property real seconds: 3

    component: "UseFreezeBonusPointHelp"
    width: parent.width
    height: box.height

    Pulse { id: cycle; seconds: mock.seconds }
    FillItem { objectName: "Way"; value: (1 - Math.cos(Math.PI * Math.min(1, cycle.phase * mock.seconds))) / 2 }

    ExampleBox {
        id: box
        ExampleCard {}
        Card {
            width: parent.width
            height: controls.height + 2 * controls.y
            Column {
                id: controls
                x: Style.pad
                y: 10
                width: parent.width - 2 * x
                Paragraph { objectName: "MaxText" }
                Row {
                    spacing: Style.gap
                    topPadding: 4
                    Art { name: mock.inCoins ? "coins" : "gem"; size: 34 }
                    Label { objectName: "InputText"; height: 34; font { pixelSize: Style.display; weight: Font.Bold } }
                }
                Item {
                    width: parent.width
                    height: 56
                    AmountSlider { objectName: "AddSlider"; y: -4; width: parent.width; enabled: false }
                    Label { x: 2; y: 38; text: "0"; color: Skin.textMuted; font.pixelSize: Style.caption }
                    Label { objectName: "AddLastText"; x: parent.width - width - 2; y: 38; color: Skin.textMuted; font.pixelSize: Style.caption }
                }
                Paragraph { objectName: "SwitchText"; horizontalAlignment: Text.AlignHCenter }
            }
        }
    }
}
