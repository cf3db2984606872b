import Scene
import Ui
import ".."

RecommendRoulette { tint: Skin.danger; leftArt: "envelope"; rightArt: "coins" }
