import Ui

StandInPopup { title: "PopLoginAndRegister" }
