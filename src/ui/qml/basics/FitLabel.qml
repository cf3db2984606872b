import QtQuick
import Ui

// A line that gets smaller before it loses anything: amounts, and titles that are long in some language.
Label {
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: Style.least
}
