/*
 * Works the shared form fields, record list, calendar and social button inside a running lobby.
 * The fixture loads one sample scene; a test fetches a component from it by object name, feeds it
 * data and then uses taps and typed text as a player would. Lists and calendars opened that way
 * belong to the dialog manager, so they are looked up there and not in the sample. Some tests also
 * touch state that outlives them: the player-data event that makes lists reload, and the launcher
 * for outside addresses.
 */
#include "engine/OutsideAddress.h"
#include "kit/forms/DepositInputUnit.h"
#include "kit/records/CalendarWnd.h"
#include "kit/records/RecordList.h"
#include "kit/referral/ProxySocialMediaBtn.h"
#include "support/fixtures/PlayFixture.h"

using namespace std::chrono;

namespace {

struct PiecesTest : PlayFixture {
  PiecesTest() {
    Scene::Instantiate(QUrl::fromLocalFile(SourcePath("tests/kit/Samples.qml")), Lobby().Object());
  }
  // The launcher set by the social button test refers to a local string of that test. Dropping it
  // here also covers a test that an assertion ended early.
  ~PiecesTest() override { OutsideAddress::SetLauncher({}); }

  // Nothing is checked before dereferencing, so the name must exist in the loaded scene and carry
  // a component of the requested type.
  template <class Piece>
  Piece& Get(const QString& name) {
    return *Screen.Find<SceneObject>(name)->GetComponent<Piece>();
  }
  // Taps the row with that text in the open list of choices. Of rows with equal texts it takes the last.
  void Choose(const QString& text) {
    // A failed ASSERT leaves just this helper. The calling test runs on, so its own expectations
    // may fail as a consequence.
    ASSERT_TRUE(Opens(DialogManager::PopListSelectAssetsName));
    Save("kit/choice");
    const TextItem* row = nullptr;
    const std::function<void(QQuickItem*)> search = [&](QQuickItem* item) {
      const auto* const label = qobject_cast<TextItem*>(item);
      // Labels can have different parents, so their heights are compared in scene coordinates. A
      // lower match replaces the one found so far.
      if (label && label->isVisible() && label->Text() == text &&
          (!row || label->mapToScene({}).y() > row->mapToScene({}).y()))
        row = label;
      for (QQuickItem* child : item->childItems()) search(child);
    };
    // The search starts at the popup, so an equal text on the page behind it can't be picked.
    search(Dialogs().PopupRect.Get());
    ASSERT_TRUE(row);
    Screen.Finger.Tap(row->mapToScene(row->boundingRect().center()));
    ASSERT_TRUE(Closes(DialogManager::PopListSelectAssetsName));
  }
};

// The count appears twice, as the number of rows and as the "Bets" figure of the summary, and the
// page is ready without any waiting.
Task<std::optional<RecordPage>> Rows(int count) {
  co_return RecordPage{{CellRows(count, MakeRow("Row")), true},
                       {{"Bets", QString::number(count)}, {"Won", "₹ 12,345.5"}}};
}

}  // namespace

