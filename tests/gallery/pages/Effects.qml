import QtQuick
import Scene
import Ui

WindowFrame {
    title: "Effects"

    component Caption: Label { color: Skin.textMuted; font.pixelSize: Style.caption }
    component Plate: UIGradient { width: 80; height: 64; radius: Style.radius; color1Key: "accent"; color2Key: "danger" }
    component Logo: Picture { width: 110; height: 56; fillMode: Picture.Fit; source: "../../../shipped/app_logo.png" }
    component Headline: FitLabel {
        width: 350
        horizontalAlignment: Text.AlignHCenter
        textKey: "GameListRecommend"
        color: "white"
        font.pixelSize: Style.display
        font.weight: Font.Black
    }
    component Ring: Rectangle {
        property alias reverse: circle.reverse
        width: 164
        height: 164
        radius: 82
        color: Skin.surface
        border.color: Skin.line
        Icon { anchors.centerIn: parent; name: "casino"; size: 48; color: Skin.textMuted }
        Label {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: circle.reverse ? -62 : 62
            horizontalAlignment: Text.AlignHCenter
            textKey: "DoNotShowAgainToday"
            color: Skin.accent
            UITextCurved { id: circle; radius: 0.62 }
        }
    }

    Column {
        x: Style.margin
        y: Style.pad
        spacing: 12

        Caption { text: "Plates: 0, 90 and 45 degrees, four corners" }
        Row {
            spacing: 10
            Plate {}
            Plate { angle: 90 }
            Plate { angle: 45 }
            UICornersGradient {
                width: 80
                height: 64
                radius: Style.radius
                topLeftColor: Skin.accent
                topRightColor: Skin.danger
                bottomRightColor: Skin.secondary
                bottomLeftColor: Skin.success
            }
        }
        Caption { text: "A picture: as it is, under a gradient, in one colour" }
        Row {
            spacing: 10
            Logo {}
            Logo { UIGradient { angle: 90; color1Key: "danger"; color2Key: "text" } }
            Logo { UIImageColor { colorKey: "textMuted" } }
        }
        Caption { text: "Over the text, over each letter, four corners of each letter" }
        Headline { UIGradient { angle: 90; color1Key: "danger"; color2Key: "accent" } }
        Headline { UITextGradient { color1Key: "text"; color2Key: "accentDeep" } }
        Headline {
            UITextCornersGradient { topRightColor: Skin.accent; bottomRightColor: Skin.danger; bottomLeftColor: Skin.secondary }
        }
        Caption { text: "Along a curve"; bottomPadding: 30 }
        Headline {
            color: Skin.accent
            CurvedTextEffect { curveForText: [Qt.point(0, -30), Qt.point(175, 30), Qt.point(350, -30)] }
        }
        Caption { text: "Around a circle" }
        Row {
            spacing: 22
            Ring { reverse: true }
            Ring { reverse: false }
        }
    }
}
