import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: block
    component: "PlayerInfoBlock"
    property bool failed: false
    height: parts.height

    Column {
        id: parts
        width: parent.width
        spacing: 12

        Item {
            width: parent.width
            height: Math.max(80, who.height)

            ButtonItem {
                id: avatar
                objectName: "AvatarButton"
                anchors.verticalCenter: parent.verticalCenter
                width: 72
                height: 72
                scale: pressed ? 0.95 : 1
                Rectangle { anchors.fill: parent; radius: 36; color: "transparent"; border { width: 2; color: Skin.goldDeep } }
                Avatar { objectName: "AvatarImage"; anchors.centerIn: parent; width: 64 }
                AccountTag { objectName: "AvatarVIPLevel"; textName: "VIPLevelText"; anchors.horizontalCenter: parent.horizontalCenter; y: 57; room: 72 }
            }
            Column {
                id: who
                anchors { left: avatar.right; leftMargin: 14; right: tools.left; verticalCenter: parent.verticalCenter }
                spacing: 2
                Label { objectName: "PlayerNameText"; width: parent.width; font.pixelSize: Style.title; font.weight: Font.Bold }
                Label { objectName: "IdText"; width: parent.width; color: Skin.textMuted; font.pixelSize: Style.caption }
                Label { objectName: "TelText"; width: parent.width; visible: text !== ""; color: Skin.textMuted; font.pixelSize: Style.caption }
                AccountTag {
                    objectName: "RestNameBonus"
                    textName: "RestNameBonusText"
                    room: who.width
                    opacity: rename.pressed ? 0.8 : 1
                    ButtonItem { id: rename; objectName: "RestNameBonusBtn"; anchors.centerIn: parent; width: parent.width; height: 44 }
                }
            }
            Row {
                id: tools
                anchors { right: parent.right; rightMargin: -6; verticalCenter: parent.verticalCenter }
                IconButton { objectName: "CopyIdBtn"; width: 44; icon: "content_copy"; size: 20; color: Skin.textMuted }
                IconButton { objectName: "EditNameButton"; width: 44; icon: "edit"; size: 20; color: Skin.accent }
            }
        }
        Button { objectName: "GuestUpgeadeBtn"; visible: false; width: parent.width; icon: "how_to_reg"; textKey: "PersonalWndGuestUpgrade" }

        HeroCard {
            width: parent.width
            height: money.height + Style.gap

            AnimatedGlowingTrailFrame {}
            Column {
                id: money
                x: Style.pad
                width: parent.width - 2 * Style.pad

                ButtonItem {
                    objectName: "AmountDetailsBtn"
                    width: parent.width
                    height: 100
                    opacity: pressed ? 0.8 : 1
                    Row {
                        y: Style.pad
                        spacing: 2
                        Label { height: 22; textKey: "PersonalWndBalance"; color: Skin.onHeroMuted; font.pixelSize: Style.caption + 1 }
                        Icon { y: 2; name: "chevron_right"; size: 18; color: Skin.onHeroMuted }
                    }
                    CountUp { objectName: "AmountText"; y: 38; width: purse.x - Style.gap; height: 50; text: "–"; color: Skin.gold; font.pixelSize: 36 }
                    Art { id: purse; anchors.right: parent.right; y: 12; name: "wallet"; size: 78 }
                }
                ButtonItem {
                    objectName: "AmountRetryBtn"
                    visible: block.failed
                    width: parent.width
                    height: 44
                    Icon { y: 6; name: "refresh"; size: 20; color: Skin.onHero }
                    Label { x: 28; width: parent.width - x; height: 32; textKey: "ListTapToRetry"; color: Skin.onHero; font.pixelSize: Style.caption }
                    AutoRetry {}
                }
                Row {
                    spacing: 12
                    bottomPadding: Style.gap
                    Button { objectName: "DepositBtn"; width: (money.width - 12) / 2; kind: "gold"; icon: "add_circle"; textKey: "DepositPageTitle" }
                    Button { objectName: "WithdrawalBtn"; width: (money.width - 12) / 2; kind: "secondary"; icon: "account_balance"; textKey: "WithdrawWndTitle" }
                }
                FigureRow { id: passbook; objectName: "PassbookDetailsBtn"; helpName: "PassbookHelpBtn"; art: "gift"; titleKey: "PersonalWndPassbook"; figure: "–" }
                FigureRow { objectName: "FreezeBonusBtn"; art: "chest"; titleKey: "FreezeBonusWndTitle"; dot: passbook.dot }
                FigureRow {
                    objectName: "GoJackpotBtn"
                    helpName: "JackpotHelpBtn"
                    art: "coin"
                    showsArt: !currency.hasPicture
                    figure: "–"
                    Picture { id: currency; objectName: "JackpotIcon"; anchors.verticalCenter: parent.verticalCenter; width: 26; height: 26; fillMode: Picture.Fit }
                }
                FigureRow { objectName: "RecommendBonusBtn"; helpName: "RecommendBonusHelpBtn"; art: "friends"; titleKey: "PersonalWndReferralBonus"; figure: "–" }
            }
        }

        ButtonItem {
            objectName: "VipEventButton"
            visible: false
            width: parent.width
            height: 64
            scale: pressed ? 0.98 : 1
            Card {
                anchors.fill: parent
                border.color: Qt.alpha(Skin.goldDeep, 0.5)
                gradient: Gradient {
                    orientation: Gradient.Horizontal
                    GradientStop { position: 0; color: Qt.tint(Skin.surface, Qt.alpha(Skin.gold, 0.12)) }
                    GradientStop { position: 1; color: Skin.surface }
                }
            }
            Art { objectName: "VIPIconImg"; property int rank: 0; level: 2 * rank; x: 10; anchors.verticalCenter: parent.verticalCenter; name: "medal"; size: 48 }
            Column {
                x: 66
                anchors.verticalCenter: parent.verticalCenter
                Label { objectName: "VIPLvText"; color: Skin.money; font.pixelSize: Style.heading; font.weight: Font.Black }
                Row {
                    spacing: 6
                    Label { objectName: "VIPClassText"; height: 18; font.pixelSize: Style.caption }
                    Label { objectName: "VIPClassRangeText"; height: 18; color: Skin.textMuted; font.pixelSize: Style.caption }
                }
            }
            Row {
                anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
                Label { height: 24; textKey: "VIPClubWndTitle"; color: Skin.textMuted; font.pixelSize: Style.caption }
                Icon { name: "chevron_right"; color: Skin.textMuted }
            }
        }
    }
}
