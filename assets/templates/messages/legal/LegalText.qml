import QtQuick
import Scene
import Ui

// A long text below the notice that it is a demonstration.
ScrollView {
    id: sheet
    property string art

    PageColumn {
        HeroCard {
            width: parent.width
            height: Math.max(92, notice.height + 2 * Style.pad)
            radius: Style.radius
            Art { x: 12; anchors.verticalCenter: parent.verticalCenter; name: sheet.art; size: 60 }
            Paragraph { id: notice; x: 84; width: parent.width - x - 12; anchors.verticalCenter: parent.verticalCenter; textKey: "LegalDemonstrationNotice"; color: Skin.onHero; font.weight: Font.DemiBold }
        }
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
