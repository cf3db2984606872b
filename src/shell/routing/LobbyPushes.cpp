// What the lobby does with the pushes that the app root hands on. Content that lacks what its type needs is
// an error, and such a push reaches no window.

#include "app/push/PushDispatcher.h"
#include "app/tracking/UserTracking.h"
#include "data/LobbyGameListData.h"
#include "data/WebSocketEventManager.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ActivityDetail.h"
#include "services/wallet/DepositService.h"
#include "shell/entry/PacketQueue.h"
#include "shell/entry/PopupProcess.h"
#include "shell/floating/FloatingActionButtonManager.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "shell/routing/RewardPlace.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"

namespace {

using Pushes = WebSocketEventManager;
using PushedBonus = LobbyGameListData::WebSocketActivityData;
using PushedJackpot = LobbyGameListData::WebSocketJackpotData;

struct WSNofityDepostitSuccessBurialPoint {
  bool First = false;
  QString Data;  // the JSON of a BurialPointData

  static constexpr auto Fields() {
    using Self = WSNofityDepostitSuccessBurialPoint;
    return std::tuple(Field("first", &Self::First), Field("data", &Self::Data));
  }
};

// Paid bonuses of which the player hasn't been told yet. The list is emptied when its popup opens.
struct UntoldBonuses {
  std::vector<ActivityBonusData> Lines;
  PlayerSession::Owner Owner;

