#include "wallet/deposit/DepositPage.h"

#include "account/login/WelcomeRewards.h"
#include "data/AskAgain.h"
#include "data/Balance.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/WebSocketEventManager.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/ServiceCaches.h"
#include "services/account/AccountService.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/offers/UnclaimedBonuses.h"
#include "services/activity/referral/ReferralWheel.h"
#include "services/rewards/ActivityCall.h"
#include "services/wallet/DepositService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "wallet/payment/AmountBonuses.h"

REGISTER_COMPONENT(DepositPage);

namespace {

bool WaitsToBeClaimed(const QString& activityId) {
  const auto& state = ActivityData::Instance().ActivityAndUnReceiveBonusData;
  if (!state || !state->UnReceiveAllBonusRecordResult) return false;
  const UnReceiveAllBonusRecordResult& waiting = *state->UnReceiveAllBonusRecordResult;
  return std::ranges::count(waiting.BonusMessage, activityId, &BonusMessage::messageId) > 0 ||
         std::ranges::count(waiting.LimitBonusMessages, activityId, &BonusMessage::messageId) > 0;
}

struct Cashback {
  std::vector<FirstRechargeCashbackConfigData> Tiers;
  Decimal Minutes;  // left for the deposit; 0 where the offer has no end
};

// The cashback that the player is promised for a first deposit, without tiers if he is promised none. Absent
// when that can't be told.
Task<std::optional<Cashback>> GetCashback() {
  if (!PlayerInformation::Instance().IsLogin()) co_return Cashback();
  const auto status =
      co_await DataOrToast("the activities' status", ActivityService::UserActivityStatusAsync());
  if (!status) co_return std::nullopt;
  ActivityData& activities = ActivityData::Instance();
  const auto listed = activities.GetActivityDataByActivityTypeFromList(ActivityType::FirstRechargeCashback);
  if (status->HasReceiveCashBackReceive || !listed) co_return Cashback();
  // The cached rewards may be from before the deposit that has earned the cashback.
  ServiceCaches::Drop({ActivityService::ActivityAndUnReceiveBonusCacheKey});
  co_await activities.GetActivityAndUnReceiveBonus();
  if (WaitsToBeClaimed(listed->ActivityId)) co_return Cashback();
  const auto detail = co_await activities.GetActivityDetailsAsync(listed->ActivityId);
  if (!detail) co_return std::nullopt;
  if (!detail->FirstRechargeCashback) co_return Cashback();
  co_return Cashback{detail->FirstRechargeCashback->BonusConfig,
                     detail->ExtJson().FirstRechargeCashbackCountDown};
}

// The rate of the referral bonus: a player's own, or what a visitor has won at the referral wheel. Absent
// when it couldn't be had.
Task<std::optional<Decimal>> GetReferralRate() {
  if (!PlayerInformation::Instance().IsLogin()) {
    const auto spin = PreferenceData::GetGuestRecommendWheelSpinResult();
    co_return spin ? spin->BonusRate : Decimal();
  }
  // Redeems the referral wheel's prize if the player's login couldn't.
  co_await WaitAtMost(kAsidePatienceMilliseconds, WelcomeRewards::AfterMemberLogin());
  const auto info = co_await DataOrToast("the player's amounts", AccountService::GetAmountInfo());
  if (!info) co_return std::nullopt;
  co_return info->RecommendWalletData ? info->RecommendWalletData->BonusMultiple : Decimal();
}

}  // namespace

