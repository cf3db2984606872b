import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup

    component: "PopupDailyLossCompensation"
    cardWidth: Math.min(width - 2 * Style.pad, 420)

    ScrollView {
        x: -Style.gap
        width: popup.bodyWidth + 2 * Style.gap
        height: Math.min(implicitHeight, popup.bodyRoom, 680)

        Column {
            width: parent.width
            spacing: Style.gap

            // It has its room from the start, so that no button moves when it arrives.
            RemotePicture { objectName: "TitleImage"; width: parent.width; height: width * 0.42; visible: status !== PictureSlot.Failed; radius: Style.radiusLarge }
            DailyLossOffer {}
        }
    }
}
