import QtQuick
import Scene
import Ui
import "../../kit"

WindowFrame {
    component: "AccountDetailWnd"
    titleKey: "AccountDetailWndTitle"

    HeroCard {
        id: head
        x: records.side
        y: 12
        width: parent.width - 2 * x
        height: 96 + (frozen.visible ? frozen.height : 0)

        Art { x: parent.width - 88; y: 10; name: "wallet"; size: 76 }
        Label { x: Style.margin; y: 18; textKey: "AccountDetailBalance"; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
        RecordAmount { objectName: "TotalMoneyText"; x: Style.margin; y: 38; width: parent.width - 116; height: 40; text: "–"; color: Skin.onHero; font.pixelSize: Style.display + 2 }
        ButtonItem {
            id: frozen
            objectName: "FreezeBonusCardTotalBtn"
            y: 96
            width: parent.width
            height: 44
            visible: false
            Rectangle { x: Style.margin; width: parent.width - 2 * x; height: 1; color: Qt.alpha(Skin.onHero, 0.15) }
            Label { x: Style.margin; width: parent.width / 2 - x; height: 44; textKey: "FreezeBonusWndTitle"; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
            RecordAmount { objectName: "FreezeBonusCardTotalText"; x: parent.width / 2; width: x - 40; height: 44; horizontalAlignment: Text.AlignRight; color: Skin.gold }
            Icon { x: parent.width - 36; y: 10; name: "chevron_right"; color: Skin.onHeroMuted }
        }
    }
    RecordList {
        id: records
        objectName: "Records"
        anchors { top: head.bottom; bottom: parent.bottom }
        width: parent.width
        pageSize: 10

        Template {
            objectName: "Record"
            ListCell {
                id: record
                component: "AccountSingleDetailItem"
                property bool incoming: false
                property string status: ""
                property var notes: []
                readonly property color ink: incoming ? Skin.success : Skin.text
                implicitHeight: 68
                card: true

                Rectangle {
                    x: 12
                    y: 14
                    width: 40
                    height: 40
                    radius: 20
                    color: Qt.tint(Skin.surface, Qt.alpha(record.ink, 0.1))
                    Icon { anchors.centerIn: parent; name: record.incoming ? "south_west" : "north_east"; size: 20; color: record.ink }
                }
                Label { objectName: "RecordTitle"; x: 64; y: 13; width: amount.x - x - Style.gap; height: 22; font.weight: Font.DemiBold }
                RecordCaption { objectName: "TimeText"; x: 64; y: 37 }
                RecordAmount { id: amount; objectName: "MoneyText"; x: record.width - width - Style.pad; y: 13; width: Math.min(implicitWidth, record.width * 0.4); height: 22; color: record.ink }
                RecordCaption {
                    objectName: "StatusText"
                    x: record.width - width - Style.pad
                    y: 37
                    width: Math.min(implicitWidth, record.width * 0.35)
                    color: record.status === "pending" ? Skin.warning : record.status === "reject" || record.status === "failure" ? Skin.danger : Skin.textMuted
                }
                Column {
                    x: 64
                    y: 54
                    Repeater {
                        model: record.notes
                        RecordCaption { width: record.width - 64 - Style.pad; height: 18; text: modelData }
                    }
                }
            }
        }
        Template {
            objectName: "NoData"
            SceneObject {
                component: "AccountDetailNoData"
                implicitHeight: 300
                EmptyState {
                    objectName: "Notice"
                    anchors.fill: parent
                    Button { objectName: "ConfirmBtn"; anchors.horizontalCenter: parent.horizontalCenter; width: 200 }
                }
            }
        }
    }
}
