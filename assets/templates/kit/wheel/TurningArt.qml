import QtQuick
import Scene
import Ui

// Art that is seen at an angle. Without a graphics card only a layer is turned without jagged edges.
Art {
    layer.enabled: GraphicsInfo.api === GraphicsInfo.Software
    layer.smooth: true
}
