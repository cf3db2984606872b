import QtQuick
import Scene
import Ui

// One fund as a line of a hero card. In C++ it is a Part<FundUnit>.
SceneObject {
    id: fund
    property alias art: picture.name
    property alias titleKey: title.textKey
    property bool expires: false
    property bool automatic: false
    // False for a fund that only shows its amount and can't be opened.
    property bool opens: true

    component: "FundUnit"
    implicitHeight: expires ? 84 : 70

    ButtonItem {
        id: button
        objectName: "FundButton"
        interactable: fund.opens
        anchors.fill: parent
        Rectangle { anchors.fill: parent; radius: Style.radius; color: Qt.alpha(Skin.heroDeep, button.pressed ? 1 : 0.6) }
    }
    Art { id: picture; x: 10; anchors.verticalCenter: parent.verticalCenter; size: 52 }
    Label {
        id: title
        x: 72
        y: 8
        width: Math.min(implicitWidth, fund.width - x - 36 - (fund.automatic ? badge.width : 0))
        height: 20
        color: Skin.onHeroMuted
        font.pixelSize: Style.caption
    }
    Rectangle {
        id: badge
        objectName: "AutoBadge"
        anchors { left: title.right; leftMargin: Style.gap; verticalCenter: title.verticalCenter }
        width: badgeText.width + 12
        height: 18
        radius: 9
        visible: fund.automatic
        color: Skin.gold
        Label { id: badgeText; anchors.centerIn: parent; textKey: "FreezeBonusAutoBadge"; color: Skin.onGold; font { pixelSize: Style.tiny; weight: Font.Bold } }
    }
    FitLabel {
        objectName: "FundAmount"
        x: 72
        y: 27
        width: fund.width - x - 34
        height: 34
        color: Skin.gold
        font { pixelSize: Style.display; weight: Font.Bold }
        minimumPixelSize: Style.caption
    }
    CountdownLabel {
        objectName: "ExpirationText"
        x: 72
        y: 60
        width: fund.width - x - Style.gap
        height: 18
        visible: fund.expires
        color: Skin.onHero
        font { pixelSize: Style.tiny; weight: Font.Normal }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Style.least
    }
    Icon { x: fund.width - 30; visible: fund.opens; anchors.verticalCenter: parent.verticalCenter; name: "chevron_right"; size: 22; color: Skin.onHeroMuted }
}
