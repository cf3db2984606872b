import QtQuick
import Scene
import Ui

SceneObject {
    id: field
    component: "DepositInputUnit"
    property bool isRequired: false
    property bool isChoice: false
    property bool hasChosen: false
    property string areaCode: ""

    width: parent ? parent.width : 0
    height: column.height

    Column {
        id: column
        width: parent.width
        spacing: 6

        Row {
            spacing: 4
            Label { objectName: "FieldName"; width: Math.min(implicitWidth, field.width - 16); font { pixelSize: Style.caption; weight: Font.DemiBold } }
            Label { visible: field.isRequired; text: "*"; color: Skin.danger; font.pixelSize: Style.caption }
        }
        InputField {
            objectName: "Input"
            width: parent.width
            visible: !field.isChoice
            leading: Label { visible: text !== ""; height: parent.height; text: field.areaCode; font.weight: Font.DemiBold }
        }
        DropDownButton {
            objectName: "DropDownBtn"
            width: parent.width
            height: Style.barHeight
            visible: field.isChoice
            inset: picture.hasPicture ? 54 : Style.pad
            color: field.hasChosen ? Skin.text : Skin.textMuted
            frameColor: tips.text === "" ? Skin.line : Skin.danger
            RemotePicture {
                id: picture
                objectName: "IconImage"
                x: 12
                anchors.verticalCenter: parent.verticalCenter
                width: 32
                height: 32
                plate: false
                failIcon: ""
                fillMode: Picture.Fit
            }
        }
        Paragraph { id: tips; objectName: "TipsText"; color: Skin.danger }
    }
}
