import QtQuick
import Scene
import Ui

SceneObject {
    id: unit
    component: "SecurityCenterAccountUnit"
    property bool bound: false
    property var infoTitles: []
    property var infoValues: []
    property bool unfolds: false
    readonly property bool open: drawer.height > 0

    width: parent ? parent.width : 0
    height: button.height + (open ? drawer.height + 12 : 0)

    Card { anchors.fill: parent; color: button.pressed ? Skin.surfaceRaised : Skin.surface; border.color: unit.open ? Skin.accent : Skin.line }
    ButtonItem {
        id: button
        objectName: "UnitBtn"
        width: parent.width
        height: 60 + (lines.height > 0 ? lines.height + 8 : 0)

        RemotePicture { objectName: "IconImage"; x: 12; y: 12; width: 36; height: 36; radius: Style.radiusSmall; fillMode: Picture.Fit; failIcon: "account_balance" }
        Label { objectName: "ChannelName"; x: 60; width: marks.x - x - Style.gap; height: 60; font.weight: Font.DemiBold }
        Row {
            id: marks
            anchors { right: parent.right; rightMargin: Style.gap }
            y: 18
            spacing: 4
            Icon { y: 3; visible: unit.bound; name: "verified"; size: 18; color: Skin.success }
            Label {
                height: 24
                textKey: unit.bound ? "SecurityCenterBound" : "SecurityCenterBindBtn"
                color: unit.bound ? Skin.success : Skin.accent
                font { pixelSize: Style.caption; weight: Font.DemiBold }
            }
            Icon { name: !unit.unfolds ? "chevron_right" : unit.open ? "expand_less" : "expand_more"; color: Skin.textMuted }
        }
        Column {
            id: lines
            x: 12
            y: 56
            width: parent.width - 24
            spacing: 4
            Repeater {
                model: unit.infoTitles.length
                Item {
                    width: lines.width
                    height: value.height
                    Label { id: title; text: unit.infoTitles[index] ?? ""; color: Skin.textMuted; font.pixelSize: Style.caption }
                    Label {
                        id: value
                        x: title.width + Style.pad
                        width: parent.width - x
                        text: unit.infoValues[index] ?? ""
                        horizontalAlignment: Text.AlignRight
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        elide: Text.ElideRight
                        font { pixelSize: Style.caption; weight: Font.DemiBold }
                    }
                }
            }
        }
    }
    Item { id: drawer; objectName: "Drawer"; x: 12; y: button.height; width: parent.width - 24; height: children.length > 0 ? childrenRect.height : 0 }
}
