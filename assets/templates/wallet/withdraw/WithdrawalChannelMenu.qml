import QtQuick
import Scene
import Ui
import "../deposit"

SceneObject {
    id: menu
    component: "WithdrawalChannelMenu"
    height: 86

    RecyclingList {
        objectName: "LoopScroller"
        anchors.fill: parent
        horizontal: true
        spacing: Style.gap
        horizontalPadding: Style.pad

        Template {
            objectName: "Option"
            SceneObject {
                id: option
                component: "WithdrawOption"
                property string name: ""
                property string bonus: ""
                property bool selected: false
                implicitWidth: 96

                ChoiceTile {
                    objectName: "TriggerZone"
                    anchors.topMargin: 8
                    selected: option.selected

                    RemotePicture { objectName: "PayIcon"; anchors.horizontalCenter: parent.horizontalCenter; y: 12; width: 36; height: 36; radius: 10; plate: false; failIcon: "payments"; fillMode: Picture.Fit }
                    FitLabel {
                        x: 8
                        y: 53
                        width: parent.width - 16
                        text: option.name
                        horizontalAlignment: Text.AlignHCenter
                        color: option.selected ? Skin.accent : Skin.text
                        font { pixelSize: Style.caption; weight: Font.DemiBold }
                    }
                    BonusBubble { text: option.bonus }
                }
            }
        }
    }
}
