import QtQuick
import Scene
import Ui

// Code binds it as Part<LanguageSelector>.
SceneObject {
    component: "LanguageSelector"
    width: row.width
    height: 44

    component Choice: SceneObject {
        objectName: "BilingualBtn"
        component: "BilingualBtn"
        property string selectImageColorKey: "accent"
        property string notSelectImageColorKey: "surfaceRaised"
        property string selectTextColorKey: "onAccent"
        property string notSelectTextColorKey: "textMuted"
        visible: false
        width: 48
        height: 44

        ButtonItem {
            objectName: "MainBtn"
            anchors.fill: parent
            scale: pressed ? 0.94 : 1
            Rectangle { objectName: "MainImage"; anchors.centerIn: parent; width: 42; height: 28; radius: 14 }
            Label {
                objectName: "MainText"
                anchors.centerIn: parent
                font.pixelSize: Style.caption
                font.weight: Font.DemiBold
            }
        }
    }

    Rectangle {
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        height: 34
        radius: 17
        color: Skin.surfaceRaised
    }
    Row {
        id: row
        Choice {}
        Choice {}
        ButtonItem {
            objectName: "LanguageBtn"
            visible: false
            width: 88
            height: 44
            opacity: pressed ? 0.7 : 1
            Row {
                anchors.centerIn: parent
                spacing: 4
                Icon { name: "language"; size: 18; color: Skin.accent }
                Label { objectName: "LanguageText"; height: 18; font.pixelSize: Style.caption; font.weight: Font.DemiBold }
                Icon { name: "expand_more"; size: 18; color: Skin.textMuted }
            }
        }
    }
}
