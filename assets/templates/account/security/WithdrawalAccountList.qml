import QtQuick
import Scene
import Ui

SceneObject {
    id: list
    component: "WithdrawalAccountList"
    property bool isFiatMoney: true
    property bool hasBothKinds: false
    // Whether a row opens its form in place.
    property bool unfolds: false

    width: parent.width
    height: rows.height

    Column {
        id: rows
        width: parent.width
        spacing: Style.gap

        Rectangle {
            objectName: "TypeSelectObj"
            visible: list.hasBothKinds
            width: parent.width
            height: Style.touch
            radius: Style.radius
            color: Skin.surfaceRaised
            Rectangle {
                x: list.isFiatMoney ? 4 : parent.width / 2
                y: 4
                width: parent.width / 2 - 4
                height: parent.height - 8
                radius: Style.radius - 4
                color: Skin.accentSoft
                border.color: Skin.accent
            }
            ChannelKindTab { objectName: "LegalBtn"; textKey: "SecurityCenterLegal"; selected: list.isFiatMoney }
            ChannelKindTab { objectName: "DigitalBtn"; x: width; textKey: "SecurityCenterDigital"; selected: !list.isFiatMoney }
        }
        Template { objectName: "AccountUnitTemplate"; SecurityCenterAccountUnit { unfolds: list.unfolds } }
    }
}
