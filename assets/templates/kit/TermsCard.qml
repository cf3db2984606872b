import QtQuick
import Scene
import Ui

// A titled card of conditions; fill it with Paragraphs.
Card {
    property alias titleKey: title.textKey
    property alias icon: sign.name
    default property alias content: terms.data

    width: parent.width
    height: terms.y + terms.height + Style.pad

    data: [
        Icon { id: sign; x: Style.pad; anchors.verticalCenter: title.verticalCenter; name: "fact_check"; size: 20; color: Skin.accent },
        Label { id: title; x: 44; y: Style.pad; width: parent.width - x - Style.pad; textKey: "ActivityTermsTitle"; wrapMode: Text.Wrap; font.weight: Font.DemiBold },
        Column { id: terms; x: Style.pad; y: title.y + title.height + Style.gap; width: parent.width - 2 * Style.pad; spacing: Style.gap }
    ]
}
