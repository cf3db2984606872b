import QtQuick
import Scene
import Ui

CardPlate {
    id: card
    // "process", "finish" or "expire"
    property string status: "process"

    component: "FreezeBonusHistoryCard"
    face.faded: status === "expire"

    Binding {
        when: card.status !== "process"
        target: card.face
        property: "tagKey"
        value: card.status === "finish" ? "FreezeBonusTagCompleted" : "FreezeBonusTagExpired"
    }
    Binding { when: card.status === "finish"; target: card.face; property: "tagInk"; value: Skin.success }
}
