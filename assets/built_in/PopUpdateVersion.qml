import QtQuick
import Scene
import Ui

UpdateFrame {
    id: popup
    component: "PopUpdateVersion"
    icon: "system_update"

    Rectangle {
        width: parent.width
        height: Math.min(notes.height + 2 * Style.pad, Math.max(90, popup.height - 480))
        radius: Style.radius
        color: Skin.surfaceRaised
        ScrollView {
            anchors { fill: parent; margins: Style.pad }
            interactive: range.y > 0
            Label { id: notes; objectName: "ContentText"; article: true; width: parent.width; wrapMode: Text.Wrap; lineHeight: 1.2 }
        }
    }
    Column {
        width: parent.width
        spacing: Style.gap
        Repeater {
            model: [["wifi", "VersionUpdataDownloadAssetsBundle"], ["done_all", "VersionUpdataGoInstallApp"]]
            Row {
                spacing: Style.gap
                Icon { name: modelData[0]; size: 18; color: Skin.textMuted; anchors.verticalCenter: parent.verticalCenter }
                Label {
                    width: popup.bodyWidth - 18 - Style.gap
                    textKey: modelData[1]
                    wrapMode: Text.Wrap
                    color: Skin.textMuted
                    font.pixelSize: Style.caption
                }
            }
        }
    }
    Label {
        objectName: "CountdownText"
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        color: Skin.accent
        font.pixelSize: Style.caption
        font.weight: Font.DemiBold
    }
    Column {
        width: parent.width
        spacing: Style.gap
        Button { objectName: "ComfirmBtn"; width: parent.width; textKey: "VersionUpdataUpdateImmediately" }
        Button { objectName: "CancelBtn"; width: parent.width; kind: "secondary"; textKey: "VersionUpdataNotUpdated" }
        Button { objectName: "EnforceBtn"; width: parent.width; textKey: "VersionUpdataDownloadLatestVersion" }
    }
}
