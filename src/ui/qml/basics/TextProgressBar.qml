import QtQuick
import Scene
import Ui

// A progress bar with a text on it. In C++ it is a Part<UIProgressBar>.
SceneObject {
    id: bar
    component: "UIProgressBar"
    implicitHeight: 22

    component Caption: FitLabel {
        property string lookExempt: "cut"
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Style.caption
        font.weight: Font.DemiBold
    }

    ProgressBar { id: fill; objectName: "FillAmountImage"; anchors.fill: parent }
    // Two texts, a light and a dark one, meet at the fill's end. Each is cut there, or one would show around
    // the other.
    Item {
        id: filled
        width: fill.value > 0 ? Math.round(Math.max(bar.height, bar.width * fill.value)) : 0
        height: bar.height
        visible: width > 0
        clip: true
        Caption { objectName: "FrontText"; width: bar.width; height: bar.height; color: Skin.onAccent }
    }
    Item {
        x: filled.width
        width: bar.width - x
        height: bar.height
        visible: width > 0
        clip: true
        Caption { objectName: "BackText"; x: -filled.width; width: bar.width; height: bar.height }
    }
}
