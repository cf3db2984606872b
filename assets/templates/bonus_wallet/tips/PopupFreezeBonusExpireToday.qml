import QtQuick
import Scene
import Ui

ReminderFrame {
    component: "PopupFreezeBonusExpireToday"
    titleKey: "PopupFreezeBonusExpireTodayTitle"
    art: "bell"
    textKey: "PopFreezeBonusTipsSubTitle_1"
}
