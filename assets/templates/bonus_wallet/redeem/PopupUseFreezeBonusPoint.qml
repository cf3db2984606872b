import QtQuick
import Scene
import Ui
import "../cards"

PopupFrame {
    id: popup
    component: "PopupUseFreezeBonusPoint"
    property bool isRow: false
    property bool inCoins: false
    // True once nothing more can be spent in this popup.
    property bool isOver: false
    property bool bursts: false
    property bool showsCompletion: false
    property bool hasSlider: true
    property bool slides: false
    property real way: 1
    property real fade: 0

    cardWidth: Math.min(width - 2 * 12, 420)
    states: State { when: popup.showsCompletion; name: "complete"; PropertyChanges { popup.fade: 1 } }
    transitions: Transition { to: "complete"; NumberAnimation { property: "fade"; duration: 800; easing.type: Easing.InOutSine } }

    Column {
        width: popup.bodyWidth
        spacing: Style.gap

        Item {
            width: parent.width
            height: bonusCard.height

            Burst { anchors.centerIn: parent; visible: popup.bursts; reach: 230 }
            Item {
                anchors.fill: parent
                opacity: 1 - popup.fade
                FreezeBonusHistoryCard { id: bonusCard; objectName: "BonusCard"; width: parent.width; visible: !popup.isRow }
                FreezeWithdrawCard { objectName: "RowCard"; width: parent.width; visible: popup.isRow }
            }
            CompletionView { objectName: "CompletionAnim"; anchors.fill: parent; visible: popup.fade > 0; opacity: popup.fade; isRow: popup.isRow }
        }
        Item {
            width: parent.width
            height: 44
            Label {
                objectName: "MaxValueText"
                width: help.x
                height: parent.height
                wrapMode: Text.Wrap
                color: Skin.textMuted
                font.pixelSize: Style.caption
            }
            IconButton { id: help; objectName: "DirectionsBtn"; x: parent.width - width + 10; anchors.verticalCenter: parent.verticalCenter; icon: "help_outline"; size: 22; color: Skin.accent }
        }
        TextField {
            objectName: "AmountInputField"
            width: parent.width
            height: 60
            contentType: TextFieldItem.DecimalNumber
            characterLimit: 15
            font { pixelSize: Style.display; weight: Font.Bold }
            leading: Art { y: 12; name: popup.inCoins ? "coins" : "gem"; size: 36 }
        }
        Item {
            objectName: "SliderObj"
            width: parent.width
            height: 60
            visible: popup.hasSlider

            AmountSlider { objectName: "AddSlider"; width: parent.width; way: popup.way; slides: popup.slides; hue: popup.isRow ? Skin.accent : bonusCard.face.hue }
            Label { x: 2; y: 42; text: "0"; color: Skin.textMuted; font.pixelSize: Style.caption }
            Label { objectName: "LastText"; x: parent.width - width - 2; y: 42; color: Skin.textMuted; font.pixelSize: Style.caption }
        }
        Label { objectName: "SwitchText"; width: parent.width; wrapMode: Text.Wrap; horizontalAlignment: Text.AlignHCenter; color: Skin.textMuted; font.pixelSize: Style.caption }
        Item {
            width: parent.width
            height: 56
            Button { id: confirm; objectName: "ConfirmBtn"; y: 4; width: parent.width; height: 52; visible: !popup.isOver; textKey: "PopupUseFreezeBonusConfirm" }
            // The tap that ends the typing corrects the amount, and so wakes the button under the finger.
            // This shield keeps that tap from the button.
            SceneObject { anchors.fill: confirm; shield: true; visible: confirm.visible && !confirm.interactable }
            Button { objectName: "LeaveBtn"; y: 4; width: parent.width; height: 52; visible: popup.isOver; kind: "secondary"; textKey: "PopupUseFreezeBonusLeave" }
        }
    }
}