TEST_F(PiecesTest, AFieldPassesByItsRuleAndItsNeed) {
  auto& field = Get<DepositInputUnit>("First");
  // Passing the rule and being given are separate results. An optional "abc" breaks the digits
  // rule and shows a tip, yet counts as given; a required "  " is empty once trimmed and fails
  // both. The pattern "([" is not a valid expression, and such a rule must not block the player.
  const std::tuple<bool, const char*, const char*, bool, bool> cases[] = {
      // required, rule, typed, passes, is given
      {true, "", "  ", false, false},         {true, "^\\d{4}$", " 1234 ", true, true},
      {true, "^\\d{4}$", "12", false, false}, {false, "^\\d+$", "", true, true},
      {false, "^\\d+$", "abc", false, true},  {true, "([", "anything", true, true},
  };
  for (const auto& [isRequired, rule, typed, passes, isGiven] : cases) {
    SCOPED_TRACE(typed);
    field.SetData({.FieldKey = "card", .FieldName = "card number", .IsRequire = isRequired, .TipsRule = rule},
                  {}, {}, true);
    Type("First", typed);
    EXPECT_EQ(field.CheckInputRule(), passes);
    EXPECT_EQ(field.TipsText->Text().isEmpty(), passes);
    const auto content = field.GetInputContent();
    EXPECT_EQ(content.IsValid, isGiven);
    // The text has two meanings: the trimmed input when the content is valid, otherwise the
    // message for the player, built from the field name.
    EXPECT_EQ(content.Text, isGiven ? QString(typed).trimmed() : "Please enter a valid card number");
  }
  field.SetData({.FieldKey = "phone", .FieldName = "Phone", .IsRequire = true, .TipsRule = "^\\d{10}$"}, {},
                {}, true);
  // The rule wants exactly ten digits, so this input passes only if the country code and the
  // spaces are taken off: "+91 98765 43210" becomes "9876543210".
  Type("First", "+91 98765 43210");
  EXPECT_EQ(field.GetInputContent().Text, "9876543210");
  // With the last argument false the field shows the value on file and can't be edited, but it
  // must still hand that value over.
  field.SetData({.FieldKey = "phone", .FieldName = "Phone", .CurrentValue = "9876543210"}, {}, {}, false);
  EXPECT_TRUE(field.Input->InputField->IsReadOnly());
  EXPECT_EQ(field.GetInputContent().Text, "9876543210");
}

TEST_F(PiecesTest, BanksOfOneNameStayApartAndAProtocolOnFileIsLocked) {
  int changes = 0;
  auto& bank = Get<DepositInputUnit>("Second");
  // Both banks carry the same name, so the name can't tell which was chosen. The field has to
  // answer with the id.
  bank.SetData(
      {.FieldKey = "bankId", .FieldName = "Bank", .IsRequire = true},
      {{"1", "Demo Bank"}, {"2", "Demo Bank"}}, [&] { ++changes; }, true);
  EXPECT_FALSE(bank.GetInputContent().IsValid);
  Tap("DropDownBtn");
  Choose("Demo Bank");
  // Choose takes the lower of the two equal rows, which is the bank with id 2.
  EXPECT_EQ(bank.GetInputContent().Text, "2");
  EXPECT_EQ(changes, 1);
  bank.SetData({.FieldKey = "bankId", .FieldName = "Bank"}, {}, {}, true);
  EXPECT_FALSE(bank.GetInputContent().Text.isNull()) << "the server expects a text";

  auto& protocol = Get<DepositInputUnit>("First");
  const PayTypeListData tron{.Name = "Tron", .Code = "TRC20"};
  const PayTypeListData closed{.Name = "Ether", .Code = "ERC20", .Status = false};
  // The protocol on file is closed for new use, but it is still the one the account belongs to. It
  // is therefore selected and the list is locked.
  protocol.SetData({tron, closed}, {}, {.CurrentValue = "ERC20"}, false);
  EXPECT_EQ(protocol.SelectProtocol()->Name, "Ether");
  EXPECT_FALSE(protocol.DropDownBtn->IsInteractable());
  // Nothing is on file here, and one of the two protocols is closed. Picking the open one would be
  // a guess, so the choice stays empty and the list can be opened.
  protocol.SetData({closed, tron}, {}, {}, false);
  EXPECT_FALSE(protocol.SelectProtocol()) << "the account may be one of the closed network";
  EXPECT_TRUE(protocol.DropDownBtn->IsInteractable());
  protocol.SetData({tron}, {}, {.CurrentValue = "ERC20"}, true);
  EXPECT_FALSE(protocol.SelectProtocol()) << "the account is one of a network that has gone";
  // A single open protocol with nothing on file leaves no doubt, so it is selected without a tap.
  protocol.SetData({tron}, {}, {}, true);
  EXPECT_EQ(protocol.SelectProtocol()->Name, "Tron");
}

