import QtQuick
import Scene
import Ui

// The window of an activity; its component is an ActivityPageWnd. What lies in it stands between the title picture
// and the description, in a column that scrolls; "footer" stays at the bottom.
WindowFrame {
    id: frame
    property string phase: "loading"
    property bool hasDescription: false
    property bool showsCover: true
    // The RewardHero with which the blocks begin, if there is one. It frames the title picture.
    property Item hero: null
    default property alias blocks: poster.blocks
    property alias footer: foot.data

    content: [
        ScrollView {
            anchors { top: parent.top; bottom: foot.top; bottomMargin: foot.height > 0 ? Style.gap : 0 }
            width: parent.width
            visible: frame.phase === "ready"
            padding: Style.pad

            PageColumn {
                Poster { id: poster; hero: frame.hero; showsCover: frame.showsCover }
                Card {
                    width: parent.width
                    height: description.height + 2 * Style.pad
                    visible: frame.hasDescription
                    Column {
                        id: description
                        x: Style.pad
                        y: Style.pad
                        width: parent.width - 2 * Style.pad
                        spacing: Style.gap
                        Label { textKey: "ActivityRulesTitle"; font.weight: Font.DemiBold }
                        Column {
                            objectName: "originTextObj"
                            width: parent.width
                            Article { objectName: "DescriptionText" }
                        }
                        WebPage { width: parent.width; visible: false }
                    }
                }
                MoreOffers {}
            }
        },
        Column {
            id: foot
            anchors { bottom: parent.bottom; bottomMargin: height > 0 ? Style.pad : 0; horizontalCenter: parent.horizontalCenter }
            width: Math.min(parent.width - 2 * Style.pad, Style.pageWidth)
            visible: frame.phase === "ready"
            spacing: Style.gap
        },
        // Stands exactly under the spinner of the loading overlay, so that nothing jumps when that goes.
        Spinner { anchors { centerIn: parent; verticalCenterOffset: -Style.barHeight / 2 } visible: frame.phase === "loading"; size: 44 },
        LoadFailure { anchors.fill: parent; visible: frame.phase === "failed"; textKey: "WebPageFailedTitle" }
    ]
}
