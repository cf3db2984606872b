import QtQuick
import Scene
import Ui
import ".."

JackpotCard {
    property alias title: heading.text
    property alias titleKey: heading.textKey

    spacing: Style.gap

    Label { id: heading; width: parent.width; wrapMode: Text.Wrap; font.pixelSize: Style.heading; font.weight: Font.Bold }
}
