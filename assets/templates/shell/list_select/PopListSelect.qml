import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopListSelect"
    property bool multiple: false
    property int rowCount: 0
    readonly property int rowHeight: 56

    Item {
        id: searchArea
        objectName: "SearchObj"
        width: parent.width
        height: visible ? search.height + 12 : 0

        TextField {
            id: search
            objectName: "SearchInputField"
            width: parent.width
            icon: "search"
            placeholderKey: "PopListSelectSearch"

            IconButton {
                objectName: "ClearSearchInputFieldButton"
                anchors.verticalCenter: parent.verticalCenter
                icon: "cancel"
                size: 20
                color: Skin.textMuted
            }
        }
    }
    // The list keeps its height while a search hides rows, so that nothing jumps under the finger.
    ScrollView {
        id: list
        objectName: "ScrollRect"
        readonly property int natural: popup.rowCount === 0 ? 120
                                       : popup.rowCount * (popup.rowHeight + rows.spacing) - rows.spacing
        y: searchArea.height
        width: parent.width
        height: Math.min(natural, 558, popup.bodyRoom - y - footer.height)
        interactive: range.y > 0

        Column { id: rows; objectName: "Content"; width: parent.width; spacing: 6 }
    }
    Column {
        objectName: "NothingFound"
        visible: rows.visibleChildren.length === 0
        y: list.y + Math.max(0, Math.min(list.height, 240) - height) / 2
        width: parent.width
        spacing: Style.gap

        Icon { visible: list.height >= 120; width: parent.width; name: "search_off"; size: 36; color: Skin.textMuted }
        Label {
            width: parent.width
            textKey: "PopListSelectEmpty"
            horizontalAlignment: Text.AlignHCenter
            color: Skin.textMuted
        }
    }
    Item {
        id: footer
        y: list.y + list.height
        width: parent.width
        height: confirm.visible ? confirm.y + confirm.height : 0

        Button { id: confirm; objectName: "SelectButton"; y: Style.pad; width: parent.width }
    }
    Template {
        objectName: "UnitTemplate"

        SceneObject {
            id: row
            component: "PopListSelectUnit"
            property bool selected: false
            readonly property int markRoom: mark.width + Style.pad + Style.gap
            width: rows.width
            height: popup.rowHeight

            ButtonItem {
                objectName: "Button"
                anchors.fill: parent

                Rectangle {
                    anchors.fill: parent
                    radius: Style.radius
                    color: row.selected ? Skin.accentSoft : parent.pressed ? Skin.line : Skin.surfaceRaised
                    border.width: row.selected ? 1 : 0
                    border.color: Skin.accent
                }
            }
            RemotePicture {
                id: picture
                objectName: "Icon"
                visible: status === PictureSlot.Loading || status === PictureSlot.Shown
                x: 12
                anchors.verticalCenter: parent.verticalCenter
                width: 32
                height: 32
                radius: Style.radiusSmall
                fillMode: Picture.Fit
                plate: false
            }
            Label {
                objectName: "Text"
                anchors.fill: parent
                anchors.leftMargin: picture.status !== PictureSlot.Empty ? 56
                                    : horizontalAlignment === Text.AlignHCenter ? row.markRoom : Style.pad
                anchors.rightMargin: row.markRoom
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
                color: row.selected ? Skin.accent : Skin.text
                font.weight: Font.DemiBold
            }
            CheckMark {
                id: mark
                x: parent.width - width - Style.pad
                anchors.verticalCenter: parent.verticalCenter
                checked: row.selected
                round: !popup.multiple
            }
        }
    }
}
