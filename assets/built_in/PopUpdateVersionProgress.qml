import QtQuick
import Scene
import Ui

UpdateFrame {
    component: "PopUpdateVersionProgress"
    icon: "cloud_download"
    titleKey: "VersionUpdataDownloadLatestVersion"

    Item {
        width: parent.width
        height: 48
        Label {
            objectName: "ContentText"
            anchors { left: parent.left; right: percent.left; baseline: percent.baseline }
            color: Skin.textMuted
            font.pixelSize: Style.caption
        }
        Label {
            id: percent
            objectName: "PercentText"
            anchors.right: parent.right
            color: Skin.accent
            font.pixelSize: Style.heading
            font.weight: Font.DemiBold
            PercentRoll { objectName: "Percent" }
        }
        ProgressBar { objectName: "PercentImg"; y: 30; width: parent.width; moves: true }
    }
}
