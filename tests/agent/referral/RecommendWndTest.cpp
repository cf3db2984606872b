/*
 * Tests the window of the referral activity: the figures it shows, the ways to pass on the
 * player's link, and the pages of records. Expected figures and the link come from the program's
 * own data. Links that leave the program are caught by a replaced launcher, and copied ones are
 * read from the clipboard. The records test makes one page fail and then loads on to the end.
 */
#include <QClipboard>
#include <QGuiApplication>
#include <QScopeGuard>
#include <QUrlQuery>

#include "core/api/ApiPaths.h"
#include "data/activity/ActivityData.h"
#include "engine/OutsideAddress.h"
#include "kit/referral/ReferralLink.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/referral/Referrals.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/lists/PagedList.h"
#include "ui/text/Money.h"

namespace {

struct ReferralActivity : PlayFixture {
  void Open() {
    Lobby().OpenRecommendWndByActivity("recommend");
    ASSERT_TRUE(Reaches("RecommendWnd"));
  }
};

TEST_F(ReferralActivity, ShowsTheServersFiguresAndEveryWayCarriesTheSameLink) {
  LogIn();
  Open();
  const auto terms =
      Await(ActivityData::Instance().GetActivityDetailsAsync("recommend"))->RecommendDetailData;
  EXPECT_TRUE(Shows(Money::Text(terms->ReceivedBonus)));
  EXPECT_TRUE(Shows("Your friend deposits " + Money::Text(terms->RechargeData->RechargeNum)));
  EXPECT_TRUE(Shows('+' + Money::Text(terms->BetData->Wallet)));
  Save("agent/referral");

  const QString link = ReferralLink::OfPlayer();
  // Stops an empty link here: a button that sent nothing would also read as empty and so seem to
  // match.
  ASSERT_TRUE(link.contains("?c="));
  QUrl opened;
  // Stores the address and reports success only if it is valid.
  OutsideAddress::SetLauncher([&](const QUrl& url) { return (opened = url).isValid(); });
  // Takes the launcher away again before the variable it writes to is gone.
  const auto restore = qScopeGuard([] { OutsideAddress::SetLauncher({}); });
  ScrollTo("CopyLinkBtn");
  for (const auto& [button, key] :
       {std::pair("RecommendBtn", "text"), {"FacebookBtn", "u"}, {"WhatsappBtn", "text"}}) {
    Tap(button);
    EXPECT_EQ(QUrlQuery(opened).queryItemValue(key, QUrl::FullyDecoded), link) << button;
  }
  for (const char* button : {"CopyLinkBtn", "MessageBtn"}) {
    // Emptied before each tap, so the second button cannot pass on what the first one copied.
    QGuiApplication::clipboard()->clear();
    Tap(button);
    EXPECT_EQ(QGuiApplication::clipboard()->text(), link) << button;
  }
}

TEST_F(ReferralActivity, AVisitorHasNothingToCopy) {
  Open();
  // A known text, so that it shows whether the tap changed the clipboard.
  QGuiApplication::clipboard()->setText("mine");
  ScrollTo("CopyLinkBtn");
  Tap("CopyLinkBtn");
  EXPECT_EQ(QGuiApplication::clipboard()->text(), "mine");
}

TEST_F(ReferralActivity, TheRecordsComePageByPageAndAFailedPageIsAskedAgain) {
  LogIn();
  const int total = Await(ActivityService::RecommendRecordAsync(1, 20))->Data->Paging->TotalCount;
  // With 20 records or fewer there would be no second page to fail.
  ASSERT_GT(total, 20);
  Open();
  Tap("DocumentalBtn");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("RecordTitle"); }));
  Save("agent/referral-records");
  auto* const list = Screen.Find<PagedList>("Records");
  EXPECT_EQ(list->RecordCount(), 20);

  Sandbox.AddFault(JsonValue::Object(
      {{"path", QString(ApiPaths::RecommendRecordUrl)}, {"body", R"({"code":"1","success":false})"}}));
  // Asked for while the fault is set, so the second page fails and the 20 records of the first
  // remain.
  list->LoadMore();
  ASSERT_TRUE(WaitUntil([&] { return list->GetState() == PagedList::State::Failed; }));
  Sandbox.ClearFaults();
  // Each round asks for a further page until the list is complete, so the test holds for any
  // number of pages.
  ASSERT_TRUE(WaitUntil([&] {
    list->LoadMore();
    return list->GetState() == PagedList::State::Complete;
  }));
  // The exact total also shows that the failed page was neither skipped nor added twice.
  EXPECT_EQ(list->RecordCount(), total);
}

}  // namespace