TEST_F(PiecesTest, RecordsFollowTheirKindAndTheirDays) {
  Get<DepositInputUnit>("First").SetData({.FieldKey = "phone", .FieldName = "Phone", .IsRequire = true}, {},
                                         {}, true);
  Get<DepositInputUnit>("Second").SetData({.FieldKey = "bankId", .FieldName = "Bank", .IsRequire = true}, {},
                                          {}, true);
  Get<DepositInputUnit>("First").GetInputContent();
  // Collects the filter of each request, so its size tells how often the list really asked.
  std::vector<RecordFilter> asked;
  auto& records = Get<RecordList>("Records");
  const RecordFilter march{local_days(2024y / 3 / 4), local_days(2024y / 3 / 9)};
  EXPECT_TRUE(Await(records.Load(
      {"All", "Slots"},
      [&](RecordFilter filter, PageRequest) {
        asked.push_back(filter);
        return Rows(filter.Kind == 0 ? 9 : 2);
      },
      march)));
  // Days begin at midnight in India, five and a half hours ahead of UTC: 4 March 2024 starts at
  // 18:30 UTC on 3 March.
  EXPECT_EQ(march.StartTimestamp(),
            milliseconds(sys_days(2024y / 3 / 4).time_since_epoch() - 5h - 30min).count());
  Save("kit/pieces");

  // The second round picks the kind that is already shown. It must add no request, which the count
  // further down confirms.
  for (int time = 0; time < 2; ++time) {
    Tap("FilterDialog");
    Choose("Slots");
  }
  EXPECT_EQ(records.Rows->RecordCount(), 2);
  Tap("SelectTimeBtn");
  ASSERT_TRUE(Opens(DialogManager::CalendarWndAssetsName));
  Save("kit/calendar");
  // Confirms the calendar with the days it opened with, so the filter stays what it was.
  Tap("ConfirmBtn");
  EXPECT_EQ(asked.size(), 2) << "the same kind and the same days ask nothing";
  // The event forces a request although the filter is unchanged, and the chosen kind, index 1 for
  // "Slots", must survive it.
  PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  ASSERT_EQ(asked.size(), 3) << "an order may have been decided";
  EXPECT_EQ(asked.back().Kind, 1);
}

TEST_F(PiecesTest, RecordsFarDownAreRenewedOnceTheirTopIsBackInSight) {
  int firstPages = 0;
  auto& records = Get<RecordList>("Records");
  ASSERT_TRUE(
      Await(records.Load({"All"}, [&](RecordFilter, PageRequest page) -> Task<std::optional<RecordPage>> {
        // Adds one for a request for page 1 and nothing for later pages, so it counts reloads from
        // the top and ignores paging.
        firstPages += page.PageNo == 1;
        co_return RecordPage{{CellRows(20, MakeRow("Row")), page.PageNo == 5}, {}};
      })));
  while (records.Rows->PageNo() < 4) records.Rows->LoadMore();
  // Four pages of 20 rows are loaded by now, so row 60 lies far below the first page.
  records.Rows->JumpToDataIndex(60);
  const auto renew = [] { PlayerInformation::Instance().PlayerInfoDataCallBack.Raise(); };
  // Reloading now would pull the rows away from a player who is reading them. The renewal is held
  // back until the jump to row 0, and at the top the next one runs at once.
  renew();
  EXPECT_EQ(firstPages, 1);
  records.Rows->JumpToDataIndex(0);
  EXPECT_EQ(firstPages, 2);
  renew();
  EXPECT_EQ(firstPages, 3);
}