void DepositPage::OnCreate() {
  BindAmount();
  OnTap(SubmitBtn, &DepositPage::SubmitDeposit);
  OnTap(ChatButton, [] { CustomerServiceController::OpenPopup(); });
  CustomerServiceController::HideWithoutPage(*ChatButton);
  OnTap(GuestUpgradeBtn, &DepositPage::ClickGuestUpgradeBtn);
  OnTap(RetryButton, [this] { Run(hasChannels_.Get() ? ClickRechargeChannel(SelectChannel) : Load()); });
  OnTap(RetryFieldsBtn, [this] { return ClickPayAccount(SelectedPayAccount); });
  Listen(Form->Changed, [this] { CheckAllDepositInput(); });
  Listen(ExternalWallet->OnBalanceRefresh, [this] { CheckAllDepositInput(); });
  const auto reload = [this] { Run(Attempt("a deposit's offers", [this] { return ReloadOffers(); })); };
  Listen(PlayerInformation::Instance().LoginStateChange, reload);
  Listen(ReferralRateChange(), reload);
  Keep(WebSocketEventManager::Instance().RegisterEventHandler(WebSocketEventManager::EventRECHARGE_ADD,
                                                              [this, reload](const QString&) {
                                                                // The cashback is for a first deposit only.
                                                                rules_.BonusConfigs.clear();
                                                                reload();
                                                              }));
  const auto fillGaps = [this] { Run(Attempt("a deposit's offers", [this] { return FillGaps(); })); };
  Listen(AskAgain(), fillGaps);
  // This event tells that money has moved, or that an offer's time is over.
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this, fillGaps] {
    if (IsEnabled()) fillGaps();
  });
}

// In a window above, the player may have won a bonus, used up a voucher or paid.
void DepositPage::OnEnable() {
  if (phase_ == Phase::Ready) Run(Attempt("a deposit's offers", [this] { return ReloadOffers(); }));
}

void DepositPage::SetData(const Decimal& defaultAmount, const Ref<ReliefRechargeResult>& relief,
                          Action backAction) {
  CloseAction = std::move(backAction);
  if (defaultAmount > 0) rules_.DefaultAmount = defaultAmount;
  rules_.ReliefResult = relief;
  UnitText->SetText(Money::Sign());
  Run(Load());
  Run(Attempt("the latest deposits",
              [this] { return WinPlayers->SetData(DepositWinPlayer::WinPlayerType::deposit); }));
}

void DepositPage::TakeUp(const Decimal& amount, const Ref<ReliefRechargeResult>& relief) {
  if (amount > 0) rules_.DefaultAmount = amount;
  if (relief) {
    SetRelief(relief);
    if (!relief->RechargeWays.isEmpty() && !relief->RechargeWays.contains(SelectChannel.Code))
      return Run(Load());
  }
  if (phase_ == Phase::Ready) SetAmount(amount > 0 ? rules_.StartingAmount() : rules_.SubmitAmount);
}

void DepositPage::SetRelief(const Ref<ReliefRechargeResult>& relief) {
  rules_.ReliefResult = relief;
  // A transfer that the page has begun asks for the rate also when the page has gone.
  if (!IsAlive()) return;
  DepositWayScroll->ShowBonuses(rules_.ReliefResult, MaxBonuDatas);
  if (phase_ != Phase::Ready) return;
  ShowQuickBonuses();
  ShowSubmitAmountResult();
}

Task<> DepositPage::Load() {
  // A channel that was chosen before and is still loading must not take the place of the one chosen here.
  const auto selection = selections_.Begin();
  Enter(Phase::Loading);
  aside_ = WaitAtMost(kAsidePatienceMilliseconds,
                      WhenAll({Attempt("a player's offers", [this] { return LoadPlayer(); }),
                               Attempt("the greatest bonuses", [this] { return LoadMaxBonuses(); }),
                               Attempt("the banks", [this] { return LoadBanks(); })}));
  const auto channels = co_await ValueOrToast("the ways to deposit",
                                              DepositService::GetRechargeChannels(DepositService::kNoAmount));
  if (!selection.IsLatest()) co_return;
  if (!channels) co_return GiveUp();
  hasFailed_.Set(false);
  RechargeChannels = *channels;
  std::erase_if(RechargeChannels, [](const RechargeChannelsData& channel) { return channel.Code.isEmpty(); });
  // The relief extra serves one order, and one in a channel that doesn't pay it would use it up.
  std::ranges::stable_partition(RechargeChannels, [this](const RechargeChannelsData& channel) {
    return rules_.ReliefResult && rules_.ReliefResult->RechargeWays.contains(channel.Code);
  });
  hasChannels_.Set(!RechargeChannels.empty());
  if (RechargeChannels.empty()) co_return Enter(Phase::Unavailable);
  ShowChannels();
  co_await ClickRechargeChannel(RechargeChannels.front());
}

