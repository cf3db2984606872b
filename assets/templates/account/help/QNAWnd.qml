import QtQuick
import Scene
import Ui
import ".."

WindowFrame {
    id: window
    component: "QNAWnd"
    titleKey: "QNAWndTitle"
    property string status: "loading"

    Spinner { anchors.centerIn: parent; visible: window.status === "loading" }
    EmptyState {
        objectName: "NoDataItem"
        readonly property bool failed: window.status === "failed"
        anchors.fill: parent
        visible: failed || window.status === "empty"
        art: failed ? "failed" : "empty"
        textKey: failed ? "ListLoadFailed" : "ListNoData"
        RetryButton { objectName: "RetryButton"; anchors.horizontalCenter: parent.horizontalCenter; visible: window.status === "failed" }
    }
    ScrollView {
        anchors.fill: parent
        visible: window.status === "shown"
        padding: Style.pad

        PageColumn {
            objectName: "ItemsParent"
            spacing: 10

            AccountBanner { art: "friends"; headingKey: "QNAWndHeading"; hintKey: "QNAWndHint" }
        }
    }
    Template {
        objectName: "QNAItemTemplate"
        SceneObject {
            id: item
            component: "QNAItem"
            property bool open: false
            property real shown: open ? 1 : 0
            Behavior on shown { NumberAnimation { duration: Style.smooth; easing.type: Easing.OutCubic } }
            width: parent ? parent.width : 0
            height: question.height + fold.height

            Card { anchors.fill: parent; border.color: item.open ? Skin.accent : Skin.line }
            ButtonItem {
                id: question
                objectName: "MainButton"
                width: parent.width
                height: Math.max(Style.barHeight, title.height + 24)
                opacity: pressed ? 0.7 : 1
                Label { id: title; objectName: "QuestionText"; x: Style.pad; anchors.verticalCenter: parent.verticalCenter; width: arrow.x - x - Style.gap; wrapMode: Text.Wrap; font.weight: Font.DemiBold }
                Icon { id: arrow; x: parent.width - width - 12; anchors.verticalCenter: parent.verticalCenter; name: "expand_more"; color: item.open ? Skin.accent : Skin.textMuted; rotation: 180 * item.shown }
            }
            Item {
                id: fold
                x: Style.pad
                y: question.height
                width: parent.width - 2 * Style.pad
                height: Math.round(item.shown * (answer.height + Style.pad))
                visible: item.shown > 0
                clip: true
                Article { id: answer; objectName: "AnswerText"; font.pixelSize: Style.caption + 1 }
            }
        }
    }
}
