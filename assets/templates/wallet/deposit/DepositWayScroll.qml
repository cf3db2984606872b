import QtQuick
import Scene
import Ui

SceneObject {
    component: "DepositWayScroll"
    height: 94

    ScrollView {
        objectName: "LoopScroller"
        anchors.fill: parent
        horizontal: true
        horizontalPadding: Style.pad

        Row {
            y: 9
            spacing: Style.gap
            Template {
                objectName: "TagTemplate"
                SceneObject {
                    id: channel
                    component: "ChooseDepositChannelItem"
                    property bool selected: false
                    property bool hot: false
                    property bool recommended: false
                    width: Math.max(92, Math.min(150, Math.ceil(name.implicitWidth) + Style.pad))
                    height: 80

                    ChoiceTile {
                        objectName: "Button"
                        selected: channel.selected
                        RemotePicture { objectName: "IconImage"; anchors.horizontalCenter: parent.horizontalCenter; y: 13; width: 36; height: 36; radius: 10; plate: false; failIcon: "payments"; fillMode: Picture.Fit }
                        FitLabel {
                            id: name
                            objectName: "NameText"
                            x: 6
                            y: 54
                            width: parent.width - 12
                            horizontalAlignment: Text.AlignHCenter
                            color: channel.selected ? Skin.accent : Skin.text
                            font { pixelSize: Style.caption; weight: Font.DemiBold }
                        }
                        Icon { visible: channel.recommended; x: 7; y: 7; name: "thumb_up"; size: 14; color: Skin.secondary }
                        BonusBubble { objectName: "BounsText"; hot: channel.hot }
                    }
                }
            }
        }
    }
}
