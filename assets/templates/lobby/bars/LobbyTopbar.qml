import QtQuick
import Scene
import Ui

SceneObject {
    id: bar
    component: "LobbyTopbar"
    property bool loggedIn: false
    property bool balanceKnown: false
    height: Style.barHeight

    // Its colour reaches under a notch.
    Rectangle { y: -bar.y; width: parent.width; height: bar.y + bar.height; color: Skin.surface }
    Rectangle { y: bar.height - 1; width: parent.width; height: 1; color: Skin.line }

    IconButton {
        id: side
        objectName: "SidebarButton"
        anchors.verticalCenter: parent.verticalCenter
        icon: "menu"
        Rectangle { objectName: "PointObject"; x: 31; y: 11; width: 9; height: 9; radius: 5; color: Skin.danger }
    }
    ButtonItem {
        objectName: "LogoButton"
        x: side.width
        width: Math.max(44, Math.min(116, (bar.loggedIn ? purse.x : ways.x) - x - Style.gap))
        height: parent.height
        Picture { objectName: "LogoImage"; anchors.verticalCenter: parent.verticalCenter; width: parent.width; height: 34; fillMode: Picture.Fit }
    }

    Item {
        id: purse
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: refresh.width + deposit.width + more.width
        height: 44
        visible: bar.loggedIn

        Card { y: 3; width: refresh.width + deposit.width - 3; height: 38; radius: 19; color: Skin.background }
        ButtonItem {
            id: refresh
            objectName: "RefreshButton"
            width: figures.width + 12 + 26
            height: parent.height
            Row {
                id: figures
                x: 12
                spacing: 4
                Label { objectName: "CurrencyUnitText"; height: 44; color: Skin.money; font.weight: Font.Bold }
                Label { visible: !bar.balanceKnown; height: 44; text: "–"; color: Skin.textMuted }
                CountUp {
                    objectName: "TopbarAmount"
                    width: Math.min(implicitWidth, bar.width - 250)
                    height: 44
                    visible: bar.balanceKnown
                    color: Skin.text
                    font.pixelSize: Style.body
                }
            }
            Icon { objectName: "RefreshImage"; x: parent.width - 21; y: 13; name: "refresh"; size: 18; color: Skin.textMuted }
        }
        ButtonItem {
            id: deposit
            objectName: "DepositButton"
            x: refresh.width
            width: 44
            height: 44
            scale: pressed ? 0.92 : 1
            RandomClips { id: clips; objectName: "DepositClips"; clips: 3; seconds: 0.7; pause: 12 }
            DepositCoin { anchors.centerIn: parent; movement: clips.randomClip; phase: clips.phase }
        }
        IconButton {
            id: more
            objectName: "DepositMoreButton"
            anchors.right: parent.right
            width: 44
            height: 44
            icon: choices.visible ? "expand_less" : "expand_more"
            color: Skin.textMuted
        }
    }

    Row {
        id: ways
        anchors { right: parent.right; rightMargin: Style.gap; verticalCenter: parent.verticalCenter }
        visible: !bar.loggedIn
        Button { objectName: "TopbarLoginButton"; width: Math.min(96, textWidth + 24); height: 44; kind: "quiet"; textKey: "HomeLogin" }
        Button { id: register; objectName: "TopbarRegisterButton"; width: Math.min(112, textWidth + 32); height: 44; textKey: "HomeRegister" }
    }
    Rectangle {
        x: ways.x + register.x + (register.width - width) / 2
        y: bar.height - 9
        width: hint.width + 14
        height: 20
        radius: 10
        visible: !bar.loggedIn && hint.text !== ""
        color: Skin.gold
        Label { id: hint; objectName: "BonusTipText"; anchors.centerIn: parent; color: Skin.onGold; font { pixelSize: Style.tiny; weight: Font.Bold } }
    }

    WithdrawTip { objectName: "WithdrawTip"; anchors { right: parent.right; rightMargin: Style.pad } y: bar.height + 4; visible: false }

    Item {
        id: choices
        objectName: "DepositMoreList"
        y: bar.height
        width: bar.width
        height: bar.parent ? bar.parent.height - bar.y - y : 0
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
