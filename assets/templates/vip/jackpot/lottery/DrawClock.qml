import QtQuick
import Scene
import Ui

// A count-down with hours, minutes and seconds on plates of their own. They turn red in the last minute.
Row {
    id: clock
    readonly property color ink: time.running && time.secondsLeft <= 60 ? Skin.danger : Skin.text
    readonly property var parts: time.text.split(":")

    spacing: 4

    // This label counts while the clock can be seen, and draws nothing itself.
    CountdownLabel { id: time; objectName: "TimeText"; width: 0; height: 0; opacity: 0 }
    Repeater {
        model: 3
        Row {
            spacing: 4
            Label { visible: index > 0; height: 32; text: ":"; color: Skin.textMuted; font.weight: Font.Bold }
            Rectangle {
                width: digits.text.length > 2 ? 40 : 32
                height: 32
                radius: Style.radiusSmall
                color: Skin.surfaceRaised
                Label { id: digits; anchors.centerIn: parent; text: clock.parts[index] ?? ""; color: clock.ink; font.pixelSize: Style.heading; font.weight: Font.Bold }
            }
        }
    }
}
