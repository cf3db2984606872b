import QtQuick
import Scene
import Ui
import "../home"

RankPanel {
    component: "RankUnitHonor"
    headline: Paragraph { textKey: "HomeRankWinsHint"; color: Skin.onHeroMuted; lineHeight: 1 }

    // This list goes round without end, so a drag on it could never pass on to the page. It takes no drags.
    ScrollerEX {
        objectName: "HonorList"
        width: parent.width
        height: 310
        disableDragging: true

        Template {
            objectName: "RankHonorItemUnit"

            ListCell {
                id: row

                property bool maintained: false

                component: "RankUnitHonorUnit"
                implicitHeight: 62
                autoTriggerZone: !maintained

                RemotePicture { objectName: "GameIconImage"; x: 6; y: 4; width: 41; height: 54; radius: Style.radiusSmall; failIcon: "casino"; opacity: row.maintained ? 0.4 : 1 }
                Label { objectName: "GameNameText"; x: 58; y: 9; width: reward.x - x - 4; height: 22; font.weight: Font.DemiBold }
                WinnerAvatar { x: 58; y: 34; width: 18 }
                Label { objectName: "PlayerNameText"; x: 81; y: 33; width: end.x - x - 4; height: 20; color: Skin.textMuted; font.pixelSize: Style.caption }
                FitLabel {
                    id: reward
                    objectName: "RewardAmount"
                    x: parent.width - width - Style.gap
                    y: 8
                    width: Math.min(Math.ceil(implicitWidth), 130)
                    height: 24
                    color: Skin.money
                    font { pixelSize: Style.heading; weight: Font.Black }
                }
                Row {
                    id: end
                    x: parent.width - width - Style.gap
                    y: 33

                    Label { height: 20; visible: row.maintained; textKey: "GameUnderMaintenance"; color: Skin.warning; font.pixelSize: Style.tiny }
                    Icon { visible: !row.maintained; name: "play_circle"; size: 20; color: Skin.accent }
                }
                Rectangle { x: 58; y: parent.height - 1; width: parent.width - x - Style.gap; height: 1; color: Skin.line }
            }
        }
    }
}
