import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: page
    component: "CommissionBonusPage"
    // "loading", "failed", "none" or "due"
    property string phase: "loading"
    readonly property bool known: phase === "none" || phase === "due"

    implicitHeight: hero.height

    AgentHero {
        id: hero
        phase: page.known ? "ready" : page.phase
        art: page.phase === "due" ? "chest_due" : "chest"
        titleKey: "CommissionAvailable"
        amountName: "BonusAmount"

        Button { objectName: "GetBonusBtn"; width: parent.width; visible: page.phase === "due"; kind: "gold"; textKey: "CommissionClaim"; Shine {} }
        Rectangle {
            objectName: "NotGetBonusBtn"
            width: parent.width
            height: Style.touch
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
        RetryButton { objectName: "ReloadButton"; width: parent.width; visible: page.phase === "failed" }
    }
}
