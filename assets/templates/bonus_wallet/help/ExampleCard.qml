import QtQuick
import Scene
import Ui
import "../cards"

// A bonus card as an example for the help. In C++ it is a Part<ExampleCard>.
CardPlate {
    id: card
    property bool offersCoins: false
    property bool pointsAtCoins: false

    objectName: "Example"
    component: "ExampleCard"
    width: parent.width
    footHeight: (time.visible ? time.y + time.height : 0) + (offersCoins ? 50 : 0)

    Paragraph { id: time; objectName: "EffectiveEndTimeText"; y: Style.gap; font.pixelSize: Style.tiny }
    Rectangle {
        objectName: "RecommendCoinArea"
        anchors.bottom: parent.bottom
        width: parent.width
        height: 38
        visible: card.offersCoins
        radius: Style.radius
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.accent }
            GradientStop { position: 1; color: Skin.accentDeep }
        }
        Label { id: offer; objectName: "RecommendCoinBtnText"; anchors.centerIn: parent; color: Skin.onAccent; font.weight: Font.DemiBold }
        PointingFinger { anchors { right: offer.left; rightMargin: 4; verticalCenter: parent.verticalCenter } visible: card.pointsAtCoins; color: Skin.onAccent }
    }
}
