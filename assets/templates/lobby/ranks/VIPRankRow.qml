import QtQuick
import Scene
import Ui
import "../home"
import "../../vip/jackpot"

ListCell {
    id: row

    property alias place: badge.place
    // How many places the player has risen; negative if he has fallen.
    property int change: 0
    property bool own: false

    component: "RankUnitVIPRankUnit"
    implicitHeight: 52

    Rectangle { anchors.fill: parent; visible: row.own; radius: Style.radius; color: Skin.accentSoft }
    Rectangle { x: Style.gap; y: parent.height - 1; width: parent.width - 2 * x; height: 1; visible: !row.own; color: Skin.line }
    JackpotPlace { id: badge; x: Style.gap; anchors.verticalCenter: parent.verticalCenter }
    WinnerAvatar { x: 44; anchors.verticalCenter: parent.verticalCenter; width: 32 }
    Column {
        x: 84
        anchors.verticalCenter: parent.verticalCenter
        width: level.x - x - 4

        Label {
            objectName: "PlayerNameText"
            width: parent.width
            color: row.own ? Skin.accent : badge.medal >= 0 ? Skin.money : Skin.text
            font { pixelSize: Style.caption; weight: Font.DemiBold }
        }
        Label { width: parent.width; visible: row.own; textKey: "JackpotRankSelf"; color: Skin.textMuted; font.pixelSize: Style.tiny }
    }
    FitLabel {
        id: level
        objectName: "VIPLevelText"
        x: parent.width - 120
        width: 60
        height: parent.height
        horizontalAlignment: Text.AlignHCenter
        color: badge.medal >= 0 ? Skin.accent : Skin.text
        font { weight: Font.Black; italic: true }
    }
    Icon {
        id: arrow
        objectName: row.change > 0 ? "ChangeUp" : "ChangeDown"
        x: parent.width - 58
        anchors.verticalCenter: parent.verticalCenter
        visible: row.change !== 0
        name: row.change > 0 ? "arrow_drop_up" : "arrow_drop_down"
        size: 24
        color: row.change > 0 ? Skin.success : Skin.danger
    }
    FitLabel {
        objectName: "ChangeNumberText"
        x: arrow.x + arrow.width
        width: 28
        height: parent.height
        color: row.change === 0 ? Skin.textMuted : arrow.color
        font { pixelSize: Style.caption; weight: Font.Bold }
    }
}
