import Scene
import Ui
import ".."

RecommendRoulette { tint: Skin.success; leftArt: "chest_open"; rightArt: "coins" }
