import QtQuick
import Scene
import Ui

// A strip of banners with its page points. Give it a width; without banners it takes no height.
SceneObject {
    id: carousel
    // A page's width to its height.
    property real aspect: 2.5
    // The room on both sides of a page. It lies inside the strip, so that pages slide out to the strip's very edges.
    property real padding: 0
    // The distance between two pages. If it is less than the padding, the edges of the neighbours show.
    property real spacing: Math.max(Style.gap, padding)
    property bool horizontal: true
    property bool loop: true
    property bool autoPlay: true
    // The points show only when there are several pages.
    property bool autoShowPoints: true
    property string selectColorKey: "accent"
    // Set by the component.
    property int count: 0

    component: "CarouselController"
    implicitHeight: count > 0 ? strip.height + (count > 1 || !autoShowPoints ? Style.margin : 0) : 0

    ScrollerEX {
        id: strip
        objectName: "BannerScroller"
        width: carousel.width
        height: carousel.count > 0 ? Math.round((width - 2 * carousel.padding) / carousel.aspect) : 0
        horizontal: carousel.horizontal
        horizontalPadding: carousel.padding
        spacing: carousel.spacing
        loop: carousel.loop
        snapTweenTime: 0.3

        Template {
            objectName: "Banner"
            SceneObject {
                component: "CarouselBannerCellView"
                RemotePicture {
                    objectName: "BannerImage"
                    anchors.fill: parent
                    radius: Style.radius
                    // The picture always has the page's whole width.
                    fillMode: implicitWidth > 1.02 * carousel.aspect * implicitHeight ? Picture.Fit : Picture.Crop
                    opacity: zone.pressed ? 0.85 : 1
                }
                ButtonItem { id: zone; objectName: "TriggerZone"; anchors.fill: parent }
            }
        }
    }
    Row {
        objectName: "CarouselPointToggleGroup"
        anchors.horizontalCenter: parent.horizontalCenter
        y: strip.height + (Style.margin - height) / 2 + 2
        scale: Math.min(1, carousel.width / Math.max(1, width))
    }
    Template {
        objectName: "PointTemplate"
        SceneObject {
            component: "CarouselPointCellView"
            width: 22
            height: 44
            ButtonItem {
                id: toggle
                objectName: "PointToggle"
                // The points show the place; the way to turn is a swipe.
                property string lookExempt: "touch"
                anchors.fill: parent
                Rectangle {
                    anchors.centerIn: parent
                    width: toggle.interactable ? 6 : 18
                    height: 6
                    radius: 3
                    color: toggle.interactable && !toggle.pressed ? Qt.alpha(Skin.textMuted, 0.5)
                                                                  : Skin[carousel.selectColorKey]
                    Behavior on width { NumberAnimation { duration: Style.smooth } }
                }
            }
        }
    }
}
