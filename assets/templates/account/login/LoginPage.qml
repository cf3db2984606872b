import QtQuick
import Scene
import Ui

// A page of the login popup: a card with a rich head, a form that scrolls when it must, and the submit button,
// which always stays in sight.
SceneObject {
    id: page
    property alias art: art.name
    property alias titleKey: title.textKey
    property alias subtitleKey: subtitle.textKey
    property alias submitKey: submit.textKey
    // Further items, in this order: in the head's corner, under its title, above and under the submit button,
    // and over the whole page.
    property alias corner: cornerItem.data
    property alias highlight: words.data
    property alias consents: consentsItem.data
    property alias footer: foot.data
    property alias overlay: overlayItem.data
    default property alias content: form.data
    readonly property alias formWidth: form.width
    readonly property real formTop: panel.y + scroll.y + scroll.verticalPadding - scroll.offset.y
    // How far the keyboard has pushed the card up.
    property real lift: 0

    readonly property bool low: safe.height < 720

    anchors.fill: parent
    visible: false

    SafeArea { id: safe }
    Card {
        id: panel
        objectName: "Panel"
        readonly property real room: safe.height - 2 * (page.low ? Style.gap : Style.margin)

        x: (page.width - width) / 2
        y: Math.round(safe.y + (safe.height - height) / 2 - page.lift)
        width: Math.min(page.width - 2 * Style.pad, 420)
        height: foot.y + foot.height + (foot.height > submit.y + submit.height ? 4 : Style.pad)
        radius: Style.radiusLarge
        scale: page.visible && page.parent.opacity > 0 ? 1 : 0.94
        Behavior on scale { NumberAnimation { duration: Style.smooth; easing.type: Easing.OutBack } }

        SceneObject { anchors.fill: parent; shield: true }
        Rectangle {
            id: head
            x: 6
            y: 6
            width: parent.width - 12
            height: Math.max(page.low ? 92 : 116, words.y + words.height + Style.pad - 2)
            radius: Style.radiusLarge - 5
            gradient: Gradient {
                GradientStop { position: 0; color: Skin.hero }
                GradientStop { position: 1; color: Skin.heroDeep }
            }

            Rays { anchors.centerIn: art; size: head.height - Style.gap }
            Art {
                id: art
                anchors.right: parent.right
                anchors.rightMargin: 36
                anchors.verticalCenter: parent.verticalCenter
                anchors.verticalCenterOffset: 4
                size: page.low ? 68 : 84
            }
            Item { id: cornerItem; x: 10; y: 4; width: childrenRect.width; height: width > 0 ? 44 : 0 }
            Column {
                id: words
                x: Style.pad - 2
                y: cornerItem.height > 0 ? cornerItem.height + 4 : page.low ? Style.pad : Style.margin
                width: art.x - x - 4
                spacing: 2
                FitLabel {
                    id: title
                    objectName: "TitleText"
                    width: parent.width
                    color: Skin.onHero
                    font.pixelSize: page.low ? Style.title : Style.title + 4
                    font.weight: Font.Bold
                    minimumPixelSize: Style.body
                }
                Label {
                    id: subtitle
                    width: parent.width
                    visible: textKey !== ""
                    color: Skin.onHeroMuted
                    font.pixelSize: Style.caption
                    wrapMode: Text.Wrap
                }
            }
            IconButton { objectName: "CloseButton"; anchors.right: parent.right; icon: "close"; color: Skin.onHeroMuted }
        }
        ScrollView {
            id: scroll
            objectName: "Form"
            y: head.y + head.height + 2
            width: parent.width
            height: Math.min(implicitHeight, panel.room - y - foot.height - Style.pad)
            horizontalPadding: Style.pad
            verticalPadding: 12
            interactive: range.y > 0
            Column { id: form; width: parent.width; spacing: 10 }
        }
        // The line tells that the form scrolls, and the arrow that more of it lies below.
        Rectangle {
            y: foot.y - 7
            width: parent.width
            height: 1
            color: Skin.line
            visible: scroll.range.y > 0
            // As high as the gap above the button, so that it covers no text.
            Icon {
                objectName: "MoreBelow"
                anchors.horizontalCenter: parent.horizontalCenter
                y: 1
                height: 6
                visible: scroll.offset.y < scroll.range.y - 1
                name: "expand_more"
                size: 18
                color: Skin.accent
            }
        }
        Column {
            id: foot
            x: Style.pad
            y: scroll.y + scroll.height + (scroll.implicitHeight > scroll.height ? 7 : 0)
            width: parent.width - 2 * Style.pad
            Column { id: consentsItem; width: parent.width }
            Button { id: submit; objectName: "SubmitButton"; width: parent.width; height: 52 }
        }
    }
    Item { id: overlayItem; anchors.fill: parent }
}
