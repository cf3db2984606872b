import QtQuick
import Scene
import Ui

WindowFrame {
    component: "AgentActivityWnd"

    AgentActivityPage { objectName: "AgentPage" }
}
