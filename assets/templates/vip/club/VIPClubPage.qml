import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    id: page
    component: "VIPClubPage"
    property string phase: "loading"
    property string viewer: "visitor"
    property bool hasSpecialBonus: false
    // How far the spinner of the loading overlay lies from the page's middle. The page's own spinner stands
    // in the same place.
    property real spinnerOffset: 0
    anchors.fill: parent

    Rectangle { anchors.fill: parent; color: Skin.background }
    ScrollView {
        objectName: "ClubScroll"
        anchors.fill: parent
        visible: page.phase === "ready"

        Column {
            id: body
            readonly property real inner: width - 2 * Style.pad
            x: (parent.width - width) / 2
            width: Math.min(parent.width, Style.pageWidth + 2 * Style.pad)
            topPadding: 12
            // Room at the end, so that the last block can be scrolled clear of the floating buttons.
            bottomPadding: 88
            spacing: 12

            VIPStandingCard { objectName: "VIPInfoObj"; x: Style.pad; width: body.inner; visible: page.viewer === "member" }
            HeroCard {
                objectName: "ParticipateVIPObj"
                x: Style.pad
                width: body.inner
                height: invitation.y + invitation.height + Style.pad
                visible: page.viewer !== "member"

                Rays { anchors.centerIn: crown; size: 150 }
                Art { id: crown; anchors.horizontalCenter: parent.horizontalCenter; y: 20; name: "crown"; size: 112 }
                Column {
                    id: invitation
                    x: Style.pad
                    y: crown.y + crown.height + Style.gap
                    width: parent.width - 2 * Style.pad
                    spacing: 12

                    Paragraph {
                        textKey: page.viewer === "visitor" ? "VIPClubInvitation" : "VIPClubNoStanding"
                        horizontalAlignment: Text.AlignHCenter
                        color: Skin.onHero
                        font { pixelSize: Style.heading; weight: Font.DemiBold }
                    }
                    Row {
                        visible: page.viewer === "visitor"
                        spacing: Style.gap
                        Button { objectName: "LoginBtn"; width: (invitation.width - Style.gap) / 2; kind: "secondary"; textKey: "HomeLogin" }
                        Button { objectName: "RegisterBtn"; width: (invitation.width - Style.gap) / 2; kind: "gold"; textKey: "HomeRegister" }
                    }
                    RetryButton { objectName: "ReloadButton"; width: parent.width; visible: page.viewer === "unknown" }
                }
            }
            VIPChests { objectName: "TreasureChests"; x: Style.pad; width: body.inner }
            Column {
                objectName: "SetSpacialBonusObj"
                x: Style.pad
                width: body.inner
                visible: page.hasSpecialBonus
                spacing: Style.gap

                SectionHeading {
                    width: parent.width
                    art: "gift"
                    textKey: "VIPClubSpecialBonusTitle"
                    VIPMedal { objectName: "SpecialBonusMedal"; anchors.verticalCenter: parent.verticalCenter; size: 28 }
                    Label { objectName: "VipLevel"; height: parent.height; leftPadding: 4; color: Skin.money; font.weight: Font.Bold }
                }
                VIPSpecialBonus { objectName: "WeekDepositBonus"; art: "gift"; titleKey: "VipClubWeeklyBonus" }
                VIPSpecialBonus { objectName: "MonthDepositBonus"; art: "calendar"; titleKey: "VipClubMonthlyBonus" }
            }
            VIPGradeStrip { objectName: "GradeStrip"; width: parent.width }
            Card {
                x: Style.pad
                width: body.inner
                height: links.height
                Column {
                    id: links
                    width: parent.width
                    VIPLinkRow { objectName: "LevelRewardDescriptionBtn"; art: "chest_open"; textKey: "VIPClubLevelRewardsTitle" }
                    Rectangle { x: 58; width: parent.width - x - 12; height: 1; color: Skin.line }
                    VIPLinkRow { objectName: "DetailRulesBtn"; art: "shield"; textKey: "VIPClubRulesTitle" }
                }
            }
            RemotePicture {
                objectName: "Banner"
                x: Style.pad
                width: body.inner
                height: hasPicture && implicitWidth > 0 ? width * implicitHeight / implicitWidth : width * 0.42
                visible: status === PictureSlot.Loading || status === PictureSlot.Shown
                radius: Style.radiusLarge
            }
            MoreOffers { x: Style.pad; width: body.inner }
        }
    }
    Spinner { anchors { centerIn: parent; verticalCenterOffset: page.spinnerOffset } visible: page.phase === "loading"; size: 44 }
    EmptyState {
        anchors.fill: parent
        visible: page.phase === "failed"
        art: "failed"
        textKey: "WebPageFailedTitle"
        RetryButton { objectName: "ReloadButton"; anchors.horizontalCenter: parent.horizontalCenter }
    }
}
