/*
 * Checks the dialog that lists a player's past awards of one offer, and the text it shows instead
 * when the list is empty.
 */
#include "activities/OfferFixture.h"
#include "services/activity/ActivityClaims.h"

using PopProfitLossRecordTest = OfferFixture;

TEST_F(PopProfitLossRecordTest, ListsEachAwardOrSaysThatThereIsNone) {
  LogIn();
  const auto records = Await(ActivityService::HistoryAwardRecordAsync("daily-loss"))->Data;
  ASSERT_FALSE(records.empty());
  Dialogs().ShowPopProfitLossRecord(records, CountClosing());
  ASSERT_TRUE(Shows("Award (₹)"));
  EXPECT_EQ(Texts("RevenueText").value(0), records.front().Amount.ToString());
  // section('.', 1) is what follows the first point, so "12.50" gives "50", while an amount
  // without a point gives "" and fails.
  for (const QString& amount : Texts("RevenueText"))
    EXPECT_EQ(amount.section('.', 1).size(), 2) << qPrintable(amount);
  SaveAtRest("loss-records");
  Tap("CloseButton");
  EXPECT_EQ(Closings, 1);

  Dialogs().ShowPopProfitLossRecord({});
  EXPECT_TRUE(Shows("No awards yet"));
  EXPECT_EQ(Screen.Find("TableTitleObj"), nullptr);
}
