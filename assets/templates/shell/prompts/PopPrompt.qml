import Ui

Prompt {
    page: WebPage { width: parent.width }
}
