import QtQuick
import Ui

// The column for a page's blocks. It stands in the page's middle, and is no wider than reads well.
Column {
    x: (parent.width - width) / 2
    width: Math.min(parent.width, Style.pageWidth)
    spacing: Style.pad
}
