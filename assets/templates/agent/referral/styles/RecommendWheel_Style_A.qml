import Scene
import Ui
import ".."

RecommendRoulette { metal: 1; leftArt: "ticket"; rightArt: "gift" }
