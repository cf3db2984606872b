import Scene
import Ui
import ".."

RecommendRoulette { metal: 2; tint: Skin.secondary; leftArt: "crown"; rightArt: "gem" }
