/*
 * Shows the level-up recorded in the lobby's shared WebSocketInfo, and clears that record only
 * once the popup is drawn. SetData starts Load, which closes the popup when nothing waits or when
 * FetchAndDraw returns false. FetchAndDraw first needs the VIP activity's medals, then the
 * promotion and its awards, and it repeats the last two steps if another level-up arrives
 * meanwhile. The confirm button reuses the activity id found on the way.
 */
#include "vip/level_up/PopupVIPUpLevel.h"

#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "kit/rewards/Claim.h"
#include "services/activity/ActivityDetail.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "vip/club/VIPRewardKind.h"

REGISTER_COMPONENT(PopupVIPUpLevel);

namespace {

// Returns a reference, so that ClearPendingLevelUp changes the shared record and not a copy.
auto& PendingLevelUp() {
  return LobbyGameListData::Instance().WebSocketInfo;
}

void ClearPendingLevelUp() {
  PendingLevelUp().IsUpVIP = false;
  PendingLevelUp().OldVIPLevel.clear();
  PendingLevelUp().NewVIPLevel.clear();
}

// Joins the grades of all medals into one list, in their order, and takes the entry before the
// level. With V1, V2, V3 the level V3 gives V2. The first grade and an unknown level lead to the
// indexes -1 and -2, for which value() returns an empty string.
QString LevelBefore(const VIPLevels& levels, const QString& level) {
  QStringList grades;
  for (const VIPInfoData& medal : levels) grades += medal.VIPRangs();
  return grades.value(grades.indexOf(level) - 1);
}

// Asks what the rise brings. Where the server doesn't know the former level, the one before the new level
// serves: the popup would otherwise never show.
Task<Ref<VIPPromotionInfoData>> FetchPromotion(VIPLevels levels, QString from, QString to) {
  ActivityData& activities = ActivityData::Instance();
  auto promotion = co_await activities.VIPPromotionInfoAsync(from, to);
  const QString before = LevelBefore(levels, to);
  // A second request is made only if it would differ from the first: not when there is no grade
  // before, nor when that grade was the one already asked for.
  if (!promotion && !before.isEmpty() && before != from)
    promotion = co_await activities.VIPPromotionInfoAsync(before, to);
  co_return promotion;
}

// Gives an empty id when the list has no VIP activity.
Task<QString> GetActivityTypeIdAsync() {
  const auto activities = co_await DataOrToast("the VIP activity", ActivityService::GetActivityListAsync());
  const auto club = std::ranges::find(activities, ActivityType::VIP, &ActivityListData::Type);
  co_return club == activities.end() ? QString() : club->ActivityId;
}

}  // namespace

void DialogManager::ShowPopupVIPUpLevel(const Ref<VIPPromotionInfoData>& infoData, Action closeAction) {
  Show<PopupVIPUpLevel>(PopupVIPUpLevelAssetsName, std::move(closeAction), infoData);
}

void PopupVIPUpLevel::SetData(Ref<VIPPromotionInfoData> data, Action closeAction) {
  BindClose(std::move(closeAction));
  OnTap(ConfirmBtn, &PopupVIPUpLevel::ClickConfirmBtn);
  Run(Load(std::move(data)));
}

Task<> PopupVIPUpLevel::Load(Ref<VIPPromotionInfoData> data) {
  // The order of the two tests matters: when no level-up waits, the popup closes without any
  // request.
  if (!PendingLevelUp().IsUpVIP || !co_await FetchAndDraw(std::move(data))) Close();
}

