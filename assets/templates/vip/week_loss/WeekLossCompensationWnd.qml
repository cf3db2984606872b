import QtQuick
import Scene
import Ui
import "../club"
import "../../kit"

ActivityFrame {
    id: wnd
    component: "WeekLossCompensationWnd"
    property string status: "none"
    property var tiers: []
    property var providers: []

    HeroCard {
        width: parent.width
        height: buttons.y + buttons.height + Style.pad

        Rays { anchors.centerIn: chest; size: 128; visible: wnd.status === "due" }
        Art { id: chest; x: parent.width - width - Style.pad; y: 14; size: 100; name: wnd.status === "due" ? "chest_due" : wnd.status === "received" ? "chest_open" : "chest" }
        Column {
            id: figures
            x: Style.pad
            y: Style.pad
            width: chest.x - x - Style.gap
            Paragraph { textKey: "WeekLossThisWeekEligible"; color: Skin.onHeroMuted }
            CountUp { objectName: "ThisWeekEligibleAmountText"; width: parent.width; height: 50; text: "–"; color: Skin.gold; font.pixelSize: 38 }
            Flow {
                width: parent.width
                spacing: 6
                Label { height: 22; textKey: "WeekLossLastWeekLoss"; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
                Label { objectName: "LastWeekLossAmountText"; height: 22; text: "–"; color: Skin.onHero; font.weight: Font.DemiBold }
            }
        }
        Row {
            id: buttons
            x: Style.pad
            y: Math.max(figures.y + figures.height, chest.y + chest.height) + 12
            width: parent.width - 2 * Style.pad
            spacing: Style.gap
            Button {
                objectName: "ThisWeekEligibleReciveBtn"
                width: parent.width * 0.58
                kind: wnd.status === "due" ? "gold" : "secondary"
                textKey: wnd.status === "received" ? "CouponItemReceived" : "Receive"
                Shine { visible: wnd.status === "due" }
            }
            Button { objectName: "HistoryBtn"; width: parent.width * 0.42 - Style.gap; kind: "secondary"; icon: "history"; textKey: "WeekLossHistory" }
        }
    }
    Card {
        width: parent.width
        height: running.height + 2 * Style.pad
        Art { x: 12; anchors.verticalCenter: parent.verticalCenter; name: "calendar"; size: 64 }
        Column {
            id: running
            x: 88
            y: Style.pad
            width: parent.width - x - Style.pad
            Paragraph { textKey: "WeekLossNextWeekEligible" }
            CountUp { objectName: "NextWeekEligibalAmountText"; width: parent.width; height: 32; text: "–"; font.pixelSize: Style.title + 2 }
            Flow {
                width: parent.width
                spacing: 6
                Label { height: 22; textKey: "WeekLossThisWeekLoss"; color: Skin.textMuted; font.pixelSize: Style.caption }
                Label { objectName: "ThisWeekLossAmountText"; height: 22; text: "–"; font.weight: Font.DemiBold }
            }
        }
    }
    Card {
        width: parent.width
        height: ladder.height + Style.gap
        visible: wnd.tiers.length > 0
        Column {
            id: ladder
            objectName: "ExtraRewardArea"
            x: Style.pad
            width: parent.width - 2 * Style.pad
            Item {
                width: parent.width
                height: 44
                Label { height: parent.height; textKey: "WeekLossTierLoss"; color: Skin.textMuted; font.pixelSize: Style.caption }
                Label { anchors.right: parent.right; height: parent.height; textKey: "WeekLossTierReward"; color: Skin.textMuted; font.pixelSize: Style.caption }
            }
            Repeater {
                model: wnd.tiers
                Item {
                    id: tier
                    required property int index
                    required property var modelData
                    width: ladder.width
                    height: 48
                    Rectangle { width: parent.width; height: 1; color: Skin.line }
                    Art { anchors.verticalCenter: parent.verticalCenter; name: ["coin", "coins", "wallet", "chest_open"][Math.floor(4 * tier.index / wnd.tiers.length)] ?? "coin"; size: 30 }
                    Label { objectName: "LossText"; x: 42; height: parent.height; text: tier.modelData.loss; font.weight: Font.DemiBold }
                    Label { objectName: "ExtraRewardText"; anchors.right: parent.right; height: parent.height; text: tier.modelData.reward; color: Skin.money; font { pixelSize: Style.title; weight: Font.Bold } }
                }
            }
        }
    }
    Column {
        objectName: "ApiCompany"
        width: parent.width
        visible: wnd.providers.length > 0
        spacing: Style.gap
        VIPHeading { textKey: "WeekLossProviders" }
        Grid {
            id: grid
            objectName: "ApiCompanyArea"
            width: parent.width
            columns: width > 480 ? 3 : 2
            spacing: Style.gap
            Repeater {
                model: wnd.providers
                Card {
                    id: provider
                    required property var modelData
                    width: (grid.width + Style.gap) / grid.columns - Style.gap
                    height: 52
                    RemotePicture { x: 10; y: 10; width: 32; height: 32; plate: false; failIcon: "casino"; fillMode: Picture.Fit; url: provider.modelData.icon }
                    Label { x: 50; width: parent.width - x - Style.gap; height: parent.height; text: provider.modelData.name; font { pixelSize: Style.caption; weight: Font.DemiBold } }
                }
            }
        }
    }
}
