import QtQuick
import Scene
import Ui

// A card that explains in three steps how commission comes about.
Card {
    height: steps.height + 2 * Style.pad

    Column {
        id: steps
        x: Style.pad
        y: Style.pad
        width: parent.width - 2 * Style.pad
        spacing: Style.gap

        Label { width: parent.width; textKey: "CommissionStepsTitle"; font { pixelSize: Style.heading; weight: Font.DemiBold } }
        Repeater {
            model: [["bell", "CommissionStepShare"], ["friends", "CommissionStepPlay"], ["coins", "CommissionStepClaim"]]
            Rectangle {
                width: steps.width
                height: Math.max(84, words.height + Style.pad)
                radius: Style.radius
                color: Skin.surfaceRaised
                Art { x: 12; anchors.verticalCenter: parent.verticalCenter; name: modelData[0]; size: 60 }
                Paragraph { id: words; x: 86; width: parent.width - x - 12; anchors.verticalCenter: parent.verticalCenter; textKey: modelData[1]; color: Skin.text; font.pixelSize: Style.body }
            }
        }
    }
}
