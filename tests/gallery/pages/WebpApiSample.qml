import QtQuick
import Scene
import Ui

WindowFrame {
    component: "WebpApiSample"
    title: "WebP"

    Column {
        x: Style.margin
        y: Style.gap
        spacing: Style.gap
        Repeater {
            model: ["A still WebP", "A JPEG", "An animated WebP"]
            Column {
                spacing: Style.gap
                Label { text: modelData; color: Skin.textMuted; font.pixelSize: Style.caption }
                Picture { objectName: "RawImage" + (index + 1); width: 150; height: 200; fillMode: Picture.Fit }
            }
        }
    }
}
