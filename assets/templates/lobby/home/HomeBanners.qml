import QtQuick
import Scene
import Ui

// The site's offers, which slide out to the edges of the page.
Carousel {
    objectName: "Banners"
    component: "AdCarouselBanner"
    x: -Style.pad
    width: parent.width + 2 * Style.pad
    height: count > 1 ? implicitHeight - 6 : implicitHeight
    padding: Style.pad
}
