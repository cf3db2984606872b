import QtQuick
import Scene
import Ui
import "../../kit"

RewardFrame {
    id: popup
    component: "RegisterWheelAward"
    property bool received: false
    property int lineCount: 0
    titleKey: "RegisterWheelCongratulations"

    Column {
        id: names
        width: parent.width
        visible: popup.received
        spacing: 4
        HeroParagraph { objectName: "NickNameText"; color: Skin.onHero; font { pixelSize: Style.heading; weight: Font.Bold } }
        HeroParagraph { objectName: "FundRewardsText" }
    }
    ScrollView {
        width: parent.width
        height: popup.received ? Math.min(list.height, popup.listRoom + Style.touch - names.height) : list.height
        // A list that needn't scroll isn't clipped, so that the light behind the prize can reach out of it.
        clip: height < list.height
        Column { id: list; objectName: "ListRoot"; width: parent.width; spacing: 10 }
    }
    HeroParagraph { visible: !popup.received; textKey: "RegisterWheelKeepHint" }
    Button { objectName: "RegisterButton"; width: parent.width; visible: !popup.received; kind: "gold"; textKey: "RegisterWheelRegister"; Shine {} }

    Template {
        objectName: "ListUnit"
        visible: false
        // A line of the award. The only one is large, with its picture above; one of several has it at its
        // side.
        SceneObject {
            id: line
            component: "RegisterWheelAwardUnit"
            property string art: ""
            readonly property bool only: popup.lineCount === 1
            readonly property real inset: only ? 0 : 10
            width: list.width
            height: Math.max(words.y + words.height, picture.y + picture.size) + (way.visible ? way.height + 10 : 0) + inset

            Rectangle { anchors.fill: parent; visible: !line.only; radius: Style.radius; color: Skin.heroDeep; border.color: Qt.alpha(Skin.gold, 0.35) }
            Rays { anchors.centerIn: picture; size: 230; visible: line.only }
            Art { id: picture; x: line.only ? (parent.width - size) / 2 : line.inset; y: line.inset; size: line.only ? 140 : 68; name: line.art }
            Column {
                id: words
                x: line.only ? 0 : 88
                y: line.only ? picture.size + Style.gap : Math.max(line.inset, picture.y + (picture.size - height) / 2)
                width: parent.width - x - line.inset
                spacing: 2
                HeroParagraph { objectName: "DirectionsText"; horizontalAlignment: line.only ? Text.AlignHCenter : Text.AlignLeft }
                HeroParagraph {
                    objectName: "AwardAmount"
                    horizontalAlignment: line.only ? Text.AlignHCenter : Text.AlignLeft
                    lineHeight: 1
                    color: line.only ? Skin.onHero : Skin.gold
                    font { pixelSize: !line.only ? Style.title : text.length > 10 ? Style.display : 40; weight: Font.Bold }
                }
                HeroParagraph { objectName: "PlaceText"; visible: text !== ""; horizontalAlignment: line.only ? Text.AlignHCenter : Text.AlignLeft }
            }
            Button {
                id: way
                objectName: "ConfirmButton"
                anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: line.inset }
                visible: popup.received
                kind: "gold"
            }
        }
    }
}
