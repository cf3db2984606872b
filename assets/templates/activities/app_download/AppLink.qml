import QtQuick
import Scene
import Ui

Row {
    id: link
    property string platform: ""
    property alias icon: download.icon
    property alias textKey: download.textKey

    width: parent.width
    spacing: Style.gap

    Button { id: download; objectName: link.platform + "DownloadBtn"; width: parent.width - copy.width - Style.gap }
    IconButton { id: copy; objectName: "Copy" + link.platform + "DownloadUrlBtn"; icon: "content_copy"; color: Skin.accent }
}
