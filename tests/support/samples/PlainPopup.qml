import Ui

PopupFrame {
    component: "PlainWnd"
    closable: false

    Button { objectName: "BackButton"; width: parent.width; kind: "secondary"; textKey: "Cancel" }
}
