import QtQuick
import Scene
import Ui
import "../../kit"

RewardFrame {
    component: "PopFirseGetFreezeBonusAward"
    titleKey: "FirstFreezeAwardTitle"
    bursts: false

    Item {
        width: parent.width
        height: 140
        Rays { anchors.centerIn: parent }
        Art { anchors.centerIn: parent; name: "chest_open"; size: 136 }
        Burst { objectName: "CoinEffect"; anchors.centerIn: parent; visible: false }
    }
    CountUp { objectName: "AwardText"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Skin.gold; font.pixelSize: 40 }
    HeroParagraph { textKey: "FirstFreezeAwardContent" }
    Button {
        objectName: "CustomerBtn"
        width: parent.width
        kind: "gold"
        textKey: "FirstFreezeAwardButton"

        Icon {
            objectName: "AutoFingerImage"
            x: 10
            anchors.verticalCenter: parent.verticalCenter
            name: "touch_app"
            rotation: 90
            size: 26
            color: Skin.onGold
            DotAnimation { anim: DotAnimation.UpDown; moveAmount: Qt.point(20, 0) }
        }
    }
}
