import QtQuick
import Scene
import Ui

// How commission comes about, in three steps.
Card {
    height: steps.height + 2 * Style.pad

    Column {
        id: steps
        x: Style.pad
        y: Style.pad
        width: parent.width - 2 * Style.pad
        spacing: Style.gap

        Label { width: parent.width; textKey: "CommissionStepsTitle"; font.weight: Font.DemiBold }
        Repeater {
            model: [["bell", "CommissionStepShare"], ["friends", "CommissionStepPlay"], ["coins", "CommissionStepClaim"]]
            Item {
                width: steps.width
                height: 56
                Art { y: 4; name: modelData[0]; size: 48 }
                Paragraph { x: 60; width: parent.width - x; height: parent.height; textKey: modelData[1]; font.pixelSize: Style.body - 1 }
            }
        }
    }
}