// Shows that the page couldn't load. Its retry button then loads all of it.
void DepositPage::GiveUp() {
  hasFailed_.Set(true);
  hasChannels_.Set(false);
  Enter(Phase::Unavailable);
}

Task<> DepositPage::LoadMaxBonuses() {
  const auto bonuses =
      co_await ValueOrToast("the greatest bonuses", DepositService::GetAllPayAccountMaxBonus());
  if (!IsAlive() || !bonuses) co_return;
  MaxBonuDatas = *bonuses;
  DepositWayScroll->ShowBonuses(rules_.ReliefResult, MaxBonuDatas);
}

Task<> DepositPage::LoadBanks() {
  const auto banks = co_await DataOrToast("the banks", DepositService::GetBankList());
  if (!banks.empty()) BankLists = banks;
}

Task<> DepositPage::LoadPlayer() {
  playerOnItsWay_ = FetchPlayer();
  return *playerOnItsWay_;
}

// Loads the player's vouchers and bonuses. What can't be loaded stays as it was.
Task<> DepositPage::FetchPlayer() {
  const auto load = playerLoads_.Begin();
  const PlayerSession::Ticket session;
  // Another player's voucher or extra must not travel with an order, however long this player's own vouchers
  // take to load.
  if (!loadedFor_.IsCurrent()) {
    if (rules_.ReliefResult && rules_.ReliefResult->IsAnothers()) SetRelief(nullptr);
    rules_.CashVoucherConfig.reset();
    rules_.UseCashVoucherDatas.clear();
    rules_.BonusConfigs.clear();
    quickBonuses_.clear();
    ShowReferralRate(0);
    TakeAmount(rules_.SubmitAmount, 0);
  }
  GuestUpgradeTipUnit->setVisible(PlayerInformation::Instance().IsGuest());
  Run(Attempt("the first deposit's cashback", [this] { return GetFirstRechargeCashbackInfo(); }));

  const auto referral = GetReferralRate();
  const auto config = co_await ValueOrToast("the vouchers' settings", AccountService::GetConfig());
  std::optional<std::vector<CashVoucherData>> vouchers(std::in_place);
  if (config && *config && (*config)->IsActive)
    vouchers = co_await ValueOrToast("the vouchers", DepositService::GetCanUseList());
  if (!load.IsLatest() || !IsAlive()) co_return;

  loadedFor_ = session;
  hasOffers_ = config && vouchers;
  if (hasOffers_) {
    const auto left = std::ranges::find(*vouchers, std::exchange(spentVoucher_, {}), &CashVoucherData::Id);
    if (left != vouchers->end()) rules_.VoucherChoice = left->Id;
    rules_.CashVoucherConfig = *config;
    rules_.UseCashVoucherDatas = *vouchers;
    rules_.PickVoucher(LobbyGameListData::Instance().SiteNow());
  }
  ShowSubmitAmountResult();
  bonusOnItsWay_ = AskForBonus(0);

  const std::optional<Decimal> rate = co_await referral;
  if (!load.IsLatest() || !IsAlive() || !rate) co_return;
  ShowReferralRate(*rate);
  ShowSubmitAmountResult();
}

void DepositPage::ShowReferralRate(const Decimal& rate) {
  const auto wheel = ActivityData::Instance().RecommendWheelData();
  rules_.ReferralRate = wheel || !PlayerInformation::Instance().IsLogin() ? rate : Decimal();
  rules_.ReferralLimit =
      wheel && wheel->MaxBonusLimit > 0 ? std::optional(wheel->MaxBonusLimit) : std::nullopt;
  RecommendWalletText->SetText(rate > 0 ? TextOf("ReferralBonus") + " +" + Money::Figure(rate * 100) + "% " +
                                              TextOf("BonusTitle")
                                        : QString());
}

