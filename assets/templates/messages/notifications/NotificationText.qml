import QtQuick
import Scene
import Ui

// A notification's words, which scroll when they have to, above the button of its link.
Item {
    id: sheet
    property bool hasLink: false
    readonly property real footHeight: hasLink ? link.height + Style.pad : 0
    // The height that shows everything without scrolling.
    implicitHeight: words.height + footHeight

    ScrollView {
        width: parent.width
        height: parent.height - sheet.footHeight
        horizontalPadding: 4
        Article { id: words; objectName: "ContentText"; horizontalAlignment: lineCount > 4 ? Text.AlignLeft : Text.AlignHCenter; color: Skin.text; lineHeight: 1.25; font.pixelSize: Style.body + 1 }
    }
    Button { id: link; objectName: "LinkButton"; x: 1; y: parent.height - height; width: parent.width - 2; visible: sheet.hasLink; textKey: "NewsGo" }
}
