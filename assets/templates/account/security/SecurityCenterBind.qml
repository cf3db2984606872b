import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    id: form
    component: "SecurityCenterBind"
    property bool editable: true
    property bool hasAccount: false
    property bool lacksBanks: false

    width: parent ? parent.width : 0
    height: column.height

    Column {
        id: column
        width: parent.width
        spacing: Style.pad

        Column {
            visible: form.lacksBanks
            width: parent.width
            spacing: Style.gap
            Paragraph { textKey: "SecurityCenterBanksFailed"; horizontalAlignment: Text.AlignHCenter }
            RetryButton { objectName: "RetryBanksBtn"; width: parent.width }
        }
        Column {
            visible: !form.lacksBanks
            width: parent.width
            spacing: 12
            Template { objectName: "DepositInputUnitTemplate"; AccountField {} }
        }
        Button {
            objectName: "EditBtn"
            visible: form.editable && !form.lacksBanks
            width: parent.width
            height: Style.barHeight
            textKey: form.hasAccount ? "Edit" : "BindBtnText"
        }
        Row {
            visible: !form.editable && !form.lacksBanks
            spacing: Style.gap
            Icon { name: "lock"; size: 18; color: Skin.textMuted }
            Paragraph { width: column.width - 26; textKey: "SecurityCenterAccountLocked" }
        }
    }
}
