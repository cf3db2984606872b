import QtQuick
import Scene
import Ui

SceneObject {
    id: wins

    // How far the strip reaches beyond the column on both sides.
    property real edge: Style.pad

    component: "LobbyRecentWins"
    visible: false
    implicitHeight: list.y + list.height + 6

    SectionHeading { id: heading; width: parent.width; height: 32; art: "trophy"; textKey: "HomeRecentWins" }
    RecyclingList {
        id: list
        objectName: "WinList"
        x: -wins.edge
        y: heading.height + 4
        width: parent.width + 2 * wins.edge
        height: 68
        horizontal: true
        horizontalPadding: wins.edge
        spacing: 10
        snapping: true
        snapTweenTime: 0.25

        Template {
            objectName: "LobbyRecentWinUnit"

            ListCell {
                component: "LobbyRecentWinUnit"
                implicitWidth: 156
                autoTriggerZone: true
                card: true

                RemotePicture { objectName: "GameIconImage"; x: 6; y: 6; width: 42; height: 56; radius: Style.radiusSmall; failIcon: "casino" }
                WinnerAvatar { x: 56; y: 7; width: 16 }
                Label { objectName: "PlayerNameText"; x: 76; y: 6; width: 74; height: 18; font.pixelSize: Style.tiny; font.weight: Font.DemiBold }
                FitLabel {
                    objectName: "RewardAmount"
                    x: 56
                    y: 24
                    width: 94
                    height: 22
                    color: Skin.money
                    font.weight: Font.Bold
                    minimumPixelSize: 8
                }
                Label { objectName: "GameNameText"; x: 56; y: 46; width: 94; height: 16; color: Skin.textMuted; font.pixelSize: Style.tiny }
            }
        }
    }
}
