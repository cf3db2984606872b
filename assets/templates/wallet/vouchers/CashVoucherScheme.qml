import QtQuick
import Scene
import Ui
import "../payment"

SceneObject {
    id: scheme
    component: "CashVoucherScheme"
    objectName: "Scheme"
    property var medalTexts: []
    property bool hasRules: false

    x: (parent.width - width) / 2
    width: Math.min(parent.width, Style.pageWidth)
    height: column.height

    Column {
        id: column
        width: parent.width
        spacing: 12

        HeroCard {
            width: parent.width
            height: Math.max(132, words.height + 2 * Style.pad)

            Column {
                id: words
                x: Style.pad
                anchors.verticalCenter: parent.verticalCenter
                width: ticket.x - x - Style.gap
                spacing: Style.gap
                Row {
                    spacing: Style.gap
                    RemotePicture { objectName: "VIPIcon"; visible: status !== PictureSlot.Failed; width: 40; height: 40; plate: false; fillMode: Picture.Fit }
                    FitLabel { objectName: "VIPTitleText"; width: words.width - 48; height: 40; color: Skin.gold; font { pixelSize: Style.title + 2; weight: Font.Black } minimumPixelSize: Style.caption }
                }
                Paragraph { objectName: "ApplicableChannelsTitle"; color: Skin.onHeroMuted }
            }
            Art { id: ticket; x: parent.width - width - 12; anchors.verticalCenter: parent.verticalCenter; name: "ticket"; size: 92 }
        }
        Column {
            width: parent.width
            spacing: 10
            Template {
                objectName: "DetailOptionTemplate"
                SceneObject {
                    id: option
                    component: "CashVoucherDetailOption"
                    property string worth: ""
                    width: parent ? parent.width : 0
                    height: lines.height + 2 * Style.pad

                    Card { anchors.fill: parent }
                    Column {
                        id: lines
                        x: Style.pad
                        y: Style.pad
                        width: take.x - x - 12
                        spacing: 2
                        Label { text: option.worth; color: Skin.money; font { pixelSize: Style.display - 4; weight: Font.Black } }
                        Paragraph { objectName: "ContentText" }
                    }
                    Button { id: take; objectName: "GetRewardBtn"; x: parent.width - width - 12; anchors.verticalCenter: parent.verticalCenter; width: 104; kind: "gold"; textKey: "Deposit" }
                }
            }
        }
        PayCard {
            visible: scheme.hasRules
            Label { textKey: "ActivityRulesTitle"; font.weight: Font.DemiBold }
            Repeater { model: scheme.medalTexts; Paragraph { width: column.width - 2 * Style.pad; text: modelData } }
            Article { objectName: "DescriptionText" }
            WebPage { width: parent.width; visible: false }
        }
    }
}