Task<> DepositPage::LoadQuickBonuses() {
  const auto load = quickBonusLoads_.Begin();
  const auto promised = co_await GetQuickAmountBonusListAsync(SelectChannel.Code, SelectChannel.QuickAmounts);
  if (!load.IsLatest() || !IsAlive()) co_return;
  if (promised) quickBonuses_ = *promised;
  if (phase_ == Phase::Ready) ShowQuickBonuses();
}

// Loads the vouchers and bonuses anew. What the player has entered stays.
Task<> DepositPage::ReloadOffers() {
  const auto player = LoadPlayer();
  if (phase_ == Phase::Ready) co_await LoadQuickBonuses();
  co_await player;
}

// Loads the offers anew once the load that is running has ended: it may be slow, or tell how an order has
// ended. However often money moves meanwhile, only one load follows.
Task<> DepositPage::FillGaps() {
  const auto fill = fills_.Begin();
  while (IsLoadingPlayer()) co_await *playerOnItsWay_;
  if (!fill.IsLatest() || !IsAlive()) co_return;
  const auto maxBonuses = LoadMaxBonuses();
  co_await ReloadOffers();
  co_await maxBonuses;
}

Task<> DepositPage::GetFirstRechargeCashbackInfo() {
  const auto load = cashbackLoads_.Begin();
  const auto cashback = co_await GetCashback();
  if (!load.IsLatest() || !IsAlive() || !cashback) co_return;
  rules_.BonusConfigs = cashback->Tiers;
  ShowSubmitAmountResult();
  FollowCashback(cashback->Minutes);
}

void DepositPage::FollowCashback(const Decimal& minutes) {
  const auto& player = PlayerInformation::Instance().PlayerData();
  const auto end = PreferenceData::GetFirstRechargeCashbackTime(player ? player->Uid : QString(), minutes);
  if (!end) return cashbackTime_.Stop();
  cashbackTime_.Start(*end, [](auto) {}, RefreshAfterOffer);
}

void DepositPage::ShowChannels() {
  DepositWayScroll->SetData(RechargeChannels, rules_.ReliefResult, MaxBonuDatas,
                            [this](const RechargeChannelsData& channel) {
                              if (!IsInUse(channel.Code, SelectChannel.Code))
                                Run(ClickRechargeChannel(channel));
                            });
}

// Whether the tapped channel or account is in use already: a second tap leaves what the player has filled in.
// An outside wallet never counts as in use, so that a tap asks it anew.
bool DepositPage::IsInUse(const QString& tapped, const QString& selected) const {
  return phase_ == Phase::Ready && !lacksForm_.Get() && !tapped.isEmpty() && tapped == selected &&
         SelectChannel.Code != DepositExternalWallet::kChannelCode;
}

Task<> DepositPage::ClickRechargeChannel(RechargeChannelsData channel) {
  const auto selection = selections_.Begin();
  SelectChannel = channel;
  PaymentWayScroll->SetData({}, {});
  Enter(phase_ == Phase::Ready || phase_ == Phase::Switching ? Phase::Switching : Phase::Loading);
  quickBonuses_.clear();
  const auto bonuses = WaitAtMost(kAsidePatienceMilliseconds, LoadQuickBonuses());
  const auto answer =
      co_await ValueOrToast("the channel's accounts",
                            DepositService::GetRechargeByChannel(channel.Code, DepositService::kNoAmount));
  co_await bonuses;
  if (aside_) co_await *aside_;
  if (!selection.IsLatest()) co_return;
  hasFailed_.Set(!answer);
  const auto data = answer.value_or(nullptr);
  if (!data || data->PayAccounts.empty()) co_return Enter(Phase::Unavailable);

  rules_.ChannelCode = channel.Code;
  rules_.ChannelAmounts = data->QuickMoneyListAndDepositPlayers;
  rules_.TakesTypedAmounts = data->ManualInput;
  PaymentWayScroll->SetData(data->PayAccounts, [this](const PayAccount& account) {
    if (!IsInUse(account.Id, SelectedPayAccount.Id)) Run(ClickPayAccount(account));
  });
  co_await ClickPayAccount(data->PayAccounts.front());
}

