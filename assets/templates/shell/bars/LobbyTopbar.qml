import QtQuick
import Scene
import Ui

// The lobby's head. A layout gives it a ground, which lies in it, and the colours that go on that.
SceneObject {
    id: bar

    property bool loggedIn: false
    property string phase: "loading"
    property color ink: Skin.text
    property color inkMuted: Skin.textMuted
    property color inkMoney: Skin.money
    // The ground of the balance.
    property color purseColor: Skin.background
    property color purseBorder: Skin.line
    property real purseRadius: 19
    property bool goldCoin: true
    property string loginKind: "quiet"
    property string registerKind: "primary"
    // True if the side menu's button stands at the right end.
    property bool menuLast: false
    // The height of a notch above the bar, under which the ground reaches.
    readonly property real notch: parent ? parent.y : 0
    default property alias ground: ground.data

    component: "LobbyTopbar"
    height: Style.barHeight

    Item { id: ground; y: -bar.notch; width: parent.width; height: bar.notch + bar.height }

    IconButton {
        id: side
        objectName: "SidebarButton"
        x: bar.menuLast ? bar.width - width : 0
        anchors.verticalCenter: parent.verticalCenter
        icon: "menu"
        color: bar.ink
        Rectangle { objectName: "PointObject"; x: 31; y: 11; width: 9; height: 9; radius: 5; color: Skin.danger }
    }
    ButtonItem {
        objectName: "LogoButton"
        x: bar.menuLast ? Style.pad : side.width
        width: Math.max(44, Math.min(116, (bar.loggedIn ? purse.x : ways.x) - x - Style.gap))
        height: parent.height
        Picture { objectName: "LogoImage"; anchors.verticalCenter: parent.verticalCenter; width: parent.width; height: 34; fillMode: Picture.Fit }
    }

    Item {
        id: purse
        x: bar.width - width - (bar.menuLast ? side.width - 8 : 0)
        anchors.verticalCenter: parent.verticalCenter
        width: refresh.width + deposit.width + more.width
        height: 44
        visible: bar.loggedIn

        Card { y: 3; width: refresh.width + deposit.width - 3; height: 38; radius: bar.purseRadius; color: bar.purseColor; border.color: bar.purseBorder }
        ButtonItem {
            id: refresh
            objectName: "RefreshButton"
            width: figures.width + 12 + 26
            height: parent.height
            Row {
                id: figures
                x: 12
                spacing: 4
                Label { objectName: "CurrencyUnitText"; height: 44; color: bar.inkMoney; font.weight: Font.Bold }
                Label { visible: bar.phase !== "ready"; height: 44; text: "–"; color: bar.inkMuted }
                CountUp {
                    objectName: "TopbarAmount"
                    width: Math.min(implicitWidth, bar.width - (bar.menuLast ? 266 : 250))
                    height: 44
                    visible: bar.phase === "ready"
                    color: bar.ink
                    font.pixelSize: Style.body
                }
            }
            Icon { objectName: "RefreshImage"; x: parent.width - 21; y: 13; name: "refresh"; size: 18; color: bar.inkMuted }
        }
        ButtonItem {
            id: deposit
            objectName: "DepositButton"
            x: refresh.width
            width: 44
            height: 44
            scale: pressed ? 0.92 : 1
            RandomClips { id: clips; objectName: "DepositClips"; clips: 3; seconds: 0.7; pause: 12 }
            DepositCoin { anchors.centerIn: parent; gold: bar.goldCoin; radius: bar.purseRadius; movement: clips.randomClip; phase: clips.phase }
        }
        IconButton {
            id: more
            objectName: "DepositMoreButton"
            anchors.right: parent.right
            width: 44
            height: 44
            icon: choices.visible ? "expand_less" : "expand_more"
            color: bar.inkMuted
        }
    }

    Row {
        id: ways
        x: bar.width - width - (bar.menuLast ? side.width : Style.gap)
        anchors.verticalCenter: parent.verticalCenter
        visible: !bar.loggedIn
        spacing: bar.loginKind === "quiet" ? 0 : Style.gap
        Button { objectName: "TopbarLoginButton"; width: Math.min(96, textWidth + 24); height: 44; kind: bar.loginKind; textKey: "HomeLogin" }
        Button { id: register; objectName: "TopbarRegisterButton"; width: Math.min(112, textWidth + 32); height: 44; kind: bar.registerKind; textKey: "HomeRegister" }
    }
    Rectangle {
        x: Math.min(ways.x + register.x + (register.width - width) / 2, bar.width - width - 4)
        y: bar.height - 9
        width: hint.width + 14
        height: 20
        radius: 10
        visible: !bar.loggedIn && hint.text !== ""
        color: Skin.gold
        FitLabel { id: hint; objectName: "BonusTipText"; anchors.centerIn: parent; width: Math.min(implicitWidth, bar.width - 22); color: Skin.onGold; font { pixelSize: Style.tiny; weight: Font.Bold } }
    }

    WithdrawTip { objectName: "WithdrawTip"; anchors { right: parent.right; rightMargin: Style.pad } y: bar.height + 4; visible: false }

    Item {
        id: choices
        objectName: "DepositMoreList"
        y: bar.height
        width: bar.width
        height: bar.parent ? bar.parent.parent.height - bar.notch - y : 0
        visible: false

        ButtonItem { objectName: "DepositMoreBackdrop"; anchors.fill: parent; Rectangle { anchors.fill: parent; color: Skin.overlay } }
        Card {
            anchors { right: parent.right; rightMargin: Style.gap }
            y: Style.gap
            width: 220
            height: rows.height + Style.gap
            Column {
                id: rows
                y: Style.gap / 2
                width: parent.width
                TopbarChoice { objectName: "WithdrawButton"; art: "wallet"; textKey: "WithdrawWndTitle" }
                TopbarChoice { objectName: "CashcouponButton"; visible: false; art: "ticket"; textKey: "HomeCashVouchers" }
            }
        }
    }
}
