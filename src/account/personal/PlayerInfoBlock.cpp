/*
 * Fills the head of the account page from three independent reads: amounts, VIP standing and name
 * bonus. Each has its own LatestCall, so a run that has been overtaken stops before it writes.
 * SetData draws the profile at once and starts the loop over the amounts; SetVipUI and ShowReddot
 * are separate entry points for the other two. PlayerAmountInfo holds the amounts on show, null
 * meaning unknown, and ShowPlayerInfo turns it into text. When the session changes, ForgetPlayer
 * drops the three reads and empties what they had filled.
 */
#include "account/personal/PlayerInfoBlock.h"

#include "account/BindReward.h"
#include "data/Balance.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/SiteSettingData.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "services/WriteUnderWay.h"
#include "services/account/AccountService.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/ActivityInfo.h"
#include "services/activity/vip/VIPStanding.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"
#include "ui/text/TextExtensions.h"
#include "vip/club/VIPMedal.h"

namespace {

// Counts UTF-16 units, as QString::size does, and includes the three dots that ShortName adds.
constexpr int kLongestName = 50;
// Incomplete amounts are read again so often, at this pace. Together that takes longer than a reply is
// cached, so the server is asked at least once more.
constexpr int kAmountRereads = 12;
// Twelve waits of 500 ms make 6 seconds, to which the time of up to 13 requests is added.
constexpr int kAmountRereadMilliseconds = 500;
// How long the loading overlay covers the page, so that the player needn't wait for a slow balance.
constexpr double kAmountOverlaySeconds = 2;

// The result tests false when the activity isn't in the list, so both callers check it:
// ArrangeMoneyArea hides the referral row, and OpenReferralPage shows a toast.
ActivityData::Entry AgentActivity() {
  return ActivityData::Instance().GetActivityDataByIdFromList(
      SiteSettingData::Instance().CustomUniversalAgentActivityId);
}

void ExplainPassbook() {
  UIGlobal::DialogManager().ShowPopPrompt({
      .Title = TextOf("BonusPassbookExplanation"),
      .Content = TextOf("BonusPassbookExplanationDetail"),
      .ShowComfirmBtn = false,
      .ShowCloseBtn = true,
      .TextAnchor = TextAnchor::UpperLeft,
  });
}

}  // namespace

REGISTER_COMPONENT(PlayerInfoBlock);

// The first activity of type VIP wins if the list has several.
QString PlayerInfoBlock::VipActivityIdIn(const std::vector<ActivityListData>& activities) {
  const auto club = std::ranges::find(activities, ActivityType::VIP, &ActivityListData::Type);
  return club == activities.end() ? QString() : club->ActivityId;
}

// A name of 50 units stays whole; one of 51 becomes its first 47 plus three dots, again 50.
QString PlayerInfoBlock::ShortName(const QString& nickname) {
  if (nickname.size() <= kLongestName) return nickname;
  QString kept = nickname.left(kLongestName - 3);
  // The cut may fall inside a surrogate pair. Its lone first half would be an invalid character,
  // so it goes too, and the result is then 49 units long.
  if (kept.back().isHighSurrogate()) kept.chop(1);
  return kept + "...";
}

// The first match wins: mail address, then a username that looks like one, then the phone with its
// code, as in "code number". A guest gets nothing, even if one of these fields is filled.
QString PlayerInfoBlock::AccountOf(const PlayerInfoData& player) {
  if (player.IsGuestPlayer) return {};
  if (!player.Email.isEmpty()) return player.Email;
  if (player.Username.contains('@')) return player.Username;
  return player.Phone.isEmpty() ? QString() : player.PhoneCode + ' ' + player.Phone;
}