TEST_F(PiecesTest, TheCalendarWalksFromYearsToDaysAndKeepsItsLimits) {
  std::optional<std::pair<SiteTime, SiteTime>> range;
  // Limits of 15 March 2020 to 31 December 2025 make the first year a partial one, so February
  // must not be offered after 2020 is tapped.
  Dialogs().ShowCalendarWnd(
      {.SelectDateRangeAction = [&](SiteTime first, SiteTime last) { range = {first, last}; },
       .StartTime = local_days(2020y / 3 / 15),
       .EndTime = local_days(2025y / 12 / 31),
       .Type = CalendarType::Year});
  Tap("Choice2020");
  EXPECT_FALSE(Screen.Find("ChoiceFebruary"));
  Save("kit/calendar-months");
  Tap("ChoiceMarch");
  Tap("ConfirmBtn");
  EXPECT_FALSE(range) << "no day is chosen yet";

  const QQuickItem* const grid = Screen.Find("BigMonthView");
  // Rows are 44 high, so 2.5 rows above the bottom is the middle of the third row from below. In
  // March 2020, with weeks from Sunday, that row holds the 15th to the 21st, and its middle column
  // is the 18th. One row higher is the 11th.
  const QPointF lateInTheMonth = grid->mapToScene({grid->width() / 2, grid->height() - 2.5 * 44});
  const QPointF beforeTheLimit = lateInTheMonth - QPointF(0, 44);
  Screen.Finger.Tap(beforeTheLimit);
  Tap("ConfirmBtn");
  EXPECT_FALSE(range) << "the 11th lies before the limits";
  // The second tap on the day makes a range of it, the third takes that away.
  Screen.Finger.Tap(lateInTheMonth);
  Screen.Finger.Tap(lateInTheMonth);

  // A single day is left now. It is reported from its midnight to its last second, hence one
  // second before the 19th begins.
  Screen.Finger.Tap(lateInTheMonth);
  Tap("ConfirmBtn");
  ASSERT_TRUE(range);
  EXPECT_EQ(range->first, local_days(2020y / 3 / 18));
  EXPECT_EQ(range->second, local_days(2020y / 3 / 19) - 1s);
  EXPECT_TRUE(Closes(DialogManager::CalendarWndAssetsName));
}

TEST_F(PiecesTest, TheMonthPickerOffersTheYearThatTheArrowsLedTo) {
  Dialogs().ShowCalendarWnd(
      {.SelectStartDate = local_days(2024y / 1 / 5), .SelectEndDate = local_days(2024y / 1 / 6)});
  // Leads from January 2024 to December 2023. A picker that kept the year of the selected days
  // would end in November 2024.
  Tap("MonthLeftBtn");
  Tap("MonthPickerBtn");
  Tap("ChoiceNovember");
  EXPECT_EQ(qobject_cast<TextItem*>(Screen.Find("YearText"))->Text(), "2023");
  EXPECT_EQ(qobject_cast<TextItem*>(Screen.Find("MonthText"))->Text(), "November");
}

TEST_F(PiecesTest, ASocialButtonPassesTheLinkOnEncoded) {
  LogIn();
  ChangeSite(JsonValue::Object({{"appShareDomain", "https://play.example.test/?from=app"}}));
  EXPECT_EQ(ReferralLink::OfPlayer(), "https://play.example.test/?from=app&c=D100001");
  ChangeSite(JsonValue::Object({{"appShareDomain", " play.example.test/\t"}}));
  EXPECT_EQ(ReferralLink::OfPlayer(), "https://play.example.test/?c=D100001");
  // The link travels inside the query of another address. Unencoded, its own "?" and "=" would mix
  // with those of the outer address.
  const QString link = "https%3A%2F%2Fplay.example.test%2F%3Fc%3DD100001";
  const std::pair<const char*, QString> cases[] = {
      {"Telegram", "https://t.me/share/url?url=" + link + "&text=Join%20me%20on%20Aurum%21"},
      {"Whatsapp", "https://api.whatsapp.com/send?text=Join%20me%20on%20Aurum%21%20" + link},
      {"youtube", "https://www.youtube.com/"},
      {"facebook", "https://own.example.test/"},
  };
  QString opened;
  // The comma stores the address first and then returns true, which reports the launch as done.
  // The fully encoded form keeps the percent signs that the comparison is about.
  OutsideAddress::SetLauncher(
      [&](const QUrl& url) { return opened = url.toString(QUrl::FullyEncoded), true; });
  for (const auto& [iconId, address] : cases) {
    Get<ProxySocialMediaBtn>("Social").SetData({.LinkUrl = "https://own.example.test/", .IconId = iconId});
    Tap("Social");
    EXPECT_EQ(opened, address);
  }
}
