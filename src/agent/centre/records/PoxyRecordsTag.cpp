/*
 * Shows three kinds of bonus in one list of records. FetchBonusPage chooses the services by the
 * filter's kind, FetchBonuses asks them for a page, and the LineOf overloads bring each entry into
 * the common shape of AgentBonusLine. RowOf then works out the row's height, and
 * RecordAgentBonusItem draws it. A further kind needs a BonusType, a name in OnSelect, a branch in
 * FetchBonusPage and a LineOf for its entries.
 */
#include "agent/centre/records/PoxyRecordsTag.h"

#include "core/common/EnumTable.h"
#include "data/DataOrToast.h"
#include "services/activity/referral/ReferralCentre.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

namespace {

constexpr double kBonusRowHeight = 72;
constexpr double kNameLineHeight = 18;

// A record as its row shows it. All three kinds of bonus look alike.
struct AgentBonusLine {
  QString Art;
  QString Title;
  // The names of players, which stand below the title.
  QString Names;
  QString Time;
  Decimal Amount;
  // Only a commission's line fills this in; the other two kinds leave the status text empty.
  std::optional<ReceiveStatus> Status;
};

// Any status other than these two reads as no data.
const char* StatusKey(ReceiveStatus status) {
  return status == ReceiveStatus::Received     ? "ProxyClaimed"
         : status == ReceiveStatus::UnReceived ? "ProxyUnclaimed"
                                               : "ProxyNodata";
}

class RecordAgentBonusItem : public RecordCell<AgentBonusLine> {
  Part<TextItem> titleText_{this, "TypeText"};
  Part<TextItem> namesText_{this, "PlayerAccountText"};
  Part<TextItem> timeText_{this, "TimeText"};
  Part<TextItem> amountText_{this, "BonusAmountText"};
  Part<TextItem> statusText_{this, "StatusText"};
  Property<QString> art_{this, "art"};
  Property<bool> isReceived_{this, "received"};

  void Show(const AgentBonusLine& line) override {
    art_.Set(line.Art);
    titleText_->SetText(line.Title);
    namesText_->SetText(line.Names);
    timeText_->SetText(line.Time);
    amountText_->SetText(Money::Text(line.Amount));
    statusText_->SetText(line.Status ? TextOf(StatusKey(*line.Status)) : QString());
    isReceived_.Set(line.Status == ReceiveStatus::Received);
  }
};

// Starts a new line before every second name, beginning with the third: "a,b,c,d,e" becomes three
// lines, "a,b,", "c,d," and "e". The comma stays at the end of the broken line, and an empty text
// stays empty.
QString TwoNamesALine(const QString& names) {
  QStringList parts = names.split(',');
  for (qsizetype i = 2; i < parts.size(); i += 2) parts[i].prepend('\n');
  return parts.join(',');
}

// The name of the bonus's source is the title here. Names stays empty, so the row keeps its base
// height.
AgentBonusLine LineOf(const PoxyWheelBonusDetailData& bonus) {
  return {"ticket", bonus.SourceUsername, {}, Moment::Text(bonus.ReceiveTime()), bonus.BonusAmount, {}};
}

AgentBonusLine LineOf(const PoxyCommissionBonusDetailData& bonus) {
  return {"coins",     TextOf("ProxyCommission"), {}, Moment::Text(bonus.SettlementTime()),
          bonus.Bonus, bonus.ReceiveStatus};
}

AgentBonusLine LineOf(const PoxyRecommendBonusDetailData& bonus) {
  using enum RecommendRewardType;
  static constexpr EnumTable<RecommendRewardType, std::pair<const char*, const char*>> kKinds{
      {{Register, {"friends", "ProxyRegister"}},
       {Recharge, {"wallet", "ProxyRecharge"}},
       {Bet, {"coin", "ProxyBet"}},
       {AdditionalReward, {"chest_open", "ProxyAdditionalReward"}}}};
  const auto [art, key] = kKinds[bonus.BonusType];
  return {art,         TextOf(key), TwoNamesALine(bonus.Username), Moment::Text(bonus.ReceiveTime()),
          bonus.Bonus, {}};
}

CellRow RowOf(const AgentBonusLine& line) {
  const CellRow row = MakeRow("Bonus", line);
  // The height counts the line breaks that TwoNamesALine has put in, so the names must be broken
  // before the row is made. Five names take three lines and give 72 + 3 * 18 = 126; without names
  // it is 72.
  row->CellSize = kBonusRowHeight + (line.Names.isEmpty() ? 0 : line.Names.count('\n') + 1) * kNameLineHeight;
  return row;
}

// The kinds differ only in the service for the list, the member of its answer that holds the
// entries, and the service for the total, so these are the template's arguments. No result means
// that the list failed to load.
template <auto AskList, auto Entries, auto AskTotal>
Task<std::optional<RecordPage>> FetchBonuses(RecordFilter filter, PageRequest page) {
  const auto ask = [&](auto service) {
    return service(page.PageNo, page.PageSize, {}, filter.StartTimestamp(), filter.EndTimestamp());
  };
  const auto listing = DataOrToast("the agent's records", ask(AskList));
  std::optional<Decimal> total;
  // Only the first page asks for the total. On later pages, or if this request fails, a dash
  // stands in its place and the rows still come.
  if (page.PageNo == 1) total = co_await ValueOrToast("the agent's total", ask(AskTotal));
  const auto list = co_await listing;
  if (!list) co_return std::nullopt;

  // An answer without paging counts as the last page, so that no further one is asked for.
  RecordPage result{{{}, !list->Paging || list->Paging->LastPage},
                    {{TextOf("AgentRecordsTotal"), total ? Money::Text(*total) : QStringLiteral("–")}}};
  for (const auto& entry : (*list).*Entries) result.Page.Rows.push_back(RowOf(LineOf(entry)));
  co_return result;
}

Task<std::optional<RecordPage>> FetchBonusPage(RecordFilter filter, PageRequest page) {
  using namespace ActivityService;
  using enum PoxyRecordsTag::BonusType;
  // The kind is the position of the chosen name in OnSelect's list, so that list and BonusType
  // must keep the same order: 1 is the commission in both. Whatever isn't one of the first two is
  // fetched as an invitation bonus.
  const auto kind = static_cast<PoxyRecordsTag::BonusType>(filter.Kind);
  if (kind == ProxyRouletteBonus)
    return FetchBonuses<ProxyWheelBonusListAsync, &PoxyWheelBonusData::PoxyWheelBonusListData,
                        ProxyRecommendWheelBonusTotalAsync>(filter, page);
  if (kind == ProxyCommissionReward)
    return FetchBonuses<ProxyCommissionBonusListAsync, &PoxyCommissionBonusListData::RecommendBonusListData,
                        ProxyCommissionBonusTotalAsync>(filter, page);
  return FetchBonuses<ProxyRecommendBonusListAsync, &PoxyRecommendBonusListData::RecommendBonusListData,
                      ProxyRecommendBonusTotalAsync>(filter, page);
}

}  // namespace

REGISTER_COMPONENT(RecordAgentBonusItem);
REGISTER_COMPONENT(PoxyRecordsTag);

void PoxyRecordsTag::OnSelect() {
  // The flag is cleared before the load starts, so selecting the tab again meanwhile doesn't start
  // a second one.
  if (!std::exchange(isFirstLoad_, false)) return;
  const QStringList kinds{TextOf("ProxyRecommendedRouletteBonus"), TextOf("ProxyCommissionReward"),
                          TextOf("ProxyInvitationBonus")};
  Forget("the agent's records", Records->Load(kinds, FetchBonusPage));
}
