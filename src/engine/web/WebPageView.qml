import QtQuick
import QtWebEngine

// The engine's view, which has no C++ face. Everything it hears goes to its WebViewItem.
WebEngineView {
    id: view
    required property var owner
    // The line by which our script tells that a document has begun. It holds a number that no page knows, so
    // that no page can say it.
    readonly property string begunLine: `[document begun ${Math.random()}]`
    readonly property string readyLine: "[document ready]"
    // The address to which the page's own headers were sent, until its answer has come.
    property url headersWentTo
    // False once the page has gone to another server, which could lead back here to fetch the headers.
    property bool sendsHeaders: true
    property url firstAddress
    // The address that is loaded anew without the headers, as soon as the engine has given up the redirect.
    property url movedTo

    function run(script, number) {
        runJavaScript(script, result => owner.OnScriptResult(number, result));
    }
    // Adds a script that runs in the page's own world, before the page's scripts.
    function addScript(sourceUrl) {
        const script = WebEngine.script();
        script.sourceUrl = sourceUrl;
        script.injectionPoint = WebEngineScript.DocumentCreation;
        script.worldId = WebEngineScript.MainWorld;
        script.runsOnSubFrames = true;
        userScripts.insert(script);  // qmllint disable
    }
    function refuse(request) {
        request.accepted = true;
        request.dialogReject();
    }

    anchors.fill: parent
    // A page that sets no colours expects white behind its black text; a page from text has the skin's.
    backgroundColor: url.toString().startsWith("http") ? "white" : "transparent"  // qmllint disable
    settings.errorPageEnabled: false
    settings.showScrollBars: false
    settings.fullScreenSupportEnabled: false
    settings.localContentCanAccessFileUrls: false
    settings.localContentCanAccessRemoteUrls: true
    // Unknown schemes are allowed so that the owner is asked about them. It never lets the engine open one.
    settings.unknownUrlSchemePolicy: WebEngineSettings.AllowAllUnknownUrlSchemes
    Component.onCompleted: {
        if (!owner.AllowsAutoplay())
            settings.playbackRequiresUserGesture = true;
        userScripts.collection = [  // qmllint disable
            { line: begunLine, injectionPoint: WebEngineScript.DocumentCreation },
            { line: readyLine, injectionPoint: WebEngineScript.DocumentReady }
        ].map(({ line, injectionPoint }) => ({
            sourceCode: `console.debug("${line}")`, injectionPoint, worldId: WebEngineScript.ApplicationWorld
        }));
    }

    onLoadingChanged: load => {
        if (load.status === WebEngineView.LoadStartedStatus)
            return;
        if (movedTo.toString() !== "") {
            url = movedTo;
            movedTo = "";
            return;
        }
        // A server that refuses may say why on a page of its own.
        if (load.errorCode >= 400 && load.errorCode < 500)
            return runJavaScript("document.body.childNodes.length", pieces => owner.OnLoadEnded(pieces > 0));
        // Right after a refused navigation the engine may call a good load failed, but names no error.
        owner.OnLoadEnded(load.status !== WebEngineView.LoadFailedStatus || load.errorCode === 0);
    }
    onRenderProcessTerminated: owner.OnLoadEnded(false)
    onJavaScriptConsoleMessage: (level, line) => {
        if (line === begunLine) {
            headersWentTo = "";
            // The page that asked for a file is gone.
            owner.fileDialog(null, "");
        } else if (line === readyLine)
            owner.OnDocumentReady();
        else
            owner.OnConsoleLine(line);
    }
    onNavigationRequested: request => {
        request.reject();
        // The engine would take the headers along wherever a redirect leads.
        const isRedirect = request.navigationType === WebEngineNavigationRequest.RedirectNavigation;
        if (request.isMainFrame && headersWentTo.toString() !== "") {
            const goAlong = isRedirect && owner.IsSameServer(headersWentTo, request.url);
            headersWentTo = goAlong ? request.url : "";
            if (isRedirect && !goAlong) {
                sendsHeaders = false;
                movedTo = request.url;
                return;
            }
        }
        if (!owner.MayNavigate(request.url, request.isMainFrame,
                               request.navigationType === WebEngineNavigationRequest.LinkClickedNavigation))
            return;
        request.accept();
        if (!request.isMainFrame)
            return;
        if (firstAddress.toString() === "")
            firstAddress = request.url;
        else if (!owner.IsSameServer(firstAddress, request.url))
            sendsHeaders = false;
    }
    onNewWindowRequested: request => {
        if (request.userInitiated)
            owner.OnNewWindow(request.requestedUrl);
    }

    // The engine's own menus and dialogs belong to a desktop browser.
    onContextMenuRequested: request => request.accepted = true
    onTooltipRequested: request => request.accepted = true
    onTouchSelectionMenuRequested: request => request.accepted = true
    onJavaScriptDialogRequested: request => {
        request.accepted = true;
        if (owner.OnScriptDialog(request))
            return;
        // A page may not ask whether the player really wants to leave it.
        if (request.type === JavaScriptDialogRequest.DialogTypeBeforeUnload)
            request.dialogAccept();
        else
            request.dialogReject();
    }
    // Every request is answered. The page would wait for ever otherwise.
    onFeaturePermissionRequested: (origin, feature) => grantFeaturePermission(origin, feature, false)
    onAuthenticationDialogRequested: request => refuse(request)
    onColorDialogRequested: request => refuse(request)
    onFileDialogRequested: request => {
        request.accepted = true;
        if (request.mode > FileDialogRequest.FileModeOpenMultiple || !owner.OnFileDialog(request))
            request.dialogReject();
    }
}
