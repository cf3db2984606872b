import QtQuick
import Scene
import Ui

// Code binds it as Part<Calendar>. Its days are fit to tap from a width of 308.
SceneObject {
    id: calendar
    component: "Calendar"

    // A range is dragged out instead of tapped at both ends.
    property bool selectsByDrag: false
    property bool useSundayAsWeekStart: true
    property string weekColorKey: "textMuted"
    property string normalDayColorKey: "text"
    property string sundayColorKey: "accent"
    property string multipleSelectorColorKey: "onAccent"
    property bool boldDaysFont: false
    property bool boldWeekFont: false
    // Off, the names of the week take neither their colour key nor their boldness.
    property bool useSameColorsForDaysAndNames: true
    property bool isShowCurDay: true

    readonly property real cellWidth: width / 7
    readonly property int cellHeight: 44
    readonly property int markHeight: 36

    width: 322
    height: buttons.y + buttons.height

    component Stepper: Item {
        id: stepper
        property string name
        height: Style.touch
        IconButton { objectName: stepper.name + "LeftBtn"; width: 44; icon: "chevron_left"; color: Skin.textMuted }
        ButtonItem {
            objectName: stepper.name + "PickerBtn"
            x: 44
            width: parent.width - 88
            height: parent.height
            opacity: pressed ? 0.6 : 1
            FitLabel {
                objectName: stepper.name + "Text"
                anchors.fill: parent
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Style.heading
                font.weight: Font.DemiBold
            }
        }
        IconButton {
            objectName: stepper.name + "RightBtn"
            anchors.right: parent.right
            width: 44
            icon: "chevron_right"
            color: Skin.textMuted
        }
    }
    // Lies over some cells of a row.
    component Mark: Rectangle {
        property int row
        property int column
        property int columns: 1
        visible: false
        x: column * calendar.cellWidth + (calendar.cellWidth - height) / 2
        y: row * calendar.cellHeight + (calendar.cellHeight - height) / 2
        width: height + (columns - 1) * calendar.cellWidth
        height: calendar.markHeight
        radius: height / 2
    }

    SceneObject {
        id: month
        objectName: "BigMonthView"
        component: "MonthView"
        width: parent.width
        height: grid.y + grid.height

        Stepper { name: "Month"; width: parent.width - year.width }
        Stepper { id: year; name: "Year"; anchors.right: parent.right; width: 136 }
        Row {
            id: week
            y: year.height
            Repeater {
                model: 7
                FitLabel {
                    objectName: "WeekText"
                    width: calendar.cellWidth
                    height: 32
                    horizontalAlignment: Text.AlignHCenter
                    color: calendar.useSameColorsForDaysAndNames ? Skin[calendar.weekColorKey] ?? "black" : Skin.text
                    font.pixelSize: Style.caption
                    font.bold: calendar.useSameColorsForDaysAndNames && calendar.boldWeekFont
                }
            }
        }
        TouchArea {
            id: grid
            objectName: "Grid"
            y: week.y + week.height
            width: parent.width
            height: 6 * calendar.cellHeight

            Mark { objectName: "CurDaySelector"; color: Skin.surfaceRaised; border.color: Skin.accent }
            Repeater {
                model: 6
                Mark { objectName: "SelectionMarker"; color: Skin.accent }
            }
            Repeater {
                model: 42
                CalendarDateCell {
                    objectName: "DayText"
                    // The days of other months only fill the grid.
                    property string lookExempt: color.a < 1 ? "contrast" : ""
                    x: index % 7 * width
                    y: Math.floor(index / 7) * height
                    width: calendar.cellWidth
                    height: calendar.cellHeight
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignVCenter
                    font.family: Style.font
                    font.pixelSize: Style.body
                    font.bold: calendar.boldDaysFont
                }
            }
        }
    }
    Row {
        id: buttons
        y: month.height + Style.gap
        spacing: Style.gap
        Button { objectName: "CloseBtn"; width: (calendar.width - Style.gap) / 2; kind: "secondary"; textKey: "Cancel" }
        Button { objectName: "ConfirmBtn"; width: (calendar.width - Style.gap) / 2; textKey: "Confirm" }
    }
}
