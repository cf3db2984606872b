import QtQuick
import Scene
import Ui

// A web page. In C++ it is a Part<CanvasWebViewHost>.
WebViewHost {
    id: host
    objectName: "WebViewHost"
    // Room for what it says until a page gives it its height.
    implicitHeight: 120
    onScriptDialog: request => question.ask(request)
    onOutsideAddress: address => question.ask({
        address,
        dialogAccept: () => host.OpenOutside(address),
        dialogReject: () => {}
    })
    // The picker is named by its address, so that its module is loaded only when a page asks for a file.
    onFileDialog: (request, folder) => picker.setSource(request ? "PageFilePicker.qml" : "", { request, folder })

    Loader {
        id: picker
        anchors.fill: parent
        z: 1
        onLoaded: item.answered.connect(() => picker.source = "")  // qmllint disable
    }
    Loader {
        id: question
        property var request: null
        // A page stands still until it has its answer, so none takes another's place.
        property var waiting: []
        function ask(next) {
            if (request && next)
                return waiting.push(next);
            waiting = [];
            request = next;
        }
        function goOn() {
            request = null;
            request = waiting.shift() ?? null;
        }
        // A page from text may be a few lines high.
        parent: host.textPage ? host.Window.contentItem : host
        anchors.fill: parent
        z: host.textPage ? 200000 : 1
        active: request !== null
        sourceComponent: PageQuestion {
            request: question.request
            asker: host.NameOf(request.securityOrigin ?? "")
            onAnswered: {
                question.goOn();
                host.FocusPage();
            }
        }
    }
    Spinner {
        anchors.centerIn: parent
        visible: host.pageState === WebViewHost.Loading
    }
    Column {
        id: notice
        objectName: "WebPageNotice"
        readonly property bool failed: host.pageState === WebViewHost.Failed
        readonly property bool roomy: host.height > 260
        visible: failed || host.pageState === WebViewHost.Empty
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Style.margin, 320)
        spacing: 12

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: notice.roomy
            name: notice.failed ? "cloud_off" : "web_asset_off"
            size: 56
            color: Skin.textMuted
        }
        Label {
            width: parent.width
            visible: notice.failed
            textKey: "WebPageFailedTitle"
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            font.pixelSize: Style.heading
            font.weight: Font.DemiBold
        }
        Label {
            width: parent.width
            visible: notice.roomy || !notice.failed
            textKey: notice.failed ? "WebPageFailedContent" : "WebPageEmpty"
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            color: Skin.textMuted
            bottomPadding: Style.gap
        }
        Button {
            objectName: "RetryButton"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 200
            visible: notice.failed
            textKey: "WebPageRetryBtn"
            onClicked: host.Retry()

            AutoRetry {}
        }
    }
}
