import QtQuick
import Scene
import Ui
import "../../kit"
import "../records"

// The head of the list of rebates. The list takes its height before it is filled, so no text in it may add a
// line.
ListCell {
    id: head
    property real rowWidth: 0
    property bool hasMenu: false
    property string status: "none"

    component: "RebackWaterTopUnit"
    implicitHeight: 6 + cover.height + 306 + 44 + (hasMenu ? 44 : 0)

    RewardHero {
        art: head.status === "due" ? "chest_due" : head.status === "received" ? "chest_open" : "coins"
        coverRoom: cover.y + cover.height

        Rectangle {
            width: parent.width
            height: 84
            radius: Style.radius
            color: Qt.alpha(Skin.heroDeep, 0.6)
            border.color: Qt.alpha(Skin.onHeroMuted, 0.2)
            Column {
                anchors { fill: parent; margins: 12; topMargin: 6 }
                Label { objectName: "BetAndProfitTitle"; width: parent.width; height: 20; horizontalAlignment: Text.AlignRight; color: Skin.onHeroMuted; font.pixelSize: Style.tiny }
                RebackWaterDay { dayKey: "Yesterday"; figuresName: "YesterdayBetAndProfitText" }
                RebackWaterDay { dayKey: "RebackWaterWndToday"; figuresName: "TodayBetAndProfitText" }
            }
        }
        Row {
            width: parent.width
            spacing: Style.gap
            AwardClaimButton { width: parent.width - 2 * (Style.touch + Style.gap); status: head.status }
            RebackWaterTool { objectName: "HistoricalDetailsBtn"; icon: "history" }
            RebackWaterTool { objectName: "TermsConditionsBtn"; icon: "help" }
        }
    }
    HeroCard {
        anchors.fill: cover
        visible: !cover.hasPicture
        radius: cover.radius
        Rays { anchors.centerIn: parent; size: parent.height; turns: false }
        Art { anchors.centerIn: parent; name: "wallet"; size: parent.height * 0.6 }
    }
    RemotePicture { id: cover; objectName: "TitleFrameImage"; x: 6; y: 6; width: head.rowWidth - 12; height: Math.round(width * 0.4); radius: Style.radiusLarge - 6; plate: false; failIcon: "" }
    Item {
        anchors.bottom: menu.top
        width: parent.width
        height: 44
        IconButton { id: back; objectName: "ProvidersBtn"; x: -12; y: -2; visible: false; icon: "arrow_back"; color: Skin.accent }
        Label { objectName: "HeadingText"; anchors { fill: parent; leftMargin: back.visible ? 36 : 0 } font { pixelSize: Style.heading; weight: Font.DemiBold } }
    }
    SceneObject {
        id: menu
        objectName: "GameMenu"
        component: "RebackWaterGameMenu"
        anchors.bottom: parent.bottom
        width: parent.width
        height: head.hasMenu ? 44 : 0
        ScrollView {
            objectName: "ScrollerView"
            anchors.fill: parent
            horizontal: true
            vertical: false
            Row {
                spacing: Style.gap
                Template { objectName: "GameClassTemplate"; SelectTag {} }
            }
        }
    }
}
