/*
 * Decides for each entry step whether there is something to show, and opens it. Play looks the
 * step up in kSteps and returns its coroutine, which typically checks local conditions first, then
 * asks the services, and returns without a popup when a reply is missing or failed. What remains
 * goes to run.Show, which waits for the popup's turn. Openers may capture a step's locals by
 * reference, because these live in the coroutine's frame and the step is suspended until Show
 * ends.
 */
#include "shell/entry/EntrySteps.h"

#include "data/DataOrLog.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "data/news/NewsCenterData.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/offers/ProfitLossDisplay.h"
#include "services/activity/referral/ReferralWheel.h"
#include "services/activity/welcome/RegisterWheel.h"
#include "services/news/NewsCenterService.h"
#include "services/site/AdvertisementService.h"
#include "shell/entry/ActivityEntryPopups.h"
#include "shell/entry/AdvertisementRules.h"
#include "shell/entry/AfterGameSteps.h"
#include "shell/entry/PacketQueue.h"
#include "shell/entry/PopupTurn.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"

namespace EntrySteps {
namespace {

using Action = EntryRun::Action;

DialogManager& Dialogs() {
  return UIGlobal::DialogManager();
}

bool IsLoggedIn() {
  return PlayerInformation::Instance().IsLogin();
}

// Whether the player gets the popups for new ones. With an account he couldn't claim what they promise.
bool IsNewcomer() {
  return !IsLoggedIn() && PreferenceData::IsFirstTimeOpenApp();
}

// Whether the home page is loaded. It needn't be in front.
bool IsHomeLoaded() {
  return LobbyScene::Instance()->CheckLobbyComponentInstanceDict(LobbyWindows::LobbyHomeWndAssets.AssetsName);
}

// Nothing is awaited here, so the run goes straight on to the next step. The co_return is what
// makes the function a coroutine.
Task<> RememberMultipleAccount(EntryRun&) {
  PlayerInformation::Instance().RememberMultipleAccounts({});
  co_return;
}

// There is no condition here because PopupProcess::IsDue holds it: the step must have been made
// due and the player's data must be loaded.
Task<> ResetPassword(EntryRun& run) {
  co_await run.Show([](Action next) { PlayerInformation::Instance().ShowResetPasswordPop(next); });
}

Task<> SwitchLanguage(EntryRun& run) {
  if (IsLanguageDue())
    co_await run.Show([](Action next) { LobbyScene::Instance()->OpenSwitchLanguage(next); });
}

// A new player's bonuses are told in their turn, whatever becomes of this run.
Task<> GuestRegisterAndLoginBonus(EntryRun&) {
  co_await PopupTurn::UntilGone("a new player's bonuses", GetGuestRegisterAndLoginBonusReward);
}

// The checks that need no server come first, so a player with an account causes no request. The
// activity info is fetched anew before the wheel is read from it, even if some is already loaded.
Task<> RegisterWheel(EntryRun& run) {
  ActivityData& activities = ActivityData::Instance();
  if (!IsNewcomer() || !activities.IsFirstOpenPopupRegisterWheel()) co_return;
  co_await activities.GetActivityInfo();
  const auto wheel = activities.RegisterWheelInfoData();
  if (!wheel || !wheel->IsActive) co_return;
  // A prize that an earlier visit has promised is shown again, because another spin would replace it.
  const auto prize = PreferenceData::RegisterWheelDetail();
  co_await run.Show([&](Action next) {
    ActivityData::IsRegisterWheelAward(prize) ? Dialogs().ShowRegisterWheelAward(prize, next)
                                              : Dialogs().ShowPopupRegisterWheel(next);
  });
}

Task<> RegisterWheelResult(EntryRun& run) {
  // The name is read once before the first wait, so the prize that is checked, shown and forgotten
  // below is the same player's throughout.
  const QString player = PlayerSession::Name();
  // A prize that was stored without a name belongs to the player who is logged in.
  if (IsLoggedIn() && PreferenceData::RegisterWheelReceived({})) PreferenceData::GiveWheelPrizesTo(player);
  if (!PreferenceData::RegisterWheelReceived(player)) co_return;
  ActivityData& activities = ActivityData::Instance();
  const auto prize = PreferenceData::RegisterWheelDetail(player);
  // The check below needs the voucher config, so it is fetched first, and the request is spared
  // when vouchers are switched off.
  if (activities.IsEnableCashVoucherByRegister()) co_await activities.GetCashVoucherConfig();
  if (!activities.IsRegisterWheelAwardThereAtLeastOne(prize, activities.CashVoucherConfigData)) co_return;
  co_await run.Show([&](Action next) {
    Dialogs().ShowRegisterWheelAward(prize, next, true);
    // The stored prize is forgotten when the popup opens. A run that is cut short while it waits
    // for its turn leaves the prize for a later one.
    PreferenceData::ForgetRegisterWheel(player);
  });
}

Task<> EventAndRewardTip(EntryRun& run) {
  const auto tip = ActivityData::Instance().ActivityUnReceiveTipData;
  if (tip && tip->SwitchOpen)
    co_await run.Show(
        [](Action next) { Dialogs().ShowPopupEventAndRewardTips(EventAndRewardTab::Activity, next); });
}

// Goes through PopupTurn instead of run.Show, so the step isn't entered in the greeting's Shown,
// and a later run of the same greeting plays it again.
Task<> VIPUpLevel(EntryRun&) {
  co_await PopupTurn::UntilGone("a level-up", [](Action next) { Dialogs().ShowVIPUpLevel(next); });
}

// The check yields the opener itself, or an empty value when there is nothing to remind of.
Task<> FreezeBonusTips(EntryRun& run) {
  if (const auto reminder = co_await ActivityEntryPopups::OpenPopFreezeBonusTips())
    co_await run.Show(reminder);
}

// Text that can't be parsed is logged and counts as an empty list, so the messages are then shown
// again rather than the step failing.
std::vector<QString> SeenNewsIds() {
  const QString stored = PreferenceData::OwnText(PreferenceData::NewsReciveIdsKey);
  try {
    if (!stored.isEmpty()) return Json::Read<std::vector<QString>>(stored);
  } catch (const JsonError&) {
    LogError("the ids of the news that were shown", std::current_exception());
  }
  return {};
}

// Shows the messages whose ids aren't stored yet, and afterwards stores the ids of the whole
// reply. With a and b stored and a reply of b and c, the popup shows c and the stored list becomes
// b and c. An id that the server has stopped sending thus drops out, which keeps the list from
// growing without end.
Task<> NewsCenter(EntryRun& run) {
  if (!IsHomeLoaded() || !IsLoggedIn()) co_return;
  const auto reply = co_await NewsCenterService::GetNewCenterPopupDetail();
  // The run may have ended during the request. Going on would put messages into NewsCenterData
  // that were fetched for a player or a page that is gone.
  if (!reply || !reply->IsSuccess() || run.IsOver()) co_return;
  const std::vector<QString> seen = SeenNewsIds();
  std::vector<NewsCenterDetailData> unseen;
  std::vector<QString> ids;
  for (const NewsCenterDetailData& news : reply->Data) {
    if (std::ranges::count(seen, news.Id) == 0) unseen.push_back(news);
    ids.push_back(news.Id);
  }
  // This comes before the check for an empty list, so that NewsCenterData is updated also when
  // nothing is new.
  NewsCenterData::Instance().UpdateDetailDatas(unseen);
  if (unseen.empty()) co_return;
  // Show gives true when next was run. If the run ends before that, the ids aren't stored, and the
  // messages come up again at a later greeting.
  const bool isClosed = co_await run.Show([&](Action next) {
    // A push may have shown some of the messages in the meantime.
    std::erase_if(unseen, [](const auto& news) { return NewsCenterData::Instance().HasPoppedUp(news.Id); });
    // With nothing left to show, next is run at once. That counts as closed, so the ids are stored
    // in this case too.
    unseen.empty() ? next() : Dialogs().ShowPopupNewsCenter(unseen, 0, next);
  });
  if (isClosed)
    PreferenceData::SetOwnText(PreferenceData::NewsReciveIdsKey, QString::fromUtf8(Json::Write(ids)));
}

// One turn covers the whole queue, because ShowAll opens a single popup that takes one packet
// after another. The function type that Show expects drops ShowAll's result.
Task<> Packet(EntryRun& run) {
  if (!PacketData::Instance().PacketUnitDatas.empty()) co_await run.Show(PacketQueue::ShowAll);
}

// The daily toggle and the other local conditions come before the request. Of several activities
// of this type in the reply, the first is taken, and it must have at least one bonus configured.
Task<> FirstRechargeCashback(EntryRun& run) {
  if (!IsLoggedIn() || !IsHomeLoaded() ||
      !PreferenceData::IsShowToggleByToDay(PreferenceData::IsShowPopupFirstRechargeCashbackKey))
    co_return;
  const auto reply = co_await ActivityService::GetActivityPopupAsync();
  if (!reply || !reply->IsSuccess()) co_return;
  const auto offer =
      std::ranges::find(reply->Data, ActivityType::FirstRechargeCashback, &ActivityDetailData::ActivityType);
  if (offer == reply->Data.end() || !offer->FirstRechargeCashback ||
      offer->FirstRechargeCashback->BonusConfig.empty())
    co_return;
  co_await run.Show([&](Action next) {
    // The popup gets a copy of its own, because the reply is destroyed together with this
    // coroutine.
    Dialogs().ShowPopupFirstRechargeCashback(std::make_shared<ActivityDetailData>(*offer), next);
  });
}

// The popup takes an ActivityDetailData, but this service answers with another type, so one is
// built from the reply. Fields that aren't assigned below keep their defaults.
Task<> ProfitLoss_FirstRecharge(EntryRun& run) {
  if (!IsLoggedIn() || !IsHomeLoaded()) co_return;
  const auto reply = co_await ActivityService::GetProfitLossDisplayInfoAsync();
  if (!reply || !reply->IsSuccess() || !reply->Data || !reply->Data->ProfitLossDetailVo) co_return;
  const auto activity = std::make_shared<ActivityDetailData>();
  activity->ActivityId = reply->Data->MessageId;
  activity->ActivityName = reply->Data->ActivityName;
  activity->ProfitLossDetailData = reply->Data->ProfitLossDetailVo;
  co_await run.Show([&](Action next) { Dialogs().ShowPopupDailyLossCompensation(activity, next); });
}

// A guest may spin as long as he is a newcomer and has no stored spin result, which needs no
// request. A player with an account needs both counts to be other than zero: 2 spins with 0
// rewards gives false, and so does a request that brings no data.
Task<bool> CanSpinReferralWheel() {
  if (!IsLoggedIn()) co_return IsNewcomer() && !PreferenceData::GetGuestRecommendWheelSpinResult();
  const auto player =
      co_await DataOrLog("the player's spins", ActivityService::GetRecommendRoulettePlayerInfoAsync());
  co_return player && player->SpinCount != 0 && player->RewardCount != 0;
}

// The activity info is fetched here just when none is loaded yet. The daily limit applies while
// ShowAgainSwitch is on; with the switch off the preference isn't consulted.
Task<> RecommendRoulette(EntryRun& run) {
  if (!IsHomeLoaded()) co_return;
  ActivityData& activities = ActivityData::Instance();
  if (!activities.ActivityInfoData) co_await activities.GetActivityInfo();
  const auto wheel = activities.RecommendWheelData();
  if (!wheel || !wheel->IsActive ||
      (wheel->ShowAgainSwitch && !PreferenceData::IsShowRecommendWheelByToDay()))
    co_return;
  if (co_await CanSpinReferralWheel())
    co_await run.Show([](Action next) { Dialogs().ShowPopRecommendRoulettePage(next); });
}

// Three requests run one after another, and a failure of one ends the step before the next is
// sent. Of the activity list only its success is looked at here. Due decides whether to open at
// all, while the popup receives the complete config and ads.
Task<> PublicityPopupAds(EntryRun& run) {
  if (run.HasOfferedDeposit() || !IsHomeLoaded()) co_return;
  const auto activities = co_await ActivityService::GetActivityListAsync();
  if (!activities || !activities->IsSuccess()) co_return;
  const auto config = co_await AdvertisementService::GetPlayerPopUpConfigData();
  if (!config || !config->IsSuccess()) co_return;
  const auto ads = co_await AdvertisementService::GetPlayerPopUpDatas();
  if (!ads || !ads->IsSuccess() || AdvertisementRules::Due(config->Data, ads->Data).empty()) co_return;
  co_await run.Show(
      [&](Action next) { Dialogs().ShowPopPublicityADFullPage(config->Data, ads->Data, next); });
}

Task<> PopupSign(EntryRun& run) {
  if (co_await ActivityEntryPopups::CheckOpenSign())
    co_await run.Show([](Action next) { Dialogs().ShowPopupSignIn(next); });
}

Task<> PopLogin(EntryRun& run) {
  if (!PlayerInformation::Instance().IsLogin())
    co_await run.Show([](Action next) { Dialogs().ShowPopLogin({}, next); });
}

// A greeting on the home page builds its list from the enum's values from 1 up to End, so a new
// value between them needs an entry here.
const std::map<PlayEventType, Task<> (*)(EntryRun&)> kSteps = {
    {PlayEventType::RememberMultipleAccount, RememberMultipleAccount},
    {PlayEventType::ResetPassword, ResetPassword},
    {PlayEventType::SwitchLanguage, SwitchLanguage},
    {PlayEventType::GuestRegisterAndLoginBonus, GuestRegisterAndLoginBonus},
    {PlayEventType::RegisterWheel, RegisterWheel},
    {PlayEventType::RegisterWheelResult, RegisterWheelResult},
    {PlayEventType::EventAndRewardTip, EventAndRewardTip},
    {PlayEventType::VIPUpLevel, VIPUpLevel},
    {PlayEventType::FreezeBonusTips, FreezeBonusTips},
    {PlayEventType::NewsCenter, NewsCenter},
    {PlayEventType::Packet, Packet},
    {PlayEventType::ExitGameInsufficientBalance, AfterGameSteps::InsufficientBalance},
    {PlayEventType::FirstRechargeCashback, FirstRechargeCashback},
    {PlayEventType::ProfitLoss_FirstRecharge, ProfitLoss_FirstRecharge},
    {PlayEventType::ReliefRecharge, AfterGameSteps::ReliefRecharge},
    {PlayEventType::RecommendRoulette, RecommendRoulette},
    {PlayEventType::PublicityPopupAds, PublicityPopupAds},
    {PlayEventType::PopupSign, PopupSign},
    {PlayEventType::PopLogin, PopLogin},
};

}  // namespace

// at throws std::out_of_range for a step without an entry. EntryRun::Play calls this inside its
// try block, so such a step is logged and the run goes on with the next.
Task<> Play(EntryRun& run, PlayEventType step) {
  return kSteps.at(step)(run);
}

}  // namespace EntrySteps
