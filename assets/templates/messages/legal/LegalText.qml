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
                    LinkLabel { id: words; objectName: "ChunkText"; width: parent.width; leftPadding: 2; rightPadding: 6; article: true; color: Skin.text; lineHeight: 1.25 }
                }
            }
        }
    }
}
