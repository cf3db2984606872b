import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    id: window
    // "download", "deposit", "progress" or "none"
    property string page: "none"
    property var dayNames: []
    property var dayAwards: []

    component: "AppDownloadActivityWnd"
    hero: offer
    footer: ClaimBar { visible: window.page === "deposit"; buttonName: "DepositBtn"; buttonKey: "AppDownloadDepositBtn"; icon: "add_circle" }

    RewardHero {
        id: offer
        visible: window.page !== "none"
        art: "gift"

        Row {
            id: days
            width: parent.width
            spacing: Style.gap
            // Hidden where the stages' own cards tell the same.
            visible: window.page !== "progress"
            Repeater {
                model: window.dayAwards
                Rectangle {
                    width: (days.width - 2 * Style.gap) / 3
                    height: 92
                    radius: Style.radius
                    color: Skin.heroDeep
                    border { width: 1; color: Qt.alpha(Skin.gold, 0.35) }
                    Label { y: 6; width: parent.width; text: window.dayNames[index]; horizontalAlignment: Text.AlignHCenter; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
                    Art { anchors.centerIn: parent; name: ["coin", "coins", "chest_open"][index]; size: 38 }
                    CountUp { x: 4; y: 66; width: parent.width - 8; text: modelData; horizontalAlignment: Text.AlignHCenter; color: Skin.gold; font.pixelSize: Style.body }
                }
            }
        }
    }
    EmptyState { width: parent.width; visible: window.page === "none"; textKey: "AccountDetailNoDataActivities" }
    SceneObject {
        objectName: "DownloadPage"
        component: "AppActivityDownloadPage"
        width: parent.width
        height: getTheApp.height
        visible: window.page === "download"
        TermsCard {
            id: getTheApp
            titleKey: "AppDownloadGetTitle"
            icon: "download"
            Paragraph { textKey: "AppDownloadGetText" }
            AppLink { objectName: "AndroidAPPObj"; platform: "Android"; icon: "android"; textKey: "AppDownloadForAndroid" }
            AppLink { objectName: "IOSAPPObj"; platform: "IOS"; icon: "phone_iphone"; textKey: "AppDownloadForIOS" }
        }
    }
    TermsCard {
        objectName: "DepositPage"
        visible: window.page === "deposit"
        titleKey: "AppDownloadDepositTitle"
        icon: "lock_open"
        Paragraph { textKey: "AppDownloadDepositText" }
    }
    Column {
        objectName: "ProgressPage"
        width: parent.width
        visible: window.page === "progress"
        spacing: Style.gap
        Template { objectName: "StageTemplate"; DownloadActivityProgressUnit {} }
    }
}
