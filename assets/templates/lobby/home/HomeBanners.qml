import QtQuick
import Scene
import Ui

// The site's offers, which slide out to the edges of the page.
Carousel {
    property real edge: Style.pad
    // How much narrower than the page an offer is, on either side, so that its neighbours look in.
    property real inset: 0

    objectName: "Banners"
    component: "AdCarouselBanner"
    x: -edge
    width: parent.width + 2 * edge
    height: count > 1 ? implicitHeight - 6 : implicitHeight
    padding: edge + inset
}
