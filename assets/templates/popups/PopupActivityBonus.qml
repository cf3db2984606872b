import Ui

StandInPopup { title: "PopupActivityBonus" }
