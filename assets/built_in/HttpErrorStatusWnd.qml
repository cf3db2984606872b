import QtQuick
import Scene
import Ui

SceneObject {
    id: page
    component: "HttpErrorStatusWnd"
    property int status: 0
    // Shown until the site's own picture of the status has arrived.
    readonly property string symbol: [503, 603].includes(status) ? "construction"  // qmllint disable
                                     : [403, 602].includes(status) ? "public_off"
                                     : [401, 406, 604, 605, 606, 607, 608, 609].includes(status) ? "lock" : "cloud_off"
    // The prompt that lies over this page, if there is one. It has a button to try again, so the page hides its own.
    readonly property var prompt: promptRect.children.length > 0 ? promptRect.children[0] : null
    readonly property real buttonsTop: prompt ? contact.y : tryAgain.y
    anchors.fill: parent
    shield: true

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.surfaceRaised }
            GradientStop { position: 0.6; color: Skin.background }
        }
    }
    Column {
        id: message
        readonly property real highest: Style.barHeight + Style.gap
        readonly property real textsHeight: title.height + explanation.height + 2 * spacing
                                            + (endCard.visible ? endCard.height + spacing : 0)
        anchors.horizontalCenter: parent.horizontalCenter
        y: Math.max(highest, (page.buttonsTop - height) / 2 + Style.pad)
        width: Math.min(parent.width - 3 * Style.margin, 420)
        spacing: Style.pad

        Item {
            width: parent.width
            height: Math.min(page.height < 700 ? 180 : 220,
                             page.buttonsTop - Style.pad - message.highest - message.textsHeight)
            visible: height >= Style.touch

            Item {
                id: emblem
                anchors.fill: parent
                visible: !picture.hasPicture
                Repeater {
                    model: [{ share: 1, ink: 0.04 }, { share: 0.78, ink: 0.06 }, { share: 0.56, ink: 0.1 }]
                    Rectangle {
                        anchors.centerIn: parent
                        width: emblem.height * modelData.share
                        height: width
                        radius: width / 2
                        color: Qt.alpha(Skin.accent, modelData.ink)
                        border.color: Qt.alpha(Skin.accent, modelData.ink * 1.5)
                    }
                }
                Icon { anchors.centerIn: parent; name: page.symbol; size: parent.height * 0.28; color: Skin.accent }
            }
            Picture { id: picture; objectName: "StatusIcon"; anchors.fill: parent; fillMode: Picture.Fit }
        }
        Label {
            id: title
            objectName: "ErrorStatusTitle"
            width: parent.width
            topPadding: Style.gap
            wrapMode: Text.Wrap
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Style.display - 4
            font.weight: Font.Bold
        }
        Label {
            id: explanation
            objectName: "ErrorStatusText"
            width: parent.width
            wrapMode: Text.Wrap
            horizontalAlignment: Text.AlignHCenter
            lineHeight: 1.15
            color: Skin.textMuted
        }
        Card {
            id: endCard
            visible: endTime.text !== ""
            anchors.horizontalCenter: parent.horizontalCenter
            width: endTime.x + endTime.contentWidth + Style.pad
            height: 44

            Icon { x: Style.pad - 2; anchors.verticalCenter: parent.verticalCenter; name: "schedule"; size: 20; color: Skin.accent }
            FitLabel {
                id: endTime
                objectName: "MaintenanceEndTimeText"
                x: 42
                width: parent.parent.width - x - Style.pad
                anchors.verticalCenter: parent.verticalCenter
                font.weight: Font.DemiBold
            }
        }
    }
    Button {
        id: tryAgain
        objectName: "TryAgainBtn"
        visible: !page.prompt
        anchors.horizontalCenter: parent.horizontalCenter
        y: contact.y - Style.gap - height
        width: contact.width
        icon: "refresh"
    }
    Button {
        id: contact
        objectName: "ContactUsBtn"
        anchors.horizontalCenter: parent.horizontalCenter
        y: (page.prompt ? page.prompt.cardTop - Style.pad : parent.height - 2 * Style.margin) - height
        width: page.prompt ? page.prompt.cardWidth : Math.min(parent.width - 3 * Style.margin, 360)
        kind: "secondary"
        icon: "headset_mic"
    }
    Item { id: promptRect; objectName: "PromptRect"; anchors.fill: parent }
    ButtonItem {
        id: languageButton
        objectName: "LanguageBtn"
        x: parent.width - width - Style.pad
        y: Style.gap
        width: languageRow.width + 24
        height: Style.touch

        Card { anchors.fill: parent; anchors.topMargin: 6; anchors.bottomMargin: 6; radius: height / 2 }
        Row {
            id: languageRow
            anchors.centerIn: parent
            spacing: 6
            Icon { name: "language"; size: 18; height: Style.touch; color: Skin.textMuted }
            Label { objectName: "LanguageText"; height: Style.touch; font.pixelSize: Style.caption }
            Icon { name: menuMask.visible ? "expand_less" : "expand_more"; size: 18; height: Style.touch; color: Skin.textMuted }
        }
    }
    ButtonItem {
        id: menuMask
        objectName: "LanguageMenuMaskBtn"
        anchors.fill: parent
        visible: false

        Card {
            x: parent.width - width - Style.pad
            y: languageButton.y + languageButton.height
            width: 220
            height: entries.height + 12

            Column { id: entries; objectName: "ContentRect"; x: 6; y: 6; width: parent.width - 12 }
        }
    }
    Template { objectName: "LanguageUnitTemplates"; LanguageEntry {} }
}
