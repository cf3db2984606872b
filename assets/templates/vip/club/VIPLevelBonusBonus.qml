import QtQuick
import Scene
import Ui

SceneObject {
    id: unit
    component: "VIPLevelBonusBonus"
    property var table: []
    property int ownRow: -1
    property string playerIcon: ""
    height: head.height + panel.openHeight

    Card { anchors.fill: parent; border.color: unit.ownRow >= 0 ? Skin.goldDeep : Skin.line }
    CollapsiblePanelItem {
        id: panel
        objectName: "Panel"
        anchors.fill: parent
        toggleButton: head
        contentArea: rows

        ButtonItem {
            id: head
            objectName: "ToggleButton"
            width: parent.width
            height: 72
            opacity: pressed ? 0.7 : 1
            VIPMedal { objectName: "Medal"; x: 12; anchors.verticalCenter: parent.verticalCenter; size: 56 }
            Label { objectName: "Title"; x: 80; width: arrow.x - x; height: parent.height; color: unit.ownRow >= 0 ? Skin.money : Skin.text; font { pixelSize: Style.heading; weight: Font.Bold } }
            Icon { id: arrow; x: parent.width - width - Style.pad; anchors.verticalCenter: parent.verticalCenter; name: "expand_more"; color: Skin.textMuted; rotation: panel.expanded ? 180 : 0 }
        }
        Item {
            y: head.height
            width: parent.width
            height: panel.openHeight
            visible: panel.expanded || height > 0
            clip: true

            Column {
                id: rows
                x: Style.gap
                width: parent.width - 2 * Style.gap
                bottomPadding: Style.gap

                Repeater {
                    model: unit.table
                    Rectangle {
                        id: row
                        required property int index
                        required property var modelData
                        readonly property bool own: index === unit.ownRow
                        width: rows.width
                        height: Math.max(44, cells.height + Style.pad)
                        radius: Style.radiusSmall
                        color: index === 0 ? Skin.surfaceRaised : own ? Skin.accentSoft : "transparent"

                        PictureSlot { objectName: "PlayerIconImage"; x: 5; anchors.verticalCenter: parent.verticalCenter; width: 24; height: 24; radius: 12; visible: row.own; url: row.own ? unit.playerIcon : "" }
                        Row {
                            id: cells
                            x: 14
                            anchors.verticalCenter: parent.verticalCenter
                            spacing: 6
                            Repeater {
                                model: row.modelData
                                FitLabel {
                                    required property string modelData
                                    anchors.verticalCenter: parent.verticalCenter
                                    width: (row.width - cells.x - Style.gap + cells.spacing) / row.modelData.length - cells.spacing
                                    text: modelData
                                    color: row.index === 0 ? Skin.textMuted : row.own ? Skin.money : Skin.text
                                    font { pixelSize: row.index === 0 ? Style.caption - 1 : Style.body - 1; weight: row.own ? Font.Bold : Font.DemiBold }
                                    horizontalAlignment: Text.AlignHCenter
                                    wrapMode: row.index === 0 ? Text.Wrap : Text.NoWrap
                                }
                            }
                        }
                    }
                }
            }
        }
    }
}
