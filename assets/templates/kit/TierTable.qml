import QtQuick
import Scene
import Ui

// A small table, such as an activity's tiers; its last column is the prize. In C++ it is a Part<TierTable>.
SceneObject {
    id: table
    property var heads: []
    property var rows: []
    // How many shares of the width the first column takes. Each other column takes one.
    property real firstShare: 1

    readonly property real share: (width - 2 * Style.pad) / Math.max(1, heads.length - 1 + firstShare)
    function widthOf(column) { return share * (column === 0 ? firstShare : 1) }
    function alignmentOf(column) { return column === 0 ? Text.AlignLeft : column === heads.length - 1 ? Text.AlignRight : Text.AlignHCenter }

    component: "TierTable"
    width: parent.width
    height: lines.height + 4
    visible: heads.length > 0

    Card { anchors.fill: parent }
    Column {
        id: lines
        width: parent.width

        Item {
            width: parent.width
            height: Math.max(40, titles.height + Style.pad)
            Rectangle { anchors { fill: parent; margins: 1 } radius: Style.radius - 1; color: Skin.surfaceRaised }
            Rectangle { x: 1; y: parent.height / 2; width: parent.width - 2; height: parent.height / 2; color: Skin.surfaceRaised }
            Row {
                id: titles
                x: Style.pad
                anchors.verticalCenter: parent.verticalCenter
                Repeater {
                    model: table.heads
                    Paragraph { width: table.widthOf(index); visible: true; leftPadding: index > 0 ? 4 : 0; text: modelData; horizontalAlignment: table.alignmentOf(index); font.pixelSize: Style.caption - 1 }
                }
            }
        }
        Repeater {
            model: table.rows
            Item {
                id: line
                readonly property var row: modelData
                width: lines.width
                height: row.icon === "" ? 46 : 56

                Rectangle { visible: index > 0; x: Style.pad; width: parent.width - 2 * Style.pad; height: 1; color: Skin.line }
                Rectangle { visible: line.row.marked; anchors { fill: parent; margins: 4; bottomMargin: 2 } radius: Style.radiusSmall + 2; color: Skin.accentSoft }
                RemotePicture {
                    id: icon
                    x: Style.pad
                    anchors.verticalCenter: parent.verticalCenter
                    width: 28
                    height: 28
                    visible: line.row.icon !== "" && status !== PictureSlot.Failed
                    url: line.row.icon
                    radius: Style.radiusSmall
                    plate: false
                    fillMode: Picture.Fit
                }
                Row {
                    x: Style.pad
                    Repeater {
                        model: line.row.cells
                        FitLabel {
                            readonly property bool isPrize: index === table.heads.length - 1 && index > 0
                            width: table.widthOf(index)
                            height: line.height
                            leftPadding: index > 0 ? 4 : icon.visible ? icon.width + 6 : 0
                            text: modelData
                            horizontalAlignment: table.alignmentOf(index)
                            color: isPrize ? Skin.money : Skin.text
                            font { pixelSize: isPrize ? Style.heading : Style.body; weight: isPrize ? Font.Bold : Font.DemiBold }
                        }
                    }
                }
            }
        }
    }
}
