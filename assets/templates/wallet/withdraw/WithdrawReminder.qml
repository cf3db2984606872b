import QtQuick
import Scene
import Ui
import "../payment"

SceneObject {
    id: reminder
    component: "WithdrawReminder"
    property bool underReview: false

    visible: [title, describe, coding].some(line => line.text !== "")  // qmllint disable
    height: card.height

    PayCard {
        id: card
        color: Qt.tint(Skin.surface, Qt.alpha(Skin.warning, 0.08))
        border.color: Qt.alpha(Skin.warning, 0.5)

        Row {
            spacing: 12
            Icon { name: reminder.underReview ? "hourglass_top" : "info"; color: Skin.warning }
            Column {
                width: card.width - 2 * Style.pad - 36
                spacing: 6
                Paragraph { id: title; objectName: "RemindText"; color: Skin.text; font { pixelSize: Style.heading; weight: Font.DemiBold } }
                Paragraph { objectName: "AuditRemindDescribeText"; font.pixelSize: Style.caption + 1 }
                Paragraph { objectName: "DepositText"; color: Skin.text; font { pixelSize: Style.caption + 1; weight: Font.DemiBold } }
                Paragraph { objectName: "DiscountText"; color: Skin.text; font { pixelSize: Style.caption + 1; weight: Font.DemiBold } }
                Paragraph { id: describe; objectName: "DescribeText"; color: Skin.text; font.pixelSize: Style.caption + 1 }
                Paragraph { id: coding; objectName: "CodingBonusText"; font.pixelSize: Style.caption + 1 }
            }
        }
        Button { objectName: "AuditRemindBtn"; width: parent.width; visible: title.text !== "" && !reminder.underReview; kind: "secondary"; textKey: "WithdrawSeeTurnover" }
    }
}
