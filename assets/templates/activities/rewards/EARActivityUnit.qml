import QtQuick
import Scene
import Ui

// An activity in which the player takes part, with his figures. Some have several pages.
SceneObject {
    id: row

    property string art: "gift"
    property bool large: false
    property bool countsDown: false
    property var figures: []
    property var channels: []
    property int pageIndex: 0
    property int pageCount: 1

    component: "EARActivityUnit"
    width: parent ? parent.width : 0
    height: blocks.height + 24

    Rectangle { anchors.fill: parent; radius: Style.radius; color: Skin.background; border { width: 1; color: Skin.line } }
    Column {
        id: blocks

        x: 12
        y: 12
        width: parent.width - 24
        spacing: Style.gap

        RemotePicture {
            objectName: "ActivityImage"
            width: parent.width
            height: hasPicture && implicitWidth > 0 ? width * implicitHeight / implicitWidth : width * 0.42
            visible: status === PictureSlot.Loading || status === PictureSlot.Shown
            radius: Style.radiusSmall + 2
        }
        Item {
            id: head

            width: parent.width
            height: Math.max(48, words.height)

            HeroCard {
                id: plate

                anchors.verticalCenter: parent.verticalCenter
                width: 48
                height: 48
                radius: Style.radius

                Art { anchors.centerIn: parent; name: row.art; size: 38; level: 4 }
            }
            Column {
                id: words

                anchors { left: plate.right; leftMargin: 10; right: parent.right; rightMargin: go.visible && !row.large ? go.width + Style.gap : 0; verticalCenter: parent.verticalCenter }

                Paragraph { objectName: "ActivityTitleNameText"; color: Skin.text; lineHeight: 1; font { pixelSize: Style.body; weight: Font.Bold } }
                Paragraph { objectName: "ActivityNoteText"; lineHeight: 1 }
            }
        }
        Flow {
            width: parent.width
            visible: row.channels.length > 0
            spacing: Style.gap

            Repeater {
                model: row.channels

                Card {
                    width: 44
                    height: 44
                    radius: Style.radiusSmall + 2
                    color: modelData.recommended ? Skin.accentSoft : Skin.surface
                    border.color: modelData.recommended ? Skin.accent : Skin.line

                    RemotePicture { anchors { fill: parent; margins: 5 } url: modelData.icon; radius: 6; plate: false; failIcon: "payments"; fillMode: Picture.Fit }
                    Art { x: 32; y: -5; visible: modelData.recommended; name: "star"; size: 18 }
                }
            }
        }
        Column {
            width: parent.width
            visible: row.figures.length > 0

            Repeater {
                model: row.figures

                Item {
                    width: blocks.width
                    height: Math.max(index > 0 ? 24 : row.large ? 44 : 30, caption.height + 4)

                    Paragraph { id: caption; anchors.verticalCenter: parent.verticalCenter; width: parent.width - value.width - Style.gap; text: modelData.label; lineHeight: 1 }
                    FitLabel {
                        id: value

                        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                        width: Math.min(Math.ceil(natural.advanceWidth) + 2, parent.width * 0.62)
                        text: modelData.value
                        horizontalAlignment: Text.AlignRight
                        color: index > 0 ? Skin.text : Skin.money
                        font { pixelSize: index > 0 ? Style.caption + 1 : row.large ? Style.display : Style.title; weight: index > 0 ? Font.DemiBold : Font.Black }

                        TextMetrics { id: natural; font: value.font; text: modelData.value }
                    }
                }
            }
        }
        Item {
            id: foot

            width: parent.width
            height: row.large ? 52 : row.pageCount > 1 ? 44 : 28
            visible: row.large || row.countsDown || row.pageCount > 1

            CountdownTag { objectName: "TimeText"; anchors.verticalCenter: parent.verticalCenter; visible: row.countsDown }
            Item {
                anchors { right: parent.right; rightMargin: -Style.gap }
                width: 132
                height: 44
                visible: row.pageCount > 1

                IconButton { objectName: "BackPageButton"; width: 44; height: 44; visible: row.pageIndex > 0; icon: "chevron_left"; color: Skin.accent }
                Label { objectName: "PageInfoText"; anchors.centerIn: parent; text: (row.pageIndex + 1) + " / " + row.pageCount; color: Skin.textMuted; font.pixelSize: Style.caption }
                IconButton { objectName: "NextPageButton"; x: 88; width: 44; height: 44; visible: row.pageIndex + 1 < row.pageCount; icon: "chevron_right"; color: Skin.accent }
            }
        }
    }
    Button {
        id: go

        objectName: "GoToActivityButton"
        x: blocks.x + blocks.width - width
        y: blocks.y + (row.large ? foot.y : head.y + (head.height - height) / 2)
        width: row.large ? blocks.width : Math.min(104, Math.max(64, textWidth + 24))
        height: row.large ? foot.height : 44
        visible: text !== ""
        kind: row.large ? "gold" : "primary"

        Shine { visible: row.large }
    }
}
