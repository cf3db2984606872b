import QtQuick
import Scene
import Ui

RewardFrame {
    id: popup
    component: "PopupActivityBonus"
    property int pageCount: 1
    property int page: 0
    property bool showsAudit: false
    titleKey: "CongratulationsGet"

    HeroParagraph { objectName: "SubTitleText" }
    Item {
        width: parent.width
        height: (popup.showsAudit ? 110 : 156) + 48

        Rays { anchors.centerIn: icon; size: icon.size * 1.7 }
        RewardIcon { id: icon; objectName: "BonusIcon"; anchors.horizontalCenter: parent.horizontalCenter; size: parent.height - 52 }
        IconButton { objectName: "LeftBtn"; anchors.verticalCenter: icon.verticalCenter; visible: popup.page > 0; icon: "chevron_left"; size: 32; color: Skin.onHero }
        IconButton {
            objectName: "RightBtn"
            anchors { right: parent.right; verticalCenter: icon.verticalCenter }
            visible: popup.page < popup.pageCount - 1
            icon: "chevron_right"
            size: 32
            color: Skin.onHero
        }
        CountUp {
            objectName: "BonusAmount"
            pops: true
            anchors.bottom: parent.bottom
            width: parent.width
            height: 48
            horizontalAlignment: Text.AlignHCenter
            color: Skin.onHero
            font.pixelSize: 40
        }
    }
    HeroParagraph { objectName: "BonusNameText" }
    PageDots { anchors.horizontalCenter: parent.horizontalCenter; count: popup.pageCount; page: popup.page }
    Column {
        width: parent.width
        visible: popup.showsAudit
        spacing: Style.gap
        Row {
            spacing: Style.gap
            ProgressBar { objectName: "ProgressBar"; width: parent.parent.width - 64; anchors.verticalCenter: parent.verticalCenter }
            Label { objectName: "ProgressText"; width: 56; horizontalAlignment: Text.AlignRight; color: Skin.gold; font.weight: Font.DemiBold }
        }
        HeroParagraph { objectName: "AuditContentText" }
    }
    HeroParagraph { objectName: "BonusContentText" }
    HeroParagraph { objectName: "AutoAllocationObj"; visible: false; textKey: "PopupActivityBonusAutoAllocation"; color: Skin.gold }
    Button { objectName: "GoToBtn"; width: parent.width; visible: popup.showsAudit; kind: "gold" }
    Row {
        width: parent.width
        visible: !popup.showsAudit
        spacing: Style.gap
        Button { objectName: "CheckBtn"; width: (parent.width - Style.gap) / 2; kind: "secondary"; textKey: "Check" }
        Button { objectName: "ConfirmBtn"; width: (parent.width - Style.gap) / 2; kind: "gold"; textKey: "Confirm"; Shine {} }
    }
}
