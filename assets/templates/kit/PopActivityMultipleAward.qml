import QtQuick
import Scene
import Ui

RewardFrame {
    id: popup
    component: "PopActivityMultipleAward"
    property bool ready: false
    // All that lies in the list is.
    property bool frozen: false

    Item {
        width: parent.width
        height: 160
        visible: !popup.ready
        Spinner { anchors.centerIn: parent; color: Skin.gold }
    }
    CountUp { id: total; objectName: "TotalAmount"; width: parent.width; visible: popup.ready && text !== ""; horizontalAlignment: Text.AlignHCenter; color: Skin.onHero; font { pixelSize: Style.figure; weight: Font.Black } }
    ScrollView {
        width: parent.width
        height: Math.min(rows.height, popup.listRoom - [total, terms, hint].reduce((sum, each) => sum + (each.visible ? each.height + Style.pad : 0), 0))
        visible: popup.ready
        Column { id: rows; objectName: "AwardUnitRect"; width: parent.width; spacing: Style.gap }
    }
    HeroParagraph { id: terms; objectName: "TermsText"; visible: popup.ready && text !== "" }
    FrozenBonusHint { id: hint; objectName: "SharedInstructionsBtn"; visible: popup.ready && popup.frozen; unlocksByCoins: view.visible }
    Row {
        id: buttons
        readonly property real each: goTo.visible && (view.visible || confirm.visible) ? (width - spacing) / 2 : width
        width: parent.width
        visible: popup.ready
        spacing: Style.gap
        Button { id: view; objectName: "ViewBtn"; width: buttons.each; kind: "secondary"; textKey: "Check" }
        Button { id: confirm; objectName: "ConfirmBtn"; width: buttons.each; kind: goTo.visible ? "secondary" : "gold"; textKey: "Confirm" }
        Button { id: goTo; objectName: "GoToBtn"; width: buttons.each; kind: "gold" }
    }
    Template { objectName: "UnitTemplate"; visible: false; MultipleAwardUnit {} }
}