Task<bool> PopupVIPUpLevel::FetchAndDraw(Ref<VIPPromotionInfoData> data) {
  const LoadingScope loading;
  const PlayerSession::Ticket session;
  ActivityId = co_await GetActivityTypeIdAsync();
  const auto detail = co_await ActivityData::Instance().GetActivityDetailsAsync(ActivityId);
  if (!detail || !detail->VIPDetailData) co_return false;
  // A reference into detail, which this coroutine holds to its end, so it stays valid across the
  // waits below.
  const VIPLevels& levels = detail->VIPDetailData->VIPInfoDatas;

  // A level-up that is pushed meanwhile joins this one.
  QString level = data ? data->VIPLevel : QString();
  Awards awards;
  do {
    // Works on a copy, because the shared record can change during the waits. The promotion passed
    // in is used as it is only when it belongs to the level that waits.
    if (const auto pending = PendingLevelUp(); !data || level != pending.NewVIPLevel) {
      level = pending.NewVIPLevel;
      if (!pending.OldVIPLevel.isEmpty() && !level.isEmpty())
        data = co_await FetchPromotion(levels, pending.OldVIPLevel, level);
    }
    // A medal that isn't in the club's list can't be drawn, so the popup gives up and the level-up
    // goes on waiting.
    if (!data || PlaceOfMedal(levels, data->MedalId) < 0) co_return false;
    awards = co_await AwardsOf(data);
  } while (level != PendingLevelUp().NewVIPLevel);

  // The session may have changed during the waits, and the level-up must not be drawn, nor its
  // record cleared, for another one.
  if (!session.IsCurrent()) co_return false;
  Draw(levels, *data, awards);
  co_return true;
}

// What the level-up brings: the promotion's amounts or, where it names none, those of the medal's chests.
Task<PopupVIPUpLevel::Awards> PopupVIPUpLevel::AwardsOf(Ref<VIPPromotionInfoData> data) {
  // An empty list counts as all zero too, so a promotion without awards also goes on to the
  // chests.
  if (!std::ranges::all_of(data->AwardDatas, &Decimal::IsZero, &VIPPromotionAwardData::Amount))
    co_return data->AwardDatas;
  const auto standing =
      co_await DataOrToast("the VIP standing", ActivityService::GetMyVIPInfoDataAsync(ActivityId));
  // From here on, whatever is missing falls back to the promotion's own awards, so a failed lookup
  // doesn't keep the popup from showing.
  if (!standing) co_return data->AwardDatas;
  const auto box = std::ranges::find(standing->VIPBoxDatas, data->MedalId, &VIPBoxData::MedalId);
  if (box == standing->VIPBoxDatas.end()) co_return data->AwardDatas;
  Awards awards;
  for (const VIPTreasureChestData& chest : box->TreasureChestDatas)
    awards.push_back({chest.BonusType, chest.Amount});
  co_return awards;
}

void PopupVIPUpLevel::Draw(const VIPLevels& levels, const VIPPromotionInfoData& data, const Awards& awards) {
  VIPIcon->Show(levels, data.MedalId, data.IconUrl);
  GradeText->SetText(data.VIPLevel);
  VIPUpLevelText->SetText(TextOf("WebSocketVIPUpLevel", {{"VIPLevel", NameOfMedal(levels, data.MedalId)}}));
  ShowVIPReward(awards);
  isDrawn_.Set(true);

  ClearPendingLevelUp();
  // The profile's grade, the red dots and a club page that is open are out of date now.
  RefreshAfterClaim();
}

void PopupVIPUpLevel::ShowVIPReward(const Awards& awards) {
  using enum VIPRewardType;
  QVariantList rows;
  // Walks the enum and not the awards, so the rows follow the enum's order whatever order the
  // server sends. For each type the first matching award is taken.
  for (const auto& member : EnumTexts<VIPRewardType>) {
    const VIPRewardType type = member.Value;
    const auto award = std::ranges::find(awards, type, &VIPPromotionAwardData::RewardType);
    if (award == awards.end()) continue;
    // The popup shows these three kinds. An award of another type is logged and left out, and the
    // remaining rows still appear.
    if (type != JACKPOT && type != WALLET && type != WALLET_WITHDRAWABLE) {
      Console::Error(QStringLiteral("ShowVIPReward - Can't found VIPRewardType. %1")
                         .arg(QString::fromLatin1(member.Text.data()).toUpper()));
      continue;
    }
    const VIPRewardKind kind = VIPRewardKind::Of(type);
    rows.append(
        QVariantMap{{"art", kind.Art}, {"title", kind.Caption()}, {"value", kind.AmountText(award->Amount)}});
  }
  rewards_.Set(rows);
}

void PopupVIPUpLevel::ClickConfirmBtn() {
  // Without a lobby the button just closes the popup.
  if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->OpenVIPClubWnd(ActivityId);
  Close();
}
