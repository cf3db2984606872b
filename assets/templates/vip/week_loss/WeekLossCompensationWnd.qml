import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    id: wnd
    component: "WeekLossCompensationWnd"
    hero: award
    property string status: "none"
    property var providers: []

    RewardHero {
        id: award
        captionKey: "WeekLossThisWeekEligible"
        art: wnd.status === "due" ? "chest_due" : wnd.status === "received" ? "chest_open" : "chest"
        Row {
            width: parent.width
            spacing: Style.gap
            Button {
                objectName: "ThisWeekEligibleReciveBtn"
                width: parent.width * 0.58
                kind: wnd.status === "due" ? "gold" : "secondary"
                textKey: wnd.status === "due" ? "Receive" : wnd.status === "received" ? "CouponItemReceived" : "AwardNothingToClaim"
                Shine { visible: wnd.status === "due" }
            }
            Button { objectName: "HistoryBtn"; width: parent.width * 0.42 - Style.gap; kind: "secondary"; icon: "history"; textKey: "WeekLossHistory" }
        }
    }
    RunningAward { captionKey: "WeekLossNextWeekEligible"; amountName: "NextWeekEligibalAmountText"; noteName: "ThisWeekLossText" }
    TierTable { objectName: "ExtraRewardArea"; firstShare: 1.5 }
    Column {
        objectName: "ApiCompany"
        width: parent.width
        visible: wnd.providers.length > 0
        spacing: Style.gap
        SectionHeading { width: parent.width; art: "star"; textKey: "WeekLossProviders" }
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
