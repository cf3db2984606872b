import QtQuick
import Scene
import Ui
import "../../kit/wheel"

SceneObject {
    id: pager
    component: "RoulettePrizePager"
    property int page: 0
    property int pageCount: 0
    // The height of the page that is shown.
    property real pageHeight: 200
    visible: pageCount > 0
    height: pages.y + pageHeight + Style.gap

    function fit(wanted) { pageHeight = wanted }

    Card { anchors.fill: parent }
    IconButton { objectName: "LeftBtn"; x: 4; y: 10; visible: pager.page > 0; icon: "chevron_left"; size: 28; color: Skin.accent }
    IconButton { objectName: "RightBtn"; x: parent.width - width - 4; y: 10; visible: pager.page < pager.pageCount - 1; icon: "chevron_right"; size: 28; color: Skin.accent }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 12
        spacing: 10
        Item {
            width: 44
            height: 44
            Art { size: 44; name: "medal"; level: 2 * pager.page; visible: !medal.hasPicture }
            PictureSlot { id: medal; objectName: "VipIcon"; anchors.fill: parent; fillMode: Picture.Fit }
        }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            Label { textKey: "RoulettePrizesTitle"; color: Skin.textMuted; font.pixelSize: Style.caption }
            Label { objectName: "VipNameText"; width: Math.min(implicitWidth, pager.width - 170); font { pixelSize: Style.heading; weight: Font.Bold } }
        }
    }
    Rectangle { x: Style.pad; y: 66; width: parent.width - 2 * x; height: 1; color: Skin.line }
    Pager {
        id: pages
        objectName: "Pages"
        x: 1
        y: 72
        width: parent.width - 2
        height: pager.pageHeight

        Template {
            objectName: "RouletteItemInfoPage"
            ListCell {
                id: cell
                component: "RouletteItemInfoPage"
                property int page: -1
                property var lines: []

                // The height counts only once the page's lines are laid out. Before, the window would lose
                // its scroll position.
                readonly property real shownHeight: visible && page === pager.page ? column.height : 0
                onShownHeightChanged: if (shownHeight > 0) Qt.callLater(pager.fit, shownHeight)

                Column {
                    id: column
                    x: Style.pad
                    width: parent.width - 2 * x
                    Repeater {
                        model: cell.lines
                        Item {
                            width: column.width
                            height: Math.max(60, words.height + Style.pad)
                            Rectangle {
                                anchors.verticalCenter: parent.verticalCenter
                                width: 48; height: 48; radius: 12
                                color: Skin.surfaceRaised
                                PrizeIcon { anchors.centerIn: parent; size: 38; art: modelData.art; url: modelData.icon }
                            }
                            Column {
                                id: words
                                anchors.verticalCenter: parent.verticalCenter
                                x: 60
                                width: parent.width - x
                                spacing: 2
                                Label { objectName: "AwardNameText"; width: parent.width; text: modelData.name; font.weight: Font.DemiBold }
                                Paragraph { objectName: "AwardContentText"; text: modelData.content }
                            }
                        }
                    }
                }
            }
        }
    }
}
