import QtQuick
import Scene
import Ui

LoginPage {
    id: page
    component: "PopRegister"
    art: "gift"
    titleKey: "PopRegisterTitle"
    subtitleKey: bonus.text === "" ? "PopRegisterSubtitle" : "PopRegisterBonus"
    submitKey: "PopRegisterTitle"
    corner: LanguageSwitch { objectName: "LanguageSelector" }
    highlight: FitLabel {
        id: bonus
        objectName: "AddBonusText"
        width: parent.width
        visible: text !== ""
        color: Skin.gold
        font.pixelSize: Style.display
        font.weight: Font.Bold
    }
    consents: SignUpConsents {}

    // On a low screen the fields stand above the banners, and so close to the head that the rules of the last
    // field are in sight.
    Item {
        readonly property real gap: banners.height === 0 ? 0 : page.low ? 16 : 10
        width: parent.width
        height: banners.height + gap + fields.height + Math.min(0, fields.y)
        Carousel { id: banners; objectName: "Carousel"; y: page.low ? fields.y + fields.height + parent.gap : 0; width: parent.width }
        SignUpForm { id: fields; y: page.low ? -12 : banners.height + parent.gap }
    }

    footer: Item {
        width: parent.width
        height: google.visible ? Style.touch + 2 * 10 : Style.touch
        Button {
            id: google
            objectName: "GoogleButton"
            y: 10
            width: 108
            kind: "secondary"
            icon: "login"
            text: "Google"
        }
        LoginLink {
            objectName: "LoginButton"
            anchors.right: parent.right
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - (google.visible ? google.width + Style.gap : 0)
            questionKey: "PopRegisterHaveAccount"
            textKey: "PopLoginAndRegisterTitle"
        }
    }
}
