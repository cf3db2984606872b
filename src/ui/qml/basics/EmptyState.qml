import QtQuick
import Scene
import Ui

// Says, in the middle of its area, that there is nothing to show. What lies in it stands below the text.
Item {
    id: empty
    property string icon: "inbox"
    property string textKey: "ListNoData"
    default property alias content: column.data

    implicitHeight: column.height + 2 * Style.margin

    Column {
        id: column
        anchors.centerIn: parent
        width: parent.width - 2 * Style.margin
        spacing: Style.pad

        Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 88
            height: width
            radius: width / 2
            color: Skin.surface
            border.width: 1
            border.color: Skin.line
            Icon { anchors.centerIn: parent; name: empty.icon; size: 40; color: Skin.textMuted }
        }
        Label {
            width: parent.width
            textKey: empty.textKey
            color: Skin.textMuted
            wrapMode: Text.Wrap
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