  bool IsWaiting() const { return !Lines.empty() && Owner.Now() == PlayerSession::Presence::Here; }
};
std::weak_ptr<UntoldBonuses> untoldBonuses;
// The bonuses that were paid on a page above a game. Only they are told there.
std::weak_ptr<UntoldBonuses> untoldAboveGame;

Subscription betRewardAfterActivity;
// Lives while the bet reward waits for its turn. Every bet of a game asks for the reward, but it is shown
// once.
std::weak_ptr<void> waitingBetReward;

LobbyGameListData::WebSocketInfoData& PushedFigures() {
  return LobbyGameListData::Instance().WebSocketInfo;
}

std::optional<QString> TextIn(const QString& content, const char* key) {
  const auto object = Json::Read<JsonValue>(content);
  const JsonValue* const member = object.IsObject() ? object.Find(QString::fromLatin1(key)) : nullptr;
  return member ? std::optional(member->ToText()) : std::nullopt;
}

QString NeededText(const QString& content, const char* key) {
  if (const auto text = TextIn(content, key)) return *text;
  throw std::runtime_error(std::string("the push has no ") + key);
}

void OnVipUp(const QString& content) {
  const QString oldLevel = NeededText(content, "old");
  const QString newLevel = NeededText(content, "new");
  PushedFigures().IsUpVIP = true;
  // Promotions that wait for their popup add up to one jump.
  if (PushedFigures().OldVIPLevel.isEmpty()) PushedFigures().OldVIPLevel = oldLevel;
  PushedFigures().NewVIPLevel = newLevel;
  UIGlobal::DialogManager().ShowVIPUpLevel();
}

void OnJackpotPool(const QString& content) {
  if (const auto pool = Decimal::Parse(content))
    ActivityData::Instance().SetJackpotPool(PushedFigures().JackpotPool = *pool);
}

void OnJackpotWallet(const QString& content) {
  if (const auto coins = Decimal::Parse(content)) PushedFigures().GameCurrency = *coins;
}

void OnExchangeStatus(const QString& content) {
  PushedFigures().Jackpot = Json::Read<Ref<PushedJackpot>>(content);
}

void AddForBetReward(Decimal& sum, const QString& content) {
  if (const auto amount = Decimal::Parse(content)) sum += *amount;
  LobbyScene::Instance()->ShowPopBetReward();
}

// Shows the news in its turn. What comes during a game is told after the greetings that follow it.
void Announce(PopupProcess::Opener popup, const PlayerSession::Owner& owner = {}) {
  const bool isInGame = LobbyScene::Instance()->IsCurrentWnd(LobbyWindows::PlayGameWndAssets.AssetsName);
  isInGame ? PopupProcess::RegisterWebSocketEvent(std::move(popup), owner)
           : PopupProcess::ShowRewardInTurn(std::move(popup), {}, owner);
}

void ShowPushedVoucher(const QString& content) {
  const Decimal value = Decimal::Parse(NeededText(content, "value")).value_or(0);
  const bool isRate = NeededText(content, "currency") == "rate";
  Announce(
      [worth = isRate ? Money::Figure(value * 100) + '%' : Money::Text(value)](PopupProcess::Action next) {
        UIGlobal::DialogManager().ShowPopupCashVoucher(worth, std::move(next));
      });
}

bool IsAboveGame() {
  const LobbyScene& lobby = *LobbyScene::Instance();
  const QString& game = LobbyWindows::PlayGameWndAssets.AssetsName;
  return lobby.CheckLobbyComponentInstanceDict(game) && !lobby.IsCurrentWnd(game);
}

void TellTogether(const ActivityBonusData& line, const PlayerSession::Owner& owner) {
  std::weak_ptr<UntoldBonuses>& waiting = IsAboveGame() ? untoldAboveGame : untoldBonuses;
  const bool isHere = owner.Now() == PlayerSession::Presence::Here;
  if (const auto others = waiting.lock(); isHere && others && others->IsWaiting())
    return others->Lines.push_back(line);
  const auto untold = std::make_shared<UntoldBonuses>(UntoldBonuses{{line}, owner});
  waiting = untold;
  const auto show = [untold](PopupProcess::Action next) {
    const auto lines = std::exchange(untold->Lines, {});
    DialogManager& dialogs = UIGlobal::DialogManager();
    // Several bonuses stand in one list, where none is left unread behind an arrow.
    lines.size() == 1 ? dialogs.ShowPopupBonus(lines, {}, std::move(next))
                      : dialogs.ShowPopActivityMultipleAward(lines, {}, std::move(next));
  };
  Announce(show, owner);
}

Task<> ShowPushedBonus(PushedBonus bonus, bool isDefrost) {
  const PlayerSession::Owner owner;
  // The bonus was paid, so the player is told of it even if its activity has gone.
  ApiReply<ActivityDetailData> activity;
  try {
    activity = co_await ActivityService::GetActivityDetailsAsync(bonus.ActivityId);
  } catch (...) {
    LogError("the activity of a pushed bonus", std::current_exception());
  }
  if (owner.Now() == PlayerSession::Presence::Replaced || !LobbyScene::Instance()) co_return;
  const auto detail = activity ? activity->Data : nullptr;
  ActivityBonusData line;
  line.BonusItemType =
      bonus.Currency == "wallet" ? RouletteBonusItemType::FixedBrl : RouletteBonusItemType::RandomJackpot;
  line.BonusNumber = bonus.Amount;
  if (detail) line.BonusName = detail->ActivityName;
  const bool isFrozen = bonus.BonusSendWay == "freeze" && !isDefrost;
  // A frozen bonus asks for some turnover, also where nobody says how much.
  const Decimal audit = isDefrost ? Decimal() : detail ? detail->Audit : Decimal(isFrozen ? 1 : 0);
  RewardPlace::Settle(line, isFrozen ? ActivityBonusSendWayEnum::Freeze : ActivityBonusSendWayEnum::Withdraw,
                      audit, bonus.PopupType);
  TellTogether(line, owner);
}

// Tells the player of paid money, whatever it was paid for.
void OnBonus(const QString& content, bool isDefrost) {
  if (TextIn(content, "activity_type") == "cash_voucher") return ShowPushedVoucher(content);
  const auto bonus = Json::Read<PushedBonus>(content);
  // Without an amount there is nothing to tell.
  if (bonus.Amount > 0) Forget("a pushed bonus", ShowPushedBonus(bonus, isDefrost));
}

void OnFirstRecommendCoin(const QString& content) {
  ActivityBonusData line;
  line.BonusItemType = RouletteBonusItemType::FixedBrl;
  line.BonusNumber = Json::Read<PushedJackpot>(content).Amount;
  const auto show = [line](PopupProcess::Action next) {
    UIGlobal::DialogManager().ShowPopFirseGetFreezeBonusAward(line, std::move(next));
  };
  const bool isBackFromGame = PopupProcess::IsDue(PlayEventType::ReliefRecharge);
  isBackFromGame ? PopupProcess::ShowRewardInTurn(show) : PopupProcess::RegisterWebSocketEvent(show);
}

// Builds the floating buttons anew, because they show the packets and the newcomer's terms of the time when
// they were built.
Task<> RebuildButtonsAfter(Task<> fetch) {
  co_await fetch;
  if (auto* const buttons = FloatingActionButtonManager::Instance()) buttons->UpdateDataCallBack();
}

Task<> RefreshAndShowPackets() {
  co_await RebuildButtonsAfter(PacketQueue::Refresh());
  PacketQueue::ShowInTurn();
}

void OnPacket(const QString&) {
  Forget("a pushed red packet", RefreshAndShowPackets());
}

// The trackers hear of a deposit only once the server has forgotten it, and so only once.
Task<> DeleteBurialPointAsync(QString content) {
  try {
    const auto deposits = Json::Read<std::vector<WSNofityDepostitSuccessBurialPoint>>(content);
    const auto reply = co_await DepositService::DeleteBurialPointAsync();
    if (!reply || !reply->IsSuccess() || !reply->Data)
      co_return UserNotices::ToastRefusal(reply ? reply->Message : QString());
    const QString currency = LobbyGameListData::Instance().MainCurrency();
    for (const auto& deposit : deposits) {
      const Decimal value = Json::Read<DepositService::BurialPointData>(deposit.Data).Value;
      if (deposit.First) {
        UserTracking::Instance().FirstDepositSuccess(value, currency);
      } else {
        UserTracking::Instance().DepositSuccess(value, currency);
      }
    }
  } catch (...) {
    LogError("tracking a deposit", std::current_exception());
  }
}

void OnDepositSuccess(const QString& content) {
  Forget("the rewards after a deposit", ActivityData::Instance().RefreshRewards());
  Forget("the red packets after a deposit", RebuildButtonsAfter(PacketQueue::Refresh()));
  Forget("tracking a deposit", DeleteBurialPointAsync(content));
}

void OnProfitLossRecharge(const QString& content) {
  const QString amount = NeededText(content, "amount");
  const auto deposit = Decimal::Parse(amount);
  QString ratio = NeededText(content, "v_profit_loss_recharge_ratio");
  if (ratio.isEmpty()) return;
  if (!ratio.endsWith('%')) ratio += '%';
  const QString text =
      TextOf("ProfitLossRechargeText", {{"Currency", Money::Sign()},
                                        {"Deposit", deposit ? Money::Figure(*deposit) : amount},
                                        {"Ratio", ratio}});
  PopupProcess::ShowInTurn([text](PopupProcess::Action next) {
    UIGlobal::DialogManager().ShowPopPrompt(
        {.Title = TextOf("ProfitLossRechargeTitle"), .Content = text, .CloseAction = std::move(next)});
  });
}

constexpr std::pair<Pushes::Name, void (*)(const QString& content)> kLobbyPushes[] = {
    {Pushes::EventVIP_UP, OnVipUp},
    {Pushes::EventJackpotPoolChanged, OnJackpotPool},
    {Pushes::EventJackpotWalletChange, OnJackpotWallet},
    {Pushes::EventJackpotExchangeStatus, OnExchangeStatus},
    {Pushes::EventRECHARGE_ADD,
     [](const QString& sum) { AddForBetReward(PushedFigures().RechargeAdd, sum); }},
    {Pushes::EventBET_ADD, [](const QString& sum) { AddForBetReward(PushedFigures().BetAdd, sum); }},
    {Pushes::EventNotificationBonus, [](const QString& content) { OnBonus(content, false); }},
    {Pushes::EventNotificationDefrost, [](const QString& content) { OnBonus(content, true); }},
    {Pushes::FirstGetRecommendCoin, OnFirstRecommendCoin},
    {Pushes::EventGrabPacket, OnPacket},
    {Pushes::EventGivenPacket, OnPacket},
    {Pushes::EventManualBatchDepositPlayerReceive, OnPacket},
    {Pushes::EventDEPOSIT_SUCCESS_BURIAL_POINT, OnDepositSuccess},
    {Pushes::EventProfitLossRecharge, OnProfitLossRecharge},
};

}  // namespace

