import QtQuick
import Scene
import Ui

WindowFrame {
    id: window
    component: "SecurityCenterWnd"
    titleKey: "SecurityCenterWndTitle"
    property bool loaded: false
    // The security level from 1 to 3, or 0 when there is nothing to judge.
    property int level: 0
    property bool hasAccounts: false
    property bool accountsFailed: false

    ScrollView {
        anchors.fill: parent
        visible: window.loaded
        padding: Style.pad

        PageColumn {
            spacing: 12

            HeroCard {
                visible: window.level > 0
                width: parent.width
                height: Math.max(148, verdict.height + 2 * Style.margin)

                Rays { anchors.centerIn: shield; size: 136; visible: window.level === 3 }
                Art {
                    id: shield
                    anchors { right: parent.right; rightMargin: Style.pad; verticalCenter: parent.verticalCenter }
                    name: "shield"
                    size: 104
                    tint: window.level === 1 ? Skin.danger : window.level === 2 ? Skin.warning : Skin.accent
                }
                Column {
                    id: verdict
                    anchors { left: parent.left; leftMargin: Style.margin; right: shield.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
                    spacing: 6
                    Paragraph { textKey: "SecurityCenterLevel"; color: Skin.onHeroMuted; lineHeight: 1 }
                    FitLabel {
                        objectName: "LevelText"
                        width: parent.width
                        textKey: ["", "SecurityCenterVeryWeak", "SecurityCenterModerate", "SecurityCenterHighest"][window.level]
                        color: window.level === 3 ? Skin.gold : Skin.onHero
                        font { pixelSize: Style.display; weight: Font.Bold }
                        minimumPixelSize: Style.heading
                    }
                    StepMeter { width: parent.width; reached: window.level }
                    Paragraph { topPadding: 4; textKey: window.level === 3 ? "SecurityCenterAllDone" : "SecurityCenterToDo"; color: Skin.onHeroMuted }
                }
            }
            Card {
                objectName: "WithdrawalAccountArea"
                visible: window.hasAccounts
                width: parent.width
                height: channels.y + channels.height + Style.pad
                radius: Style.radiusLarge
                SecurityItem { id: account; objectName: "AccountItem"; icon: "account_balance"; titleKey: "SecurityCenterWithdrawalAccount" }
                WithdrawalAccountList { id: channels; objectName: "AccountList"; x: Style.pad; y: account.height; width: parent.width - 2 * Style.pad }
            }
            ChannelsFailed { visible: window.accountsFailed; buttonName: "ReloadButton" }
            Card {
                width: parent.width
                height: items.height
                radius: Style.radiusLarge
                Column {
                    id: items
                    width: parent.width
                    SecurityItem { objectName: "PhoneArea"; icon: "smartphone"; titleKey: "PopLoginPhoneCode" }
                    SecurityItem { objectName: "EmailAddressArea"; icon: "mail"; titleKey: "PopLoginEmailAddress" }
                    SecurityItem { objectName: "ResetPasswordArea"; icon: "lock"; titleKey: "PopLoginPassword"; buttonKey: "SecurityCenterChangeBtn" }
                }
            }
        }
    }
}
