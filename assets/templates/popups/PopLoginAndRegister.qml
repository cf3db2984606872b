import Ui

StandInPopup {}
