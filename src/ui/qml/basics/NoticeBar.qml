import QtQuick
import Scene
import Ui

// A bar of running notices. In C++ it is a Part<NoticeController>.
SceneObject {
    id: bar
    property alias icon: sign.name
    property bool closable: true

    component Band: Label {
        objectName: "MsgText"
        property string lookExempt: "cut"
        height: parent.height
        elide: Text.ElideNone
        font.pixelSize: Style.caption
    }
    component Fade: Rectangle {
        width: Style.pad
        height: parent.height
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: Skin.surface }
            GradientStop { position: 1; color: Qt.alpha(Skin.surface, 0) }
        }
    }

    component: "NoticeController"
    implicitHeight: 44

    Card { anchors.fill: parent }
    Icon { id: sign; x: 12; anchors.verticalCenter: parent.verticalCenter; name: "campaign"; size: 22; color: Skin.accent }
    Item {
        objectName: "MaskNoticeRect"
        x: 40
        y: 1
        width: Math.max(0, bar.width - x - (closable ? close.width : Style.radius))
        height: bar.height - 2
        clip: true
        Band {}
        Band {}
        Fade {}
        Fade { anchors.right: parent.right; rotation: 180 }
    }
    IconButton {
        id: close
        objectName: "CloseBtn"
        visible: bar.closable
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        icon: "close"
        size: 18
        color: Skin.textMuted
    }
}