void PlayerInfoBlock::OnCreate() {
  for (const auto* button : {&AvatarButton, &EditNameButton, &RestNameBonusBtn})
    OnTap(*button, &PlayerInfoBlock::EditName);
  OnTap(CopyIdBtn, [] {
    if (const auto& player = PlayerInformation::Instance().PlayerData()) CopyWithToast(player->Uid);
  });
  // UpdateAction is read through `this` at the moment of the tap. The buttons can therefore be
  // wired here, before SetData has stored the action.
  OnTap(GuestUpgeadeBtn, [this] { UIGlobal::DialogManager().ShowPopGuestToFormal(UpdateAction); });
  OnTap(AmountDetailsBtn, [this] { LobbyScene::Instance()->OpenAccountDetailWnd(UpdateAction); });
  OnTap(RetryBtn, &PlayerInfoBlock::CheckDataAccuracyAsync);
  OnTap(DepositBtn, [] { LobbyScene::Instance()->OpenDepositWnd(); });
  OnTap(WithdrawalBtn, [] { LobbyScene::Instance()->OpenWithdrawWnd(); });
  OnTap(PassbookDetailsBtn, [this] { LobbyScene::Instance()->OpenBonusDetailWnd(UpdateAction); });
  OnTap(PassbookHelpBtn, [] { ExplainPassbook(); });
  OnTap(FreezeBonusBtn, [] { LobbyScene::Instance()->OpenFreezeBonusWnd(); });
  OnTap(GoJackpotBtn, [] {
    LobbyScene::Instance()->ClearWnd();
    LobbyScene::Instance()->OpenJackpotWnd();
  });
  OnTap(JackpotHelpBtn, [] { UIGlobal::DialogManager().ShowPopupJackpotHelp(); });
  OnTap(RecommendBonusBtn, &PlayerInfoBlock::OpenReferralPage);
  OnTap(RecommendBonusHelpBtn, &PlayerInfoBlock::OpenReferralPage);
  OnTap(VipEventButton, [this] { LobbyScene::Instance()->OpenVIPClubWnd(VIPActivityId); });
  Listen(PlayerSession::Changed(), [this] { ForgetPlayer(); });
  // Amounts requested after the last ended write still hold and stay untouched. Older ones fail
  // the same comparison in ShowAmountsFailed, so there they are replaced by dashes.
  Listen(BalanceInDoubt(), [this] {
    if (PlayerAmountInfo && endedWrites_ != WriteUnderWay::Ended()) ShowAmountsFailed();
  });
}

// The reads are dropped first, so that a reply still on its way for the previous player can't fill
// the block again. The amounts must be null before ShowPlayerInfo runs, because that is what makes
// it write dashes.
void PlayerInfoBlock::ForgetPlayer() {
  amountReads_.Drop();
  vipReads_.Drop();
  bonusReads_.Drop();
  PlayerAmountInfo = nullptr;
  ShowPlayerInfo();
  VIPLevelText->SetText({});
  RestNameBonusText->SetText({});
  PassbookDetailReddot.Set(false);
  VipEventButton->setVisible(false);
}

void PlayerInfoBlock::SetData(Action updateAction) {
  // Without a login nothing changes, and the new action isn't kept either.
  if (!PlayerInformation::Instance().IsLogin()) return;
  UpdateAction = std::move(updateAction);
  SetHead();
  ArrangeMoneyArea();
  Run(CheckDataAccuracyAsync());
}

void PlayerInfoBlock::SetHead() {
  using TextExtensions::StringTranscode;
  const auto& player = PlayerInformation::Instance().PlayerData();
  const QString account = player ? AccountOf(*player) : QString();
  PlayerNameText->SetText(player ? StringTranscode(ShortName(player->Nickname)) : QStringLiteral("-"));
  IdText->SetText(player ? TextOf("PersonalWndID") + StringTranscode(player->Uid) : QString());
  TelText->SetText(account.isEmpty() ? QString() : TextOf("PersonalWndAccount") + StringTranscode(account));
  GuestUpgeadeBtn->setVisible(PlayerInformation::Instance().IsGuest());
  // Clearing keeps the picture of an earlier profile from staying beside the new name.
  if (!player || player->ProfileIcon.isEmpty()) return AvatarImage->Clear();
  AvatarImage->Load(player->ProfileIcon);
}

