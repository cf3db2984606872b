import QtQuick
import Scene
import Ui

// A card that tells what a first deposit earns.
HeroCard {
    property bool recommended: false
    property alias art: picture.name
    property alias titleKey: title.textKey
    property alias amountName: amount.objectName
    readonly property bool pays: amount.text !== "" && amount.text !== "-"

    height: 112
    visible: pays
    radius: Style.radius
    border.color: Qt.alpha(Skin.gold, recommended ? 0.9 : 0.25)

    Art { id: picture; y: 6; anchors.horizontalCenter: parent.horizontalCenter; size: 40 }
    CountUp { id: amount; x: 6; y: 46; width: parent.width - 12; height: 28; horizontalAlignment: Text.AlignHCenter; color: Skin.gold; font.pixelSize: Style.title + 2 }
    Paragraph { id: title; x: 6; y: 74; width: parent.width - 12; height: 34; lineHeight: 1; horizontalAlignment: Text.AlignHCenter; color: Skin.onHeroMuted }
}
