import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    id: popup
    property bool loaded: false
    property int milestones: 0
    property int rows: 0
    property alias conditions: condition.conditions
    property bool showsDescription: false

    readonly property bool roomy: safe.height >= 760
    // How far the crest stands out above the card.
    readonly property int crestRoom: roomy ? 56 : 0
    readonly property int rowHeight: roomy ? 104 : 92

    component: "PopupSignIn"
    anchors.fill: parent
    shield: true

    Rectangle {
        anchors.fill: parent
        color: Skin.overlay
        opacity: popup.loaded ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: Style.smooth } }
    }
    SafeArea { id: safe }
    HeroCard {
        id: card
        anchors { centerIn: safe; verticalCenterOffset: popup.crestRoom / 2 }
        width: Math.min(popup.width - 2 * 12, 420)
        height: foot.y + foot.height
        visible: popup.loaded
        scale: popup.loaded ? 1 : 0.8
        border.color: Qt.alpha(Skin.gold, 0.6)
        Behavior on scale { NumberAnimation { duration: 1.5 * Style.smooth; easing.type: Easing.OutBack } }

        Item {
            x: parent.width / 2
            y: -10
            visible: popup.roomy
            Rays { anchors.centerIn: parent; size: 170 }
            Art { x: -96; y: -22; name: "coins"; size: 62; rotation: -8 }
            Art { x: 36; y: -22; name: "gift"; size: 60; rotation: 10 }
            Art { anchors.centerIn: parent; name: "calendar"; size: 96 }
        }
        Column {
            id: head
            x: Style.touch
            y: popup.roomy ? 44 : 12
            width: parent.width - 2 * x
            spacing: 2
            FitLabel {
                objectName: "TitleText"
                width: parent.width
                height: 34
                horizontalAlignment: Text.AlignHCenter
                color: Skin.gold
                font { pixelSize: popup.roomy ? Style.display : Style.title + 2; weight: Font.Black }
                minimumPixelSize: Style.body
            }
            Rectangle {
                objectName: "VIPBubbleObj"
                anchors.horizontalCenter: parent.horizontalCenter
                width: vip.width + Style.margin
                height: 24
                radius: 12
                visible: vipBonus.text !== ""
                color: Skin.heroDeep
                border.color: Qt.alpha(Skin.gold, 0.5)
                Row {
                    id: vip
                    anchors.centerIn: parent
                    spacing: 5
                    Art { name: "crown"; size: 20 }
                    Label { objectName: "VIPText"; height: 20; color: Skin.onHero; font { pixelSize: Style.caption; weight: Font.DemiBold } }
                    Label { id: vipBonus; objectName: "VIPBonusText"; height: 20; color: Skin.gold; font { pixelSize: Style.caption; weight: Font.Black } }
                }
            }
        }
        IconButton {
            objectName: "DescriptionBtn"
            x: 2
            y: 4
            visible: description.text !== ""
            icon: "help"
            color: popup.showsDescription ? Skin.gold : Skin.onHeroMuted
            onClicked: popup.showsDescription = !popup.showsDescription
        }
        IconButton { objectName: "CloseButton"; x: parent.width - width - 2; y: 4; icon: "close"; color: Skin.onHeroMuted }

        Item {
            id: track
            objectName: "CumulateSignObj"
            y: head.y + head.height + 6
            z: 1
            width: parent.width
            height: visible ? 86 : 6
            visible: popup.milestones > 0

            Column {
                id: total
                x: 12
                y: 10
                width: 68
                Label { objectName: "CumulateTotalDayText"; width: parent.width; height: 38; horizontalAlignment: Text.AlignHCenter; color: Skin.onHero; font { pixelSize: Style.display + 4; weight: Font.Black } }
                Paragraph { textKey: "PopupSignInTotalDays"; horizontalAlignment: Text.AlignHCenter; lineHeight: 0.9; color: Skin.onHeroMuted; font.pixelSize: Style.tiny }
            }
            FillItem {
                id: bar
                objectName: "CumulateBar"
                x: total.x + total.width + 6
                y: 48
                width: parent.width - x - 42
                height: 8
                Rectangle { anchors.fill: parent; radius: 4; color: Qt.alpha(Skin.onHero, 0.18) }
                Rectangle {
                    width: bar.width * bar.value
                    height: bar.height
                    radius: 4
                    gradient: Gradient {
                        orientation: Gradient.Horizontal
                        GradientStop { position: 0; color: Skin.goldDeep }
                        GradientStop { position: 1; color: Skin.gold }
                    }
                    Behavior on width { NumberAnimation { duration: 3 * Style.smooth; easing.type: Easing.InOutSine } }
                }
                Template { objectName: "CumulateTemplate"; CumulateAwardUnit { count: popup.milestones } }
            }
        }

        Card {
            id: sheet
            readonly property real wanted: condition.height + Math.max(2, Math.min(popup.rows, 3.4)) * (popup.rowHeight + Style.gap) + 12
            x: 10
            y: track.y + track.height
            width: parent.width - 2 * x
            height: Math.min(wanted, safe.height - popup.crestRoom - 2 * Style.gap - y - foot.height)
            radius: Style.radiusLarge - 4

            Item {
                anchors.fill: parent
                visible: !popup.showsDescription
                SignInConditions { id: condition; x: 14; y: 10; width: parent.width - 2 * x }
                RecyclingList {
                    objectName: "Days"
                    anchors { fill: parent; margins: 1; topMargin: condition.visible ? condition.height + 5 : 6; bottomMargin: 6 }
                    horizontalPadding: 9
                    verticalPadding: 4
                    spacing: Style.gap
                    Template {
                        objectName: "SignAwardUnitGroup"
                        ListCell {
                            id: row
                            property int count: 0
                            readonly property real third: (width - 2 * Style.gap) / 3
                            component: "SignAwardUnitGroup"
                            implicitHeight: popup.rowHeight
                            DailySignAwardUnit { objectName: "First"; wide: row.count === 1; width: wide ? row.width : row.third }
                            DailySignAwardUnit { objectName: "Second"; x: row.third + Style.gap; width: row.third; visible: row.count > 1 }
                            DailySignAwardUnit { objectName: "Third"; x: row.width - width; width: row.third; visible: row.count > 2 }
                        }
                    }
                }
                EmptyState { anchors.fill: parent; visible: popup.rows === 0 }
            }
            Item {
                anchors.fill: parent
                visible: popup.showsDescription
                Label { x: Style.pad; width: parent.width - x - Style.touch; height: Style.touch; textKey: "ActivityRulesTitle"; font.weight: Font.DemiBold }
                IconButton { objectName: "FoldDescriptionBtn"; anchors.right: parent.right; icon: "expand_less"; color: Skin.textMuted; onClicked: popup.showsDescription = false }
                ScrollView {
                    anchors { fill: parent; topMargin: Style.touch; bottomMargin: Style.gap }
                    horizontalPadding: Style.pad
                    LinkLabel { id: description; objectName: "DescriptionText"; width: parent.width; article: true; font.pixelSize: Style.caption + 1; lineHeight: 1.3 }
                }
            }
        }

        Column {
            id: foot
            x: 10
            y: sheet.y + sheet.height
            width: parent.width - 2 * x
            topPadding: today.visible || !toggle.visible ? 10 : 0
            bottomPadding: today.visible && !toggle.visible ? 10 : 0
            Button { id: today; objectName: "SignTodayBtn"; width: parent.width; height: 52; kind: "gold"; icon: "event_available"; textKey: "PopupSignInToday"; Shine {} }
            HideTodayToggle { id: toggle; ink: Skin.onHeroMuted }
        }
    }
}
