import QtQuick
import Scene
import Ui

// Says that a frozen bonus lies in the bonus wallet. A tap explains how to unlock it.
ButtonItem {
    property bool unlocksByCoins: false

    width: parent.width
    height: Math.max(44, explanation.height)
    HeroParagraph {
        id: explanation
        width: parent.width - 28
        anchors.verticalCenter: parent.verticalCenter
        horizontalAlignment: Text.AlignLeft
        textKey: parent.unlocksByCoins ? "MultipleAwardUnitFrozenAll" : "MultipleAwardUnitFrozenOnly"
    }
    Icon { anchors { right: parent.right; verticalCenter: parent.verticalCenter } name: "help_outline"; size: 20; color: Skin.gold }
}
