import QtQuick
import Scene
import Ui

ScrollView {
    PageColumn {
        Column {
            width: parent.width
            Template {
                objectName: "ChunkTemplate"
                SceneObject {
                    component: "LegalTextChunk"
                    width: parent ? parent.width : 0
                    height: words.text === "" ? 0 : words.height
                    Paragraph { id: words; objectName: "ChunkText"; leftPadding: 2; rightPadding: 6; color: Skin.text; lineHeight: 1.25; font.pixelSize: Style.body }
                }
            }
        }
    }
}
