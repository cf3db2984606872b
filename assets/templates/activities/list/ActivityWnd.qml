import QtQuick
import Scene
import Ui
import "../../bonus_wallet/giveaway"

SceneObject {
    id: tab
    property string page: "loading"
    readonly property real cardWidth: Math.min(width - 2 * Style.pad, Style.pageWidth)
    readonly property int pictureHeight: cardWidth * 0.4

    component: "ActivityWnd"
    anchors.fill: parent

    Rectangle { anchors.fill: parent; color: Skin.background }
    GiveawayBar { id: giveaways; x: (parent.width - width) / 2; y: Style.pad - 4; width: tab.cardWidth }
    RecyclingList {
        objectName: "Cards"
        anchors { fill: parent; topMargin: giveaways.due ? giveaways.y + giveaways.height : 0 }
        visible: tab.page === "list"
        spacing: Style.pad - 2
        horizontalPadding: (tab.width - tab.cardWidth) / 2
        verticalPadding: Style.pad - 4

        Template {
            objectName: "ActivityUnit"
            ListCell {
                id: card
                component: "ActivityUnit"
                property bool dotted: false
                property bool claimable: false
                readonly property bool calls: dotted || claimable
                implicitHeight: tab.pictureHeight + 52
                autoTriggerZone: true
                card: true
                scale: pressed ? 0.98 : 1
                Behavior on scale { NumberAnimation { duration: Style.quick } }

                HeroCard {
                    objectName: "NoneImageObj"
                    anchors.fill: picture
                    visible: picture.status === PictureSlot.Failed
                    radius: picture.radius
                    Rays { anchors.centerIn: parent; size: parent.height; turns: false }
                    Art { anchors.centerIn: parent; name: "chest_due"; size: parent.height * 0.7 }
                }
                RemotePicture {
                    id: picture
                    objectName: "ActivityImage"
                    x: 4
                    y: 4
                    width: parent.width - 8
                    height: tab.pictureHeight - 4
                    radius: Style.radius - 3
                    plate: status !== PictureSlot.Failed
                    failIcon: ""
                }
                Item {
                    y: tab.pictureHeight
                    width: parent.width
                    height: parent.height - y
                    Label {
                        objectName: "NameText"
                        anchors { left: parent.left; leftMargin: 14; right: marks.left; rightMargin: Style.gap }
                        height: parent.height
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        elide: Text.ElideRight
                        font.weight: Font.DemiBold
                    }
                    Row {
                        id: marks
                        anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
                        spacing: Style.gap
                        CountdownTag { objectName: "ReddotText"; anchors.verticalCenter: parent.verticalCenter }
                        Rectangle {
                            width: Math.max(48, way.implicitWidth + 24)
                            height: 32
                            radius: 16
                            gradient: Gradient {
                                GradientStop { position: 0; color: card.calls ? Skin.gold : Skin.surfaceRaised }
                                GradientStop { position: 1; color: card.calls ? Skin.goldDeep : Skin.surfaceRaised }
                            }
                            Label { id: way; anchors.centerIn: parent; textKey: card.claimable ? "Receive" : "EventAndRewardGo"; color: card.calls ? Skin.onGold : Skin.text; font { pixelSize: Style.caption; weight: Font.Bold } }
                            RedPoint { objectName: "TipObj"; x: parent.width - 9; y: -2; width: 12; height: 12; visible: card.dotted }
                        }
                    }
                }
            }
        }
    }
    Spinner { anchors.centerIn: parent; visible: tab.page === "loading"; size: 44 }
    EmptyState { objectName: "NoDataObj"; anchors.fill: parent; visible: tab.page === "empty"; textKey: "AccountDetailNoDataActivities" }
    EmptyState {
        anchors.fill: parent
        visible: tab.page === "failed"
        art: "failed"
        textKey: "ListLoadFailed"
        RetryButton { objectName: "ReloadButton"; anchors.horizontalCenter: parent.horizontalCenter }
    }
}
