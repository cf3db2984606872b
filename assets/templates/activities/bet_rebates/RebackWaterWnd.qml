import QtQuick
import Scene
import Ui

WindowFrame {
    component: "RebackWaterWnd"

    RebackWaterPage { objectName: "MainPage" }
}
