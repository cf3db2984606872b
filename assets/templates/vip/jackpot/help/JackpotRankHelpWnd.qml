import QtQuick
import Scene
import Ui
import ".."

JackpotHelpFrame {
    id: window
    property bool failed: false

    component: "JackpotRankHelpWnd"
    titleKey: "JackpotRankHelpTitle"
    art: "trophy"

    JackpotHelpCard {
        titleKey: "JackpotRankTitle"
        Paragraph { objectName: "originTextObj"; textKey: "JackpotRankHelpContent" }
        WebPage { width: parent.width; visible: false }
        Row {
            width: parent.width
            visible: published.text !== ""
            Label { width: parent.width - published.width; textKey: "JackpotRankHelpPublished"; color: Skin.textMuted; font.pixelSize: Style.caption }
            Label { id: published; objectName: "TimeText"; font.pixelSize: Style.caption; font.weight: Font.Bold }
        }
    }
    JackpotFailure { visible: window.failed }
    JackpotHelpCard {
        objectName: "SheetObj"
        visible: false
        titleKey: "JackpotRankHelpPrizes"

        Template {
            objectName: "ItemTemplate"
            SceneObject { component: "JackpotRankHelpItem"; width: prizes.width; height: 48; JackpotPrizeLine {} }
        }
        Column { id: prizes; objectName: "ItemParent"; width: parent.width }
    }
}
