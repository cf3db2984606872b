import Ui

LoadingOverlay {}
