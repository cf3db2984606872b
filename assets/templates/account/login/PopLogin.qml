import QtQuick
import Scene
import Ui

LoginPage {
    id: page
    component: "PopLogin"
    art: "chest_due"
    titleKey: "PopLoginAndRegisterTitle"
    subtitleKey: "PopLoginSubtitle"
    submitKey: "PopLoginAndRegisterTitle"
    corner: LanguageSwitch { objectName: "LanguageSelector" }

    Carousel { objectName: "Carousel"; width: parent.width }
    Item {
        id: accountRow
        z: 1
        width: parent.width
        height: account.height
        PhoneField { id: account; objectName: "AccountField"; width: parent.width }
        LoginRuleCard {
            objectName: "AccountRuleObj"
            RuleBubble { objectName: "AccountRule"; width: implicitWidth }
        }
    }
    Column {
        width: parent.width
        Item {
            z: 1
            width: parent.width
            height: password.height
            PasswordField { id: password; objectName: "PasswordField"; width: parent.width; titleKey: "PopLoginPassword" }
            LoginRuleCard {
                objectName: "PasswordRuleObj"
                RuleBubble { width: implicitWidth; textKey: "PopLoginPasswordInput" }
            }
        }
        Item {
            width: parent.width
            height: 38
            // This is no toggle, because the login is always remembered.
            Icon { id: tick; x: 2; y: 13; name: "check_circle"; size: 18; color: Skin.success }
            Label {
                objectName: "RememberMe"
                x: tick.x + tick.width + 6
                width: forgot.x - x
                height: 44
                textKey: "PopLoginRememberMe"
                color: Skin.textMuted
                font.pixelSize: Style.caption
            }
            ButtonItem {
                id: forgot
                objectName: "ForgetPasswordButton"
                anchors.right: parent.right
                width: forgotText.width + Style.gap
                height: 44
                opacity: pressed ? 0.7 : 1
                Label {
                    id: forgotText
                    anchors.centerIn: parent
                    textKey: "PopLoginForgetPassword"
                    color: Skin.accent
                    font.pixelSize: Style.caption
                    font.weight: Font.DemiBold
                }
            }
        }
    }

    footer: [
        Item {
            objectName: "OtherLoginArea"
            width: parent.width
            height: ways.y + ways.height
            Row {
                id: ways
                readonly property real each: guest.visible && google.visible ? (parent.width - spacing) / 2 : parent.width
                y: 10
                spacing: 10
                Button { id: guest; objectName: "GuestLoginBtn"; width: ways.each; kind: "secondary"; icon: "person"; textKey: "PopLoginGuest" }
                Button { id: google; objectName: "GoogleButton"; width: ways.each; kind: "secondary"; icon: "login"; text: "Google" }
            }
        },
        LoginLink { objectName: "RegisterButton"; questionKey: "PopLoginNoAccount"; textKey: "PopRegisterTitle" }
    ]

    overlay: SceneObject {
        id: bubble
        objectName: "AccountBubble"
        component: "MemorizeAccountBubble"
        anchors.fill: parent
        visible: false

        ButtonItem {
            id: mask
            objectName: "MaskBtn"
            anchors.fill: parent
            // Taps on the account's field pass through, so that the player can go on typing.
            containmentMask: QtObject {
                function contains(point: point): bool {
                    return !account.contains(account.mapFromItem(mask, point));
                }
            }
        }
        Card {
            x: (page.width - width) / 2
            y: page.formTop + accountRow.y + accountRow.height + 4
            width: page.formWidth
            height: list.height + 8
            color: Skin.surfaceRaised
            Rectangle { z: -1; y: 4; width: parent.width; height: parent.height; radius: parent.radius; color: Skin.shadow }
            // This button takes the taps between the rows. A shield would keep the Tab key from the
            // password's field.
            ButtonItem { anchors.fill: parent }
            ScrollView {
                id: list
                y: 4
                width: parent.width
                height: Math.min(implicitHeight, 3.5 * Style.touch)
                Column { objectName: "AccountArea"; width: parent.width }
            }
        }
        Template {
            objectName: "AccountUnit"
            SceneObject {
                component: "MemorizeAccountUnit"
                width: page.formWidth
                height: Style.touch
                ButtonItem {
                    objectName: "SelectBtn"
                    width: parent.width - Style.touch
                    height: parent.height
                    opacity: pressed ? 0.6 : 1
                    Icon { x: Style.pad - 2; height: parent.height; name: "account_circle"; color: Skin.accent }
                    Label { objectName: "AccountText"; x: 46; width: parent.width - x; height: parent.height }
                }
                IconButton { objectName: "DeleteBtn"; anchors.right: parent.right; icon: "delete"; size: 20; color: Skin.textMuted }
            }
        }
    }
}