Task<> DepositPage::ClickPayAccount(PayAccount account) {
  const auto selection = selections_.Begin();
  if (phase_ == Phase::Ready) Enter(Phase::Switching);
  std::erase_if(account.SupportTypesModel, std::not_fn(&PayTypeListData::Status));
  const auto fields = co_await GetForm(account);
  if (!selection.IsLatest()) co_return;

  SelectedPayAccount = account;
  rules_.Limits = {account.SingleMin, account.SingleMax};
  lacksForm_.Set(!fields);
  if (fields) Form->SetData(account.Id, account.SupportTypesModel, *fields, BankLists);
  if (SelectChannel.Code == DepositExternalWallet::kChannelCode) ExternalWallet->Show(account.Id);
  for (ButtonItem* button : {SubmitBtn.Get(), CheckRuleBtn.Get()})
    button->SetCaption(TextOf("DepositPageTitle") + ' ' + account.Name);
  ShowLimits();
  Enter(Phase::Ready);
  MakeQuickMoneyItem();
}

// The fields of the account's form. Absent when they couldn't be had, which mustn't look like an account that
// asks nothing. A transfer has its form in the transfer window, and may need the banks for it.
Task<std::optional<std::vector<TransferFieldData>>> DepositPage::GetForm(PayAccount account) {
  std::optional<std::vector<TransferFieldData>> fields(std::in_place);
  if (!IsTransfer(account)) {
    const QString typeCode =
        account.SupportTypesModel.empty() ? QString() : account.SupportTypesModel.front().Code;
    fields = co_await ValueOrToast("the form's fields",
                                   DepositService::GetGetFields(account.ChannelCode, typeCode));
    if (!fields) co_return std::nullopt;
    std::ranges::stable_sort(*fields, {}, &TransferFieldData::OrderNum);
  }
  // The banks may have failed to load with the page, and without them the player couldn't choose his.
  if (BankLists.empty() && std::ranges::any_of(IsTransfer(account) ? account.TransferFields : *fields,
                                               &TransferFieldData::IsBankChoice)) {
    const auto banks = co_await ValueOrToast("the banks", DepositService::GetBankList());
    if (!banks) co_return std::nullopt;
    BankLists = *banks;
  }
  co_return fields;
}

// Clears what belongs to the account before, so that none of it is used while another is on its way.
void DepositPage::Enter(Phase phase) {
  static constexpr const char* kNames[] = {"loading", "switching", "ready", "unavailable"};
  phase_ = phase;
  if (phase != Phase::Ready) {
    bonusRequests_.Drop();
    lacksForm_.Set(false);
    Form->Clear();
    ExternalWallet->Hide();
  }
  shownPhase_.Set(kNames[static_cast<int>(phase)]);
  CheckAllDepositInput();
}

void DepositPage::CheckAllDepositInput() {
  const bool isComplete = IsComplete();
  SubmitBtn->setVisible(isComplete);
  CheckRuleBtn->setVisible(!isComplete);
}

bool DepositPage::IsComplete() const {
  return phase_ == Phase::Ready && !lacksForm_.Get() && rules_.SubmitAmount > 0 && Form->PassesRules() &&
         (SelectChannel.Code != DepositExternalWallet::kChannelCode || ExternalWallet->Balance() > 0 ||
          !PlayerInformation::Instance().IsLogin());
}

void DepositPage::ClickGuestUpgradeBtn() {
  UIGlobal::DialogManager().ShowPopGuestToFormal([this, self = shared_from_this()] {
    Close();
    if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->BackToLobbyHomeWnd();
  });
}

Task<std::optional<std::vector<QuickAmountBonusData>>> DepositPage::GetQuickAmountBonusListAsync(
    const QString& channelCode, const std::vector<Decimal>& amounts) {
  return AmountBonusesOf(
      [&] { return DepositService::GetRechargeQuickAmountBonusList(channelCode, amounts); });
}

bool DepositPage::IsTransfer(const PayAccount& account) {
  return account.ChannelType == PayChannelType::BANK_TRANSFER ||
         account.ChannelType == PayChannelType::THIRD_PARTY_TRANSFER;
}
