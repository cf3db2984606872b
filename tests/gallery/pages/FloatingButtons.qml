import QtQuick
import Scene
import Ui

WindowFrame {
    component: "FloatingButtonsPage"
    title: "Floating buttons"

    FloatingGroup { objectName: "Hanging"; y: 20 }
    FloatingGroup { objectName: "Rising"; x: 102; y: 350; rises: true }
    FloatingGroup { objectName: "Collapsed"; x: 204; y: 20 }
    FloatingGroup { objectName: "Single"; x: 306; y: 20 }
    FloatingButton { x: -34; y: 500; icon: "headset_mic" }
    FloatingButton { x: 322; y: 500; icon: "headset_mic" }
    HoldButton { x: Style.margin; y: 620; width: 350; textKey: "Confirm" }
    HoldButton { x: Style.margin; y: 684; width: 350; textKey: "Confirm"; interactable: false }
}
