import QtQuick
import Scene
import Ui

WindowFrame {
    component: "TabsAndPanelsPage"
    title: "Tabs and panels"

    ScrollView {
        anchors.fill: parent
        horizontalPadding: Style.margin
        verticalPadding: Style.pad

        Column {
            width: parent.width
            spacing: 12

            TabBar { objectName: "FewTabs"; width: parent.width }
            TabBar { objectName: "ManyTabs"; width: parent.width }
            Flow {
                width: parent.width
                spacing: Style.gap
                SelectTag { selected: true; textKey: "DepositPageTitle" }
                SelectTag { textKey: "PerRebateWndGetCashbackBtn" }
                SelectTag { objectName: "FailedTag" }
                IconButton { icon: "mail"; RedPoint { x: 32; y: 8 } }
                IconButton { icon: "redeem"; RedPoint { x: 32; y: 8; ripple: false } }
            }
            Repeater { model: 3; TextProgressBar { objectName: "Bar"; width: parent.width } }
            CollapsiblePanel { width: parent.width; titleKey: "DoNotShowAgainToday" }
            CollapsiblePanel {
                objectName: "OpenPanel"
                width: parent.width
                titleKey: "DepositPageTitle"
                Label { width: parent.width; textKey: "ListLoadFailed"; color: Skin.textMuted; wrapMode: Text.Wrap }
            }
            Pager {
                objectName: "Pager"
                width: parent.width
                height: 72
                spacing: Style.gap
                horizontalPadding: 28
                Template {
                    objectName: "Row"
                    ListCell {
                        component: "NumberCell"
                        card: true
                        Label { objectName: "Text"; anchors.centerIn: parent; font.pixelSize: Style.title }
                    }
                }
            }
            RecyclingList {
                objectName: "MoreRows"
                width: parent.width
                Template { objectName: "More"; LoadMoreCell { buttonMode: true } }
            }
        }
    }
}