// Depends on site data and on the activity list, which may come later, so SetData and SetVipUI
// both call it. The passbook row and the freeze row exclude each other; a site with
// DEPOSIT_AND_BONUS_AUDIT that doesn't freeze bonuses shows neither.
void PlayerInfoBlock::ArrangeMoneyArea() {
  const LobbyGameListData& site = LobbyGameListData::Instance();
  const bool freezes = site.FreezesBonuses();
  const bool hasOnlyCoins =
      site.SiteData && site.SiteData->AuditModel == WithdrawAuditModel::DEPOSIT_AND_BONUS_AUDIT;
  PassbookDetailsBtn->setVisible(!freezes && !hasOnlyCoins);
  FreezeBonusBtn->setVisible(freezes);
  RecommendBonusBtn->setVisible(!freezes && AgentActivity());
  // A site without a jackpot has no coins, and no name for them.
  GoJackpotBtn->setVisible(!site.CurrencyName.isEmpty());
  JackpotTitle.Set(TextOf("PersonalWndDreamMoney", {{"currency", site.CurrencyName}}).trimmed());
  JackpotIcon->SetImage(site.CurrencyIcon());
}

// Reads the player's amounts until they are complete, because the server may send them before it has all.
Task<> PlayerInfoBlock::CheckDataAccuracyAsync() {
  const auto read = amountReads_.Begin();
  // Counted before the request goes out. A write that ends while the reply is on its way then
  // makes these amounts count as older than the write, which is the cautious reading.
  const int endedWrites = WriteUnderWay::Ended();
  hasFailed_.Set(false);
  // Optional, so that the overlay can end with the first reply while the rereads go on behind it.
  // A refresh with amounts already on show runs without an overlay.
  std::optional<LoadingScope> loading;
  if (!PlayerAmountInfo) loading.emplace(kAmountOverlaySeconds);

  for (int rereads = 0;; ++rereads) {
    // No toast tells of a failure, because the page itself shows that the amounts are missing.
    const auto amounts =
        co_await Quietly([] { return DataOrToast("the player's amounts", AccountService::GetAmountInfo()); });
    loading.reset();
    if (!read.IsLatest()) co_return;
    // A failed read ends the loop at once; only incomplete replies are read again.
    if (!amounts) co_return ShowAmountsFailed();
    endedWrites_ = endedWrites;
    PlayerAmountInfo = amounts;
    ShowPlayerInfo();
    if (amounts->AvailableBalanceResult && amounts->RecommendWalletData) co_return;
    // After the last reread only a missing balance offers a retry. Missing referral data just
    // leaves its dash.
    if (rereads == kAmountRereads) co_return hasFailed_.Set(!amounts->AvailableBalanceResult);
    co_await Delay(kAmountRereadMilliseconds);
    // During the wait a newer read may have started, or the block may have gone.
    if (!read.IsLatest() || !IsAlive()) co_return;
  }
}

void PlayerInfoBlock::ShowAmountsFailed() {
  hasFailed_.Set(true);
  // If 3 writes had ended at the request and 3 have ended now, the amounts stay beside the retry
  // button. If it is 4 now, they give way to dashes.
  if (endedWrites_ == WriteUnderWay::Ended()) return;
  PlayerAmountInfo = nullptr;
  ShowPlayerInfo();
}

// Balance and referrals are tested apart from the rest because a reply can come without them.
// Unknown amounts get a dash and not a zero, which would read as an empty account.
void PlayerInfoBlock::ShowPlayerInfo() {
  const QString absent = QStringLiteral("–");
  const auto& amounts = PlayerAmountInfo;
  const auto balance = amounts ? amounts->AvailableBalanceResult : nullptr;
  const auto referrals = amounts ? amounts->RecommendWalletData : nullptr;
  AmountText->SetText(balance ? Money::Text(balance->Balance) : absent);
  PassbookAmountText.Set(amounts ? Money::Text(amounts->FreezeBonus) : absent);
  JackpotText.Set(amounts ? Money::Figure(amounts->UsableCurrency) : absent);
  RecommendBonusNumberText.Set(referrals ? Money::Text(referrals->Amount) : absent);
}

