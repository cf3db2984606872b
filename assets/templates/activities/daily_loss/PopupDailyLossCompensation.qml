import QtQuick
import Scene
import Ui
import "../../kit"

PopupFrame {
    id: popup

    component: "PopupDailyLossCompensation"
    cardWidth: Math.min(width - 2 * Style.pad, 420)

    ScrollView {
        x: -Style.gap
        width: popup.bodyWidth + 2 * Style.gap
        height: Math.min(implicitHeight, popup.bodyRoom, 680)

        // The picture has its room from the start, so that no button moves when it arrives.
        Poster {
            coverName: "TitleImage"
            hero: offer.hero

            DailyLossOffer { id: offer }
        }
    }
}
