import QtQuick
import Scene
import Ui

// A wheel of any number of slices, with rim, lamps, pointer and a button in its hub. In C++ it is a Part<PrizeWheel>.
// "slice" draws what stands on one, upright as if it were at the top; its parent gives it "prize" and "ink".
SceneObject {
    id: wheel
    property real size: 320
    // The wheel's metal: 0 is gold, 1 silver, 2 diamond.
    property int metal: 0
    property color tint: pointer.tint
    property Component slice
    property string hubText: "GO"
    // Leave out the wheel's disc and rim, or its hub, where pictures behind the wheel show these.
    property bool bare: false
    property bool bareHub: false
    property alias hubWorks: hub.interactable
    // A spin's seconds and whole turns, and the seconds for which it then shows off the won slice.
    property real duration: 4.6
    property int rounds: 5
    property real pause: 1.2

    // Set by the component. "cheer" runs from 0 to 1 in the pause.
    property var slices: []
    property real angle: 0
    property real cheer: 0

    readonly property int count: Math.max(1, slices.length)
    readonly property real step: 360 / count
    // Sizes on the wheel are given in hundredths of it.
    readonly property real unit: size / 100

    component: "PrizeWheel"
    width: size
    height: size

    Item {
        objectName: "DiscRect"
        // The slices that lost are dimmed on purpose.
        property string lookExempt: wheel.cheer > 0 ? "contrast" : ""
        anchors.fill: parent
        rotation: wheel.angle

        Art { name: "wheel_disc"; visible: !wheel.bare; size: wheel.size; level: wheel.count; tint: wheel.tint }
        Repeater {
            model: wheel.slices
            Item {
                id: sector
                required property int index
                required property var modelData
                objectName: "Slice"
                // The slice's content reaches from under the rim to the middle, and is as wide as the slice
                // where its text stands.
                width: Math.min(2 * 34 * Math.tan(Math.PI / Math.max(3, wheel.count)), 36) * wheel.unit
                height: 41 * wheel.unit
                x: (wheel.size - width) / 2
                y: wheel.size / 2 - height
                transformOrigin: Item.Bottom
                rotation: (index + 0.5) * wheel.step

                Loader {
                    readonly property var prize: sector.modelData
                    readonly property color ink: wheel.bare || sector.index % 2 ? Skin.onHero : Skin.onGold
                    anchors.fill: parent
                    sourceComponent: wheel.slice
                }
            }
        }
    }
    Art {
        name: "wheel_spot"
        size: wheel.size
        level: wheel.count
        visible: wheel.cheer > 0
        opacity: Math.min(1, 6 * wheel.cheer, 8 * (1 - wheel.cheer))
    }
    Art { name: "wheel_rim"; visible: !wheel.bare; size: wheel.size; level: wheel.metal; tint: wheel.tint }
    Art {
        name: "wheel_lamps"
        visible: !wheel.bare
        size: wheel.size
        rotation: 15 * (Math.floor(Math.sqrt(wheel.angle) / 2 + 10 * wheel.cheer) % 2)
    }
    ButtonItem {
        id: hub
        objectName: "HubButton"
        anchors.centerIn: parent
        width: Math.max(Style.touch, 28 * wheel.unit)
        height: width
        scale: pressed ? 0.93 : 1
        Behavior on scale { NumberAnimation { duration: Style.quick } }

        Art { name: "wheel_hub"; visible: !wheel.bareHub; size: hub.width; level: wheel.metal }
        FitLabel {
            anchors.centerIn: parent
            width: 0.6 * hub.width
            text: wheel.hubText
            horizontalAlignment: Text.AlignHCenter
            color: Skin.onHero
            font { pixelSize: Math.round(0.3 * hub.width); weight: Font.Black }
            minimumPixelSize: 8
        }
    }
    Art {
        id: pointer
        objectName: "Pointer"
        // Each peg that passes pushes the pointer aside.
        readonly property real behindPeg: wheel.angle % wheel.step / wheel.step
        name: "wheel_pointer"
        size: 14 * wheel.unit
        x: (wheel.size - size) / 2
        y: -2.6 * wheel.unit
        transform: Rotation {
            origin { x: pointer.size / 2; y: 0.35 * pointer.size }
            angle: pointer.behindPeg < 0.4 ? -26 * Math.sin(Math.PI * pointer.behindPeg / 0.4) : 0
        }
    }
}
