import Ui

StandInPopup { title: "PopActivityMultipleAward" }
