import QtQuick
import Scene
import Ui

CanvasObject {
    id: page
    component: "PersonalAccountWnd"
    property bool hasCoupons: false
    anchors.fill: parent
    shield: true

    Rectangle { anchors.fill: parent; color: Skin.background }
    Rectangle {
        width: parent.width
        height: 260
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.accentSoft }
            GradientStop { position: 1; color: Skin.background }
        }
    }
    SafeArea {
        Item {
            id: bar
            width: parent.width
            height: Style.barHeight

            IconButton { id: back; objectName: "BackButton"; x: 4; anchors.verticalCenter: parent.verticalCenter; icon: "arrow_back" }
            Label {
                anchors { left: back.right; right: languages.left; verticalCenter: parent.verticalCenter }
                textKey: "PersonalWndTitle"
                font.pixelSize: Style.title
                font.weight: Font.DemiBold
            }
            LanguageSwitch {
                id: languages
                objectName: "LanguageSelector"
                anchors { right: bell.left; verticalCenter: parent.verticalCenter }
            }
            IconButton {
                id: bell
                objectName: "NewMessageBtn"
                anchors { right: parent.right; rightMargin: Style.gap; verticalCenter: parent.verticalCenter }
                icon: "notifications"
                UnreadCount { objectName: "MessageCount"; anchors { right: parent.right; rightMargin: 3 } y: 3 }
            }
        }
        ScrollView {
            objectName: "MainScroll"
            anchors { top: bar.bottom; bottom: parent.bottom }
            width: parent.width
            horizontalPadding: Style.pad

            PageColumn {
                spacing: 12
                bottomPadding: Style.margin

                VisitorCard { objectName: "PlayerNoLogin"; width: parent.width }
                PlayerInfoBlock { objectName: "PlayerInfo"; width: parent.width; visible: false }
                Row {
                    id: tiles
                    objectName: "CommonButtonArea"
                    readonly property int count: signIn.visible + coupons.visible + vip.visible
                    readonly property real tileWidth: (width - spacing * (count - 1)) / Math.max(count, 1)
                    width: parent.width
                    spacing: Style.gap

                    AccountTile { id: signIn; objectName: "SignInBtn"; visible: false; width: tiles.tileWidth; art: "calendar"; titleKey: "PersonalWndSignIn" }
                    AccountTile { id: coupons; objectName: "CommonGiftCertificateBtn"; width: tiles.tileWidth; art: "ticket"; titleKey: "PersonalWndCoupons"; dot: page.hasCoupons }
                    AccountTile { id: vip; objectName: "VIPExclusiveBonusBtn"; visible: false; width: tiles.tileWidth; art: "chest_due"; titleKey: "PersonalWndVIPBonus" }
                }
                SceneObject {
                    objectName: "ActivityUnit"
                    component: "PersonalActivityUnit"
                    visible: false
                    width: parent.width
                    height: width * 0.42
                    RemotePicture { objectName: "ActivityImage"; anchors.fill: parent; radius: Style.radius }
                    ButtonItem { objectName: "UnitBtn"; anchors.fill: parent }
                }
                Card {
                    objectName: "Others"
                    width: parent.width
                    height: entries.height + Style.gap
                    radius: Style.radiusLarge
                    Column {
                        id: entries
                        y: Style.gap / 2
                        width: parent.width
                        AccountEntry { objectName: "AccountUpgradeBtn"; icon: "how_to_reg"; titleKey: "PersonalWndUpgrade" }
                        AccountEntry { objectName: "SecurityCenterBtn"; icon: "verified_user"; titleKey: "PersonalWndSecurity" }
                        AccountEntry { objectName: "GiftCertificateBtn"; icon: "confirmation_number"; titleKey: "PersonalWndCoupons"; dot: page.hasCoupons }
                        AccountEntry { objectName: "BetHistoryBtn"; icon: "history"; titleKey: "PersonalWndBetHistory" }
                        AccountEntry { objectName: "RedemptionCodeBtn"; visible: false; icon: "redeem"; titleKey: "RedeemCodeWndTitle" }
                        AccountEntry { objectName: "NewsCenterBtn"; icon: "mail"; titleKey: "NewsCenterWndTitle" }
                        AccountEntry { objectName: "FAQBtn"; icon: "help"; titleKey: "QNAWndTitle" }
                        AccountEntry { objectName: "LanguageListBtn"; icon: "language"; titleKey: "LanguageTitle" }
                        AccountEntry { objectName: "SettingBtn"; icon: "settings"; titleKey: "SettingsWndTitle" }
                    }
                }
                Carousel { objectName: "Carousel"; visible: false; width: parent.width }
                Button { objectName: "LogoutBtn"; width: parent.width; kind: "secondary"; icon: "logout"; textKey: "PersonalWndLogout" }
            }
        }
    }
}
