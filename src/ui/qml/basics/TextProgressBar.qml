import QtQuick
import Scene
import Ui

// In C++ it is a Part<UIProgressBar>.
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
    // Each text is cut at the fill's end, or the light one would show around the dark one.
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
