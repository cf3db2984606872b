import QtQuick
import Scene
import Ui

SceneObject {
    id: page
    component: "CommissionTeamPage"
    // The levels of the team, each a {name, count}. The first is the whole team.
    property var levels: []

    implicitHeight: blocks.height

    Column {
        id: blocks
        width: parent.width
        spacing: Style.gap

        Label { width: parent.width; height: 28; textKey: "CommissionTagTeam"; font { pixelSize: Style.heading; weight: Font.DemiBold } }
        Card {
            width: parent.width
            height: 68
            visible: page.levels.length > 0

            ScrollView {
                id: strip
                objectName: "TeamMemberLevel"
                anchors { fill: parent; leftMargin: page.levels.length > 4 ? 36 : 0; rightMargin: anchors.leftMargin }
                horizontal: true

                Row {
                    Repeater {
                        model: page.levels
                        Item {
                            objectName: "TeamMemberUnit"
                            width: Math.max(Math.floor(strip.width / page.levels.length), 76)
                            height: strip.height

                            Rectangle { y: 16; width: 1; height: 36; visible: index > 0; color: Skin.line }
                            FitLabel {
                                objectName: "CountText"
                                x: 4
                                y: 10
                                width: parent.width - 8
                                height: 28
                                text: modelData.count
                                color: index === 0 ? Skin.accent : Skin.text
                                horizontalAlignment: Text.AlignHCenter
                                font { pixelSize: Style.title; weight: Font.Bold }
                            }
                            Label { x: 4; y: 38; width: parent.width - 8; height: 20; text: modelData.name; color: Skin.textMuted; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Style.caption - 1 }
                        }
                    }
                }
            }
            IconButton { objectName: "TeamLeftBtn"; x: -4; y: 10; width: 44; visible: strip.offset.x > 1 && strip.range.x > 0; icon: "chevron_left"; color: Skin.accent }
            IconButton { objectName: "TeamRightBtn"; x: parent.width - 40; y: 10; width: 44; visible: strip.offset.x < strip.range.x - 1; icon: "chevron_right"; color: Skin.accent }
        }
        Row {
            spacing: Style.gap
            // Without any members there is nobody to search for.
            visible: page.levels.length === 0 || page.levels[0].count !== "0"

            DropDownButton { id: level; objectName: "MemberRankFilterBtn"; width: Math.round(page.width * 0.34) }
            TextField {
                id: name
                objectName: "MemberNameInputField"
                width: page.width - level.width - Style.gap
                height: Style.touch
                icon: "search"
                placeholderKey: "CommissionMemberName"
                IconButton { objectName: "CloseInputBtn"; width: 44; visible: name.text !== ""; icon: "cancel"; size: 18; color: Skin.textMuted }
            }
        }
    }
}
