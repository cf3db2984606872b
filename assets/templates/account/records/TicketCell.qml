import QtQuick
import Scene
import Ui

// A ticket with its worth on the stub.
ListCell {
    id: ticket
    // The width that the texts leave free for a button.
    property real room: 0
    implicitHeight: 96
    card: true

    HeroCard {
        width: 108
        height: parent.height
        radius: Style.radius
        Art { anchors.horizontalCenter: parent.horizontalCenter; y: 8; name: "ticket"; size: 46 }
        RecordAmount { objectName: "TicketAmount"; x: 6; y: 54; width: parent.width - 12; height: 30; horizontalAlignment: Text.AlignHCenter; color: Skin.gold; font.pixelSize: Style.title }
    }
    Label {
        objectName: "TicketTitle"
        x: 120
        y: 10
        width: ticket.width - x - 12 - ticket.room
        height: 52
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
        font.weight: Font.DemiBold
    }
    RecordCaption { objectName: "TimeText"; x: 120; y: 62; width: ticket.width - x - 12; height: 22 }
}