// Runs in two stages. The level name is shown or emptied at once from data already loaded; the
// medal, grade and button wait for the standing and then the activity's detail. If either request
// fails or a newer call starts, the later stage writes nothing.
Task<> PlayerInfoBlock::SetVipUI(std::vector<ActivityListData> lobbyActivityList) {
  const auto read = vipReads_.Begin();
  // The list of activities has come, and the money area depends on the agent activity in it.
  ArrangeMoneyArea();
  ActivityData& activities = ActivityData::Instance();
  const auto player = PlayerInformation::Instance().PlayerData();
  const QString id = VipActivityIdIn(lobbyActivityList);
  if (!player || id.isEmpty() || !activities.ActivityInfoData || !activities.ActivityInfoData->IsVIPActive) {
    VIPLevelText->SetText({});
    co_return VipEventButton->setVisible(false);
  }
  VIPLevelText->SetText(player->VipName);

  const auto standing = co_await DataOrToast("the VIP standing", ActivityService::GetMyVIPInfoDataAsync(id));
  if (!standing || !read.IsLatest()) co_return;
  const auto detail = co_await activities.GetActivityDetailsAsync(id);
  if (!detail || !detail->VIPDetailData || !read.IsLatest()) co_return;
  const auto& classes = detail->VIPDetailData->VIPInfoDatas;
  // A class spans several grades, so the player's class is the one whose list contains his grade.
  const auto own = std::ranges::find_if(
      classes, [&](const VIPInfoData& vipClass) { return vipClass.VIPRangs().contains(standing->VIPGrade); });
  if (own == classes.end()) co_return;

  // Can't be empty, since the player's grade was just found in it, so first() and last() are
  // valid. Grades A, B and C read as "A~C", a single grade A as "A".
  const QStringList grades = own->VIPRangs();
  // The picture is chosen by the position of the class in the list, not by its id.
  VIPIconImg.Set(static_cast<int>(own - classes.begin()));
  VIPLvText->SetText(standing->VIPGrade);
  VIPClassText->SetText(NameOfMedal(classes, own->Id));
  VIPClassRangeText->SetText(grades.size() == 1 ? grades.first() : grades.first() + '~' + grades.last());
  // Stored before the button can appear, because a tap on it opens the club with this id.
  VIPActivityId = id;
  VipEventButton->setVisible(standing->NeedEffective != 0 || standing->NeedRecharge != 0);
}

// The passbook dot is set before any waiting. The conditions are requested only when the nickname
// dot is on; otherwise the bonus keeps its initial value and the hint is emptied.
Task<> PlayerInfoBlock::ShowReddot() {
  const auto read = bonusReads_.Begin();
  const auto dots = ActivityData::Instance().ActivityReddotData();
  PassbookDetailReddot.Set(dots && dots->IsFreeze);
  Decimal bonus;
  if (dots && dots->IsNickname) {
    const auto conditions = co_await BindReward::Conditions();
    if (!read.IsLatest()) co_return;
    bonus = BindReward::OnOffer(conditions, TaskRewardType::NICKNAME);
  }
  if (bonus <= 0) co_return RestNameBonusText->SetText({});
  RestNameBonusText->SetText(
      TextOf("RestNameBonus", {{"Currency", Money::Sign()}, {"Money", Money::Figure(bonus)}}));
}

void PlayerInfoBlock::EditName() {
  UIGlobal::DialogManager().ShowEditNameWnd([this, block = weak_from_this()](const QString& name) {
    // The popup may outlive this block. The weak pointer reveals that, and `kept` holds the block
    // while the name is written.
    if (const auto kept = block.lock(); kept && IsAlive())
      PlayerNameText->SetText(TextExtensions::StringTranscode(name));
    Run(PlayerInformation::Instance().RefreshPlayerInfoData());
  });
}

// The agent activity must exist even when the wheel activity is opened in its place. After
// ClosePersonalWnd only local values are used, since that call may take this block away.
void PlayerInfoBlock::OpenReferralPage() {
  const auto agent = AgentActivity();
  if (!agent) return UserNotices::ToastFault(QStringLiteral("UniversalAgent is null."));
  const auto wheel =
      ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::RecommendWheel);
  LobbyScene& lobby = *LobbyScene::Instance();
  lobby.ClosePersonalWnd();
  lobby.OpenAgentActivityPage((wheel ? wheel : agent)->ActivityId, {}, AgentTagType::Recommended);
}
