import QtQuick
import Scene
import Ui

// The header of a game's page: a bar above the game, or a rail beside it.
SceneObject {
    id: header
    property bool isRail: false

    component: "PlayGamePageHeader"

    IconButton {
        id: back
        objectName: "BackButton"
        icon: "arrow_back"
        x: header.isRail ? (header.width - width) / 2 : 4
        y: header.isRail ? Style.gap : (header.height - height) / 2
    }
    // The jackpot's figures, which are empty until its pushes tell them.
    Flow {
        x: header.isRail ? 2 : back.x + back.width
        y: header.isRail ? back.y + back.height + Style.gap : (header.height - height) / 2
        width: header.isRail ? header.width - 4 : tools.x - x - Style.gap
        spacing: 4

        Column {
            id: marks
            width: header.isRail ? parent.width : implicitWidth
            Icon { objectName: "ExchangeObject"; anchors.horizontalCenter: parent.horizontalCenter; visible: false; name: "swap_horiz"; size: 16; color: Skin.textMuted }
            Icon { objectName: "TipScheduleImage"; anchors.horizontalCenter: parent.horizontalCenter; visible: false; name: "hourglass_top"; size: 16; color: Skin.warning }
        }
        Column {
            id: figures
            width: header.isRail || marks.width === 0 ? parent.width : parent.width - marks.width - 4

            Repeater {
                model: ["UsableCurrency", "AvailableBalance"]

                FitLabel {
                    objectName: modelData
                    width: figures.width
                    visible: text !== ""
                    // In the bar a sum goes under a long name of the coins, before anything is cut.
                    height: header.isRail ? implicitHeight : (header.height - 4) / 2
                    horizontalAlignment: header.isRail ? Text.AlignHCenter : Text.AlignLeft
                    verticalAlignment: Text.AlignVCenter
                    wrapMode: header.isRail ? Text.Wrap : Text.WordWrap
                    fontSizeMode: header.isRail ? Text.FixedSize : Text.Fit
                    color: index > 0 ? Skin.money : Skin.text
                    font.pixelSize: Style.caption
                    minimumPixelSize: 8
                }
            }
        }
    }
    Grid {
        id: tools
        x: header.isRail ? (header.width - width) / 2 : header.width - width - Style.gap
        y: header.isRail ? header.height - height - Style.gap : (header.height - height) / 2
        columns: header.isRail ? 1 : 4
        spacing: 4
        horizontalItemAlignment: Grid.AlignHCenter
        verticalItemAlignment: Grid.AlignVCenter

        IconButton { objectName: "CollectButton"; icon: "favorite_border" }
        IconButton { objectName: "UncollectButton"; icon: "favorite"; color: Skin.danger }
        IconButton { objectName: "RotionScreenButton"; icon: "screen_rotation"; size: 22 }
        ButtonItem {
            id: deposit
            objectName: "DepositButton"
            width: header.isRail ? Style.touch : caption.width + 26
            height: Style.touch
            scale: pressed ? 0.95 : 1

            Rectangle {
                anchors.centerIn: parent
                width: header.isRail ? height : parent.width
                height: header.isRail ? 40 : 36
                radius: height / 2
                gradient: Gradient {
                    GradientStop { position: 0; color: Skin.gold }
                    GradientStop { position: 1; color: Skin.goldDeep }
                }
            }
            Row {
                id: caption
                anchors.centerIn: parent
                spacing: 6

                Icon {
                    anchors.verticalCenter: parent.verticalCenter
                    name: "account_balance_wallet"
                    size: 18
                    color: Skin.onGold
                }
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: !header.isRail
                    textKey: "Deposit"
                    color: Skin.onGold
                    font.pixelSize: Style.caption + 1
                    font.weight: Font.DemiBold
                }
            }
        }
    }
}
