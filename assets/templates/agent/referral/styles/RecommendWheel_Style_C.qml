import Scene
import Ui
import ".."

RecommendRoulette { tint: Skin.secondary; leftArt: "wallet"; rightArt: "crown" }
