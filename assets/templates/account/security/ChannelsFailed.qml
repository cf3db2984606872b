import QtQuick
import Scene
import Ui

// The card that stands in place of the withdrawal channels when they couldn't be loaded.
Card {
    property alias buttonName: retry.objectName
    width: parent.width
    height: retry.y + retry.height + Style.gap

    Paragraph { id: notice; x: Style.pad; y: Style.pad; width: parent.width - 2 * Style.pad; horizontalAlignment: Text.AlignHCenter; textKey: "SecurityCenterAccountsFailed" }
    RetryButton { id: retry; y: notice.y + notice.height; width: parent.width; kind: "quiet" }
}
