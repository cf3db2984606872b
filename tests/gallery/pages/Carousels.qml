import QtQuick
import Scene
import Ui

WindowFrame {
    id: page
    component: "CarouselsPage"
    title: "Carousels"

    component Caption: Label { x: Style.margin; color: Skin.textMuted; font.pixelSize: Style.caption }
    component Strip: Carousel { width: page.width; padding: Style.margin }

    Column {
        y: Style.pad
        spacing: Style.gap

        Caption { text: "Several banners" }
        Strip { objectName: "Several" }
        Caption { text: "One banner" }
        Strip { objectName: "Single" }
        Caption { text: "Loading" }
        Strip { objectName: "Loading" }
        Caption { text: "Missing picture" }
        Strip { objectName: "Missing" }
    }
}
