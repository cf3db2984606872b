import ".."

RecommendRoulette {}
