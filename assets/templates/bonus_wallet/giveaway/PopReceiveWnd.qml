import QtQuick
import Scene
import Ui
import "../../kit"

RewardFrame {
    component: "PopReceiveWnd"

    Item {
        width: parent.width
        height: 140
        Rays { anchors.centerIn: parent; size: 190 }
        Art { anchors.centerIn: parent; name: "gift"; size: 124 }
    }
    Column {
        width: parent.width
        spacing: 4
        Paragraph { objectName: "ContentText"; horizontalAlignment: Text.AlignHCenter; color: Skin.onHero; font.pixelSize: Style.body; maximumLineCount: 3; elide: Text.ElideRight }
        Label {
            objectName: "ReceiveWndText"
            width: parent.width
            height: 52
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.WordWrap
            color: Skin.gold
            font { pixelSize: Style.display + 8; weight: Font.Black }
            fontSizeMode: Text.Fit
            minimumPixelSize: Style.caption
        }
        HeroParagraph { objectName: "TermsText"; visible: text !== "" }
        Row {
            objectName: "PageObj"
            anchors.horizontalCenter: parent.horizontalCenter
            IconButton { objectName: "LeftButton"; icon: "chevron_left"; color: Skin.onHero }
            Label { objectName: "PageText"; width: 72; height: Style.touch; horizontalAlignment: Text.AlignHCenter; color: Skin.onHero; font.weight: Font.DemiBold }
            IconButton { objectName: "RightButton"; icon: "chevron_right"; color: Skin.onHero }
        }
    }
    Row {
        id: buttons
        readonly property real each: check.visible ? (width - spacing) / 2 : width
        width: parent.width
        spacing: Style.gap
        Button { id: check; objectName: "ReceiveWndCheckButton"; width: buttons.each; kind: "secondary"; textKey: "Check" }
        Button { objectName: "ReceiveWndConfirmButton"; width: buttons.each; kind: "gold"; textKey: "Confirm" }
    }
}
