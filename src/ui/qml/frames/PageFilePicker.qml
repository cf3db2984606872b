import QtQuick
import Qt.labs.folderlistmodel
import Scene
import Ui

// A web page asks for a file, such as the receipt of a payment. It gets the one that the player taps, or none.
SceneObject {
    id: picker
    property var request
    property alias folder: files.folder
    readonly property bool waitsForPause: true
    signal answered

    function answer(path) {
        if (path)
            request.dialogAccept([path]);
        else
            request.dialogReject();
        answered();
    }

    objectName: "PageFilePicker"
    shield: true

    FolderListModel { id: files; showDirsFirst: true; sortCaseSensitive: false; showOnlyReadable: true }
    Rectangle { anchors.fill: parent; color: Skin.overlay }
    Card {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Style.pad, 420)
        height: Math.min(parent.height - 2 * Style.pad, 520)
        radius: Style.radiusLarge

        IconButton {
            objectName: "FolderUpButton"
            x: 4; y: 6
            icon: "arrow_upward"
            interactable: files.parentFolder.toString() !== ""  // qmllint disable
            onClicked: files.folder = files.parentFolder
        }
        Label {
            x: 52; y: 6
            width: parent.width - 104
            height: Style.touch
            textKey: "WebPageChooseFile"
            horizontalAlignment: Text.AlignHCenter
            font { pixelSize: Style.heading; weight: Font.DemiBold }
        }
        IconButton { objectName: "PageCancelButton"; x: parent.width - 48; y: 6; icon: "close"; onClicked: picker.answer("") }
        EmptyState { anchors.fill: list; visible: files.count === 0 && files.status === FolderListModel.Ready }
        ScrollView {
            id: list
            anchors { fill: parent; topMargin: Style.barHeight; bottomMargin: Style.pad }

            Column {
                width: parent.width
                Repeater {
                    model: files
                    ButtonItem {
                        id: row
                        required property string fileName
                        required property string filePath
                        required property url fileUrl
                        required property bool fileIsDir
                        objectName: "File " + fileName
                        width: list.width
                        height: 48
                        opacity: pressed ? 0.6 : 1
                        onClicked: fileIsDir ? files.folder = fileUrl : picker.answer(filePath)

                        Icon { x: Style.pad; y: 12; name: row.fileIsDir ? "folder" : "insert_drive_file"; color: row.fileIsDir ? Skin.money : Skin.textMuted }
                        Label { x: 52; width: parent.width - x - Style.pad; height: parent.height; text: row.fileName }
                    }
                }
            }
        }
    }
}
