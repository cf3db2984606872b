/*
 * Checks that provider and kind records turn numeric JSON ids into text, so that an apiId of 12
 * reads as "12", also for the game types nested in a kind.
 */
#include "services/game/GameCatalogueModels.h"

#include <gtest/gtest.h>

TEST(GameCatalogueModelsTest, ProvidersAndKindsAreReadWithNumbersAsIds) {
  const auto provider = Json::Read<ApiInfo>(QByteArray(R"({"apiId":12,"child":true,"gameCounts":40})"));
  EXPECT_EQ(provider.ApiId, "12");
  EXPECT_TRUE(provider.Child);
  EXPECT_EQ(provider.GameCounts, 40);

  const auto kind = Json::Read<ApiType>(QByteArray(R"({"apiTypeId":3,"gameTypes":[{"gameTypeId":7}]})"));
  EXPECT_EQ(kind.ApiTypeId, "3");
  ASSERT_EQ(kind.gameTypes.size(), 1);
  EXPECT_EQ(kind.gameTypes[0].GameTypeId, "7");
}
