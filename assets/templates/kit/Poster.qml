import QtQuick
import Scene
import Ui

// A title picture ("Cover") above what lies in it. The RewardHero with which that begins, if there is one, frames it.
Item {
    id: poster
    property Item hero: null
    property bool showsCover: true
    property alias coverName: cover.objectName
    default property alias blocks: own.data

    // Doesn't ask whether the picture is visible: while another window covers the page it isn't, but the page
    // must keep its height.
    readonly property bool hasCover: showsCover && cover.status !== PictureSlot.Failed
    readonly property bool isFramed: hero !== null && hero.visible
    readonly property int inset: isFramed ? 6 : 0

    width: parent.width
    height: own.y + own.height

    Binding { target: poster.hero; when: poster.hero !== null; property: "coverRoom"; value: poster.hasCover ? cover.y + cover.height : 0 }
    Column { id: own; y: poster.isFramed || !poster.hasCover ? 0 : cover.height + Style.pad; width: parent.width; spacing: Style.pad }
    RemotePicture {
        id: cover
        objectName: "Cover"
        x: poster.inset
        y: poster.inset
        width: parent.width - 2 * x
        height: hasPicture && implicitWidth > 0 ? width * implicitHeight / implicitWidth : width * 0.42
        visible: poster.hasCover
        radius: Style.radiusLarge - poster.inset
    }
}
