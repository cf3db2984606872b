import QtQuick
import Scene
import Ui

SceneObject {
    component: "WithdrawTip"
    width: 220
    height: lines.height + 24

    ButtonItem {
        objectName: "ClickButton"
        y: 5
        width: parent.width
        height: parent.height

        Floating { radiusX: 0; radiusY: 5; speed: 2 * Math.PI }
        Rectangle { x: parent.width - 110; y: -5; width: 12; height: 12; rotation: 45; color: Skin.hero }
        HeroCard { anchors.fill: parent; radius: Style.radius }
        Column {
            id: lines
            x: 12
            y: 12
            width: parent.width - 24
            spacing: 6
            Paragraph { objectName: "RemindText"; color: Skin.onHero; font.weight: Font.DemiBold }
            ProgressBar { objectName: "ProgressBar"; width: parent.width; height: 6 }
            Paragraph { objectName: "ProgressText"; color: Skin.gold; font.pixelSize: Style.tiny }
        }
    }
}
