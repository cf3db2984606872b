import QtQuick
import Scene
import Ui

// A line of a list of winners: the place, the name and the prize.
Item {
    anchors.fill: parent

    Rectangle { width: parent.width; height: 1; color: Skin.line }
    JackpotPlace { objectName: "RankIcon"; anchors.verticalCenter: parent.verticalCenter }
    Label { objectName: "NameText"; x: 44; width: parent.width * 0.6 - x; height: parent.height }
    FitLabel { objectName: "MoneyText"; x: parent.width * 0.62; width: parent.width - x; height: parent.height; horizontalAlignment: Text.AlignRight; color: Skin.money; font.weight: Font.Bold }
}
