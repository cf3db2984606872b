import QtQuick
import Scene
import Ui

SceneObject {
    id: page
    component: "CommissionBonusPage"
    // "loading", "failed", "none" or "due"
    property string phase: "loading"
    readonly property bool known: phase === "none" || phase === "due"

    implicitHeight: 168

    HeroCard { anchors.fill: parent }
    Rays { anchors.centerIn: art; size: 116; visible: page.phase === "due" }
    Art { id: art; x: parent.width - width - Style.pad; y: 12; name: page.phase === "due" ? "chest_due" : "chest"; size: 88 }
    Label {
        x: Style.margin
        y: Style.margin
        width: art.x - x - 4
        textKey: page.phase === "failed" ? "AgentLoadFailed" : "CommissionAvailable"
        color: Skin.onHeroMuted
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Style.tiny
    }
    Label {
        objectName: "BonusAmount"
        x: Style.margin
        y: 44
        width: art.x - x - Style.gap
        height: 48
        visible: page.phase !== "loading"
        text: "–"
        color: Skin.gold
        font { pixelSize: Style.display + 8; weight: Font.Bold }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Style.tiny
    }
    Spinner { x: Style.margin; y: 52; size: 32; visible: page.phase === "loading"; color: Skin.gold }
    Button {
        id: claim
        objectName: "GetBonusBtn"
        x: Style.pad
        y: 104
        width: parent.width - 2 * Style.pad
        visible: page.phase === "due"
        kind: "gold"
        textKey: "CommissionClaim"
        Shine {}
    }
    Rectangle {
        objectName: "NotGetBonusBtn"
        anchors.fill: claim
        visible: page.phase === "none" || page.phase === "loading"
        radius: Style.radius
        color: Qt.darker(Skin.heroDeep, 1.3)
        Label {
            anchors { fill: parent; margins: Style.gap }
            textKey: page.known ? "CommissionNothingToClaim" : "CommissionClaim"
            color: Skin.onHeroMuted
            horizontalAlignment: Text.AlignHCenter
            font.weight: Font.DemiBold
        }
    }
    Button { objectName: "ReloadButton"; anchors.fill: claim; visible: page.phase === "failed"; kind: "secondary"; icon: "refresh"; textKey: "ListRetry" }
}
