import QtQuick
import Scene
import Ui

SceneObject {
    id: stage
    property string step: "waiting"
    readonly property var notes: ({ playing: "AppDownloadProgress", expired: "AppDownloadExpired", finished: "AppDownloadFinished", waiting: "AppDownloadWaiting" })

    component: "DownloadActivityProgressUnit"
    width: parent ? parent.width : 0
    height: lines.height + 24

    Card { anchors.fill: parent; border { width: stage.step === "claim" ? 2 : 1; color: stage.step === "claim" ? Skin.goldDeep : Skin.line } }
    Column {
        id: lines
        x: 12
        y: 12
        width: parent.width - 24
        spacing: Style.gap

        Item {
            width: parent.width
            height: 48
            Art { size: 48; name: stage.step === "claim" ? "chest_due" : stage.step === "finished" ? "chest_open" : "chest"; opacity: stage.step === "expired" ? 0.4 : 1 }
            Column {
                x: 58
                width: action.x - x - Style.gap
                anchors.verticalCenter: parent.verticalCenter
                Label { objectName: "DayText"; width: parent.width; color: Skin.textMuted; font.pixelSize: Style.caption }
                CountUp { objectName: "BonusAmount"; width: parent.width; color: stage.step === "expired" ? Skin.textMuted : Skin.money; font.pixelSize: Style.title }
            }
            Item {
                id: action
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                width: 112
                height: 44
                Button { objectName: "ParticipateBtn"; anchors.fill: parent; visible: stage.step === "join"; textKey: "AppDownloadParticipate" }
                Button { objectName: "ReceiveBtn"; anchors.fill: parent; visible: stage.step === "claim"; kind: "gold"; textKey: "Receive"; Shine {} }
                StateTag {
                    objectName: "NotClickableObj"
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    visible: stage.step in stage.notes
                    textKey: stage.notes[stage.step] ?? "AppDownloadWaiting"
                    ink: stage.step === "finished" ? Skin.success : stage.step === "playing" ? Skin.accent : Skin.textMuted
                }
            }
        }
        TextProgressBar { objectName: "CurrentProgressBar"; width: parent.width }
        Paragraph { objectName: "DateText"; font.pixelSize: Style.tiny }
    }
}
