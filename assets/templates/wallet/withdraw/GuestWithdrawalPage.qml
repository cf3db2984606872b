import QtQuick
import Scene
import Ui

Column {
    anchors { centerIn: parent; verticalCenterOffset: -Style.margin }
    width: Math.min(parent.width - 2 * Style.margin, 420)
    spacing: Style.margin

    HeroCard {
        width: parent.width
        height: words.height + 56

        Column {
            id: words
            anchors.centerIn: parent
            width: parent.width - 2 * Style.margin
            spacing: 12

            Art { anchors.horizontalCenter: parent.horizontalCenter; name: "shield"; size: 132 }
            Paragraph { textKey: "GuestWithdrawalTitle"; horizontalAlignment: Text.AlignHCenter; color: Skin.onHero; font { pixelSize: Style.title; weight: Font.Bold } }
            Paragraph { textKey: "GuestWithdrawalContent"; horizontalAlignment: Text.AlignHCenter; color: Skin.onHeroMuted; font.pixelSize: Style.body }
        }
    }
    Button { objectName: "GuestAccountUpgradeBtn"; width: parent.width; height: 52; icon: "verified_user"; textKey: "GuestWithdrawalUpgradeBtn" }
}
