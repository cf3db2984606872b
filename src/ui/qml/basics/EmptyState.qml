import QtQuick
import Scene
import Ui

// Says, in the middle of its area, that there is nothing to show. What lies in it stands below the text.
Item {
    id: empty
    // "empty", "search" or "failed"
    property string art: "empty"
    property string textKey: "ListNoData"
    default property alias content: column.data

    implicitHeight: column.height + 2 * Style.margin

    Column {
        id: column
        anchors.centerIn: parent
        width: parent.width - 2 * Style.margin
        spacing: Style.pad

        Art { anchors.horizontalCenter: parent.horizontalCenter; name: empty.art; size: 112 }
        Label {
            width: parent.width
            textKey: empty.textKey
            color: Skin.textMuted
            wrapMode: Text.Wrap
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
