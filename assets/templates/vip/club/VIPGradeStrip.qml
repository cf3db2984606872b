import QtQuick
import Scene
import Ui

SceneObject {
    id: strip
    component: "VIPGradeStrip"
    property int index: 0
    property int count: 0
    property int own: -1
    property int mostPrivileges: 0
    readonly property real cardWidth: Math.min(340, Math.round(width - 72))
    height: list.y + list.height
    visible: count > 0

    SectionHeading {
        x: Style.pad
        width: parent.width - Style.pad
        height: Style.touch
        art: "crown"
        textKey: "VIPClubLevelsTitle"
        Item { width: Style.touch; height: width; IconButton { objectName: "GradeLeftBtn"; visible: strip.index > 0; icon: "chevron_left"; color: Skin.accent } }
        Label { height: Style.touch; text: (strip.index + 1) + " / " + strip.count; color: Skin.textMuted; font.pixelSize: Style.caption }
        Item { width: Style.touch; height: width; IconButton { objectName: "GradeRightBtn"; visible: strip.index < strip.count - 1; icon: "chevron_right"; color: Skin.accent } }
    }
    RecyclingList {
        id: list
        objectName: "GradeScrollerEX"
        y: Style.touch
        width: parent.width
        height: 128 + 36 * strip.mostPrivileges
        horizontal: true
        horizontalPadding: (width - strip.cardWidth) / 2
        spacing: Style.gap
        lookAhead: horizontalPadding
        snap: RangeSnap { animated: true }

        Template {
            objectName: "VIPGradeUnit"
            VIPGradeUnit { implicitWidth: strip.cardWidth; ownPlace: strip.own; offset: place - list.offset.x / (strip.cardWidth + Style.gap) }
        }
    }
}
