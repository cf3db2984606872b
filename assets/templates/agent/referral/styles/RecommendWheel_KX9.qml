import Scene
import Ui
import ".."

RecommendRoulette { metal: 1; tint: Skin.secondary; leftArt: "gem"; rightArt: "star" }
