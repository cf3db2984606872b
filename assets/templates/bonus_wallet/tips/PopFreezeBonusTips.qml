import QtQuick
import Scene
import Ui
import "../cards"

ReminderFrame {
    component: "PopFreezeBonusTips"
    titleKey: "PopFreezeBonusTipsTitle"
    art: "chest_due"

    Template { objectName: "CardTemplate"; visible: false; FreezeBonusCard { objectName: "TipCard"; width: parent ? parent.width : 0 } }
}
