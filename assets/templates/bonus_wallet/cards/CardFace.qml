import QtQuick
import Scene
import Ui

// The name, the amount and the turnover of a card. In C++ it is a Part<CardFace>.
SceneObject {
    id: face
    // "freeze" or "withdraw" for a bonus card, "deposit" or "promotion" for an open audit.
    property string kind: "freeze"
    // True for a card that has lapsed.
    property bool faded: false
    property string tagKey: ({ freeze: "FreezeBonusTopUnitTagFrozenBonus", withdraw: "FreezeBonusCardTagWithdraw",
                               deposit: "FreezeWithdrawCardTagDeposit", promotion: "FreezeWithdrawCardTagBonus" })[kind]
    readonly property color hue: faded ? Skin.textMuted : kind === "freeze" || kind === "promotion" ? Skin.accent : Skin.secondary
    property color tagInk: hue

    component: "CardFace"
    implicitHeight: 108

    Rectangle {
        id: plate
        width: 60
        height: 60
        radius: Style.radius
        opacity: face.faded ? 0.45 : 1
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.hero }
            GradientStop { position: 1; color: Skin.heroDeep }
        }
        Art {
            anchors.centerIn: parent
            name: ({ freeze: "chest", withdraw: "wallet", deposit: "coins", promotion: "gift" })[face.kind]
            size: 50
        }
    }
    FitLabel {
        objectName: "ActivityNameText"
        x: plate.width + 12
        width: tag.x - x - Style.gap
        height: 22
        font { pixelSize: Style.caption + 1; weight: Font.DemiBold }
        minimumPixelSize: Style.tiny
    }
    Rectangle {
        id: tag
        anchors.right: parent.right
        width: tagText.width + 14
        height: 22
        radius: 11
        color: Qt.tint(Skin.surface, Qt.alpha(face.tagInk, 0.12))
        Label { id: tagText; anchors.centerIn: parent; textKey: face.tagKey; color: face.tagInk; font { pixelSize: Style.tiny; weight: Font.DemiBold } }
    }
    FitLabel {
        id: amount
        objectName: "FavorableText"
        x: plate.width + 12
        y: 24
        width: Math.min(implicitWidth, face.width - x - vip.implicitWidth - Style.gap)
        height: 36
        color: face.faded ? Skin.textMuted : Skin.money
        font { pixelSize: Style.display; weight: Font.Bold }
        minimumPixelSize: Style.caption
    }
    Label {
        id: vip
        objectName: "VIPBonusText"
        anchors { left: amount.right; leftMargin: 6; verticalCenter: amount.verticalCenter; verticalCenterOffset: 3 }
        color: Skin.warning
        font { pixelSize: Style.caption; weight: Font.DemiBold }
    }

    Label {
        y: 72
        width: figures.x - Style.gap
        height: 20
        textKey: "FreezeBonusCardTurnover"
        color: Skin.textMuted
        font.pixelSize: Style.caption
    }
    Row {
        id: figures
        y: 72
        anchors.right: parent.right
        Label { objectName: "MadeText"; height: 20; color: face.hue; font { pixelSize: Style.caption + 1; weight: Font.Bold } }
        Label { objectName: "AuditPointText"; height: 20; color: Skin.textMuted; font.pixelSize: Style.caption + 1 }
    }
    Rectangle {
        y: 98
        width: parent.width
        height: 10
        radius: 5
        color: Qt.alpha(Skin.textMuted, 0.18)

        FillItem {
            id: preview
            objectName: "AddAuditPoint"
            anchors.fill: parent
            Rectangle {
                width: Math.max(height, parent.width * preview.value)
                height: parent.height
                visible: preview.value > made.value
                radius: 5
                gradient: Gradient {
                    GradientStop { position: 0; color: Skin.gold }
                    GradientStop { position: 1; color: Skin.goldDeep }
                }
            }
        }
        FillItem {
            id: made
            objectName: "ProgressBar"
            anchors.fill: parent
            Rectangle {
                width: Math.max(height, parent.width * made.value)
                height: parent.height
                visible: made.value > 0
                radius: 5
                color: face.hue
            }
        }
    }
}
