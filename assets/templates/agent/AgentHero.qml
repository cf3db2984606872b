import QtQuick
import Scene
import Ui

// The head of a tab: one large figure under its name. What lies in it stands below, in a column.
HeroCard {
    id: hero
    property alias titleKey: title.textKey
    property alias art: art.name
    property alias amountName: amount.objectName
    // "loading", "failed" or "ready"
    property string phase: "ready"
    default property alias content: column.data

    width: parent.width
    height: column.y + column.height + Style.pad

    data: [
        Rays { anchors.centerIn: art; size: 116; turns: false },
        Art { id: art; x: hero.width - width - Style.pad; y: 14; size: 88 },
        FitLabel {
            id: title
            x: Style.margin
            y: Style.margin
            width: art.x - x - 4
            color: Skin.onHeroMuted
        },
        FitLabel {
            id: amount
            x: title.x
            y: 42
            width: art.x - x - Style.gap
            height: 58
            visible: hero.phase === "ready"
            text: "–"
            color: Skin.gold
            font { pixelSize: Style.figure; weight: Font.Black }
        },
        Spinner { x: title.x; y: 54; size: 32; visible: hero.phase === "loading"; color: Skin.gold },
        Label { x: title.x; y: amount.y; width: amount.width; height: amount.height; visible: hero.phase === "failed"; textKey: "AgentLoadFailed"; color: Skin.onHero; wrapMode: Text.Wrap; font.weight: Font.DemiBold },
        Column { id: column; x: Style.pad; y: 108; width: hero.width - 2 * Style.pad; spacing: 10 }
    ]
}
