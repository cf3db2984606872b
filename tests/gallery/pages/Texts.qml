import QtQuick
import Scene
import Ui

WindowFrame {
    component: "TextsPage"
    title: "Texts"

    component Caption: Label { color: Skin.textMuted; font.pixelSize: Style.caption }
    component Tag: CountdownTag { property int seconds; objectName: "Countdown" }

    Column {
        x: Style.margin
        y: Style.pad
        width: parent.width - 2 * Style.margin
        spacing: 12

        Caption { text: "Notices: running, none yet" }
        NoticeBar { objectName: "Notices"; width: parent.width }
        NoticeBar { width: parent.width }
        Caption { text: "Count-downs" }
        CountdownLabel { property int seconds: 18429; objectName: "Countdown"; font.pixelSize: Style.display }
        Row {
            spacing: Style.gap
            Tag { seconds: 108000 }
            Tag { seconds: 42 }
            Tag { seconds: 0 }
        }
        Caption { text: "Links" }
        LinkLabel { objectName: "Links"; width: parent.width }
        Caption { text: "From HTML" }
        // The site's HTML brings its own colours.
        LinkLabel { objectName: "Html"; property string lookExempt: "contrast"; width: parent.width }
        Caption { text: "By key" }
        Label { textKey: "DoNotShowAgainToday"; colorKey: "success" }
    }
}