bool PushDispatcher::HasLobby() {
  return LobbyScene::Instance() != nullptr;
}

void PushDispatcher::HandToLobby(const QString& bizType, const QString& content) {
  LobbyScene::Instance()->PlayWebSocketEvent(bizType, content);
}

void LobbyScene::PlayWebSocketEvent(const QString& bizType, const QString& content) {
  for (const auto& [type, handle] : kLobbyPushes) {
    if (bizType == type) handle(content);
  }
  if (bizType == Pushes::UnReceiveBonus) {
    for (const char* key : {"activityType", "walletType"}) NeededText(content, key);
    UnReciveBonus.Raise();
  }
  WebSocketEventManager::Instance().TriggerWebSocketEvent(bizType, content);
}

void LobbyScene::ShowPopBetReward() {
  if (IsCurrentWnd(LobbyWindows::CustomActivityWndAssets.AssetsName)) {
    betRewardAfterActivity = CustomActivityWndExitAction.Subscribe([this] {
      betRewardAfterActivity.End();
      ShowPopBetReward();
    });
  } else if (waitingBetReward.expired()) {
    const auto request = std::make_shared<char>();
    waitingBetReward = request;
    PopupProcess::ShowRewardInTurn([request](Action next) {
      waitingBetReward.reset();
      UIGlobal::DialogManager().ShowPopBetReward(std::move(next));
    });
  }
}
