import QtQuick
import Ui

// What a page holds, in its middle and no wider than reads well.
Column {
    x: (parent.width - width) / 2
    width: Math.min(parent.width, Style.pageWidth)
    spacing: Style.pad
}
