import Scene
import Ui
import ".."

RecommendRoulette { metal: 2; tint: Skin.danger; leftArt: "trophy"; rightArt: "star" }
