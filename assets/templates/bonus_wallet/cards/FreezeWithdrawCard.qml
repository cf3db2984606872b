import QtQuick
import Scene
import Ui

CardPlate {
    id: card
    property bool offersCoins: false

    component: "FreezeWithdrawCard"
    footHeight: offersCoins ? 56 : 0

    Button { objectName: "RecommendCoinBtn"; y: 12; width: parent.width; height: 44; visible: card.offersCoins }
}
