/*
 * Runs one game from its link to the way back. SetData keeps what identifies the game, fills both
 * headers, lays a cover over the window and lets UpdateView choose between the provider's HTML, an
 * address and the sports page. The end of the load, or a timer if that comes first, shows the page
 * and soon lifts the cover. Popups and other windows hide the page for a while, and
 * CloeseGamePopupWnd brings it back. Meanwhile deposits are moved into the game, one move at a
 * time, under a hold on the player's money that OnDestroy lets go.
 */
#include "lobby/play/PlayGameWnd.h"

#include <QDateTime>

#include "core/api/ApiSettings.h"
#include "core/push/WebsocketManager.h"
#include "core/text/StringUtils.h"
#include "data/AskAgain.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/SiteSettingData.h"
#include "data/WebSocketEventManager.h"
#include "data/game/GameCollectData.h"
#include "data/game/GameMoney.h"
#include "lobby/games/Favourites.h"
#include "services/wallet/DepositService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/SwipeBackGesture.h"
#include "ui/floating/FloatingLayer.h"
#include "ui/text/Money.h"

namespace {

constexpr int kCoverAfterLoadMilliseconds = 200;
constexpr double kKickoutToastSeconds = 5;

QString NowWithOffset() {
  const UtcTime now = Clock::Instance().Now();
  // Qt takes the offset in seconds: 7200 makes the text end in +02:00, so it names one moment
  // whatever zone it is read in.
  const auto offset = static_cast<int>(Clock::Instance().LocalOffset(now).count());
  return QDateTime::fromMSecsSinceEpoch(now.time_since_epoch().count(), Qt::OffsetFromUTC, offset)
      .toString(Qt::ISODateWithMs);
}

// The text of a member of the pushed object. Empty where the content is no object or lacks the member.
QString PushedMember(const QString& content, QStringView key) {
  try {
    const auto push = Json::Read<JsonValue>(content);
    const JsonValue* const member = push.IsObject() ? push.Find(key) : nullptr;
    return member ? member->ToText() : QString();
  } catch (const JsonError&) {
    // Text that isn't JSON counts as lacking the member, so the push handlers need no error path
    // of their own.
    return {};
  }
}

}  // namespace

REGISTER_COMPONENT(PlayGameWnd);

bool PlayGameWnd::IsApiAddress(const QUrl& url) {
  return url.host() == QUrl(Globals::ApiSettings().BaseURL()).host();
}

void PlayGameWnd::OnCreate() {
  WebViewItem::IsAutoplayEnabled = false;
  WebViewHost->setVisible(false);
  Exchange->Join(*this);
  Listen(UIGlobal::DialogManager().OnLoadDialogFinish, [this] {
    if (IsShowWebView()) UIGlobal::DialogManager().ClearAllPopupDialog();
  });
  using Pushes = WebSocketEventManager;
  Pushes& pushes = Pushes::Instance();
  // New money doesn't wait for as long as that which the provider has refused several times.
  const auto takeNewMoney = [this](const auto&...) {
    depositTries_.Reset();
    TakeDeposit();
  };
  Keep(pushes.RegisterEventHandler(Pushes::EventRECHARGE_ADD, takeNewMoney));
  // Pushes are lost while the channel is closed, so a deposit may have come in unnoticed.
  Listen(WebsocketManager::OnOpen, takeNewMoney);
  Listen(GameMoney::CameLate(), takeNewMoney);
  // Unlike new money, this only repeats a move that was refused, and it leaves the count of tries
  // as it is.
  Listen(AskAgain(), [this] {
    if (isDepositLeft_) TakeDeposit();
  });
  Keep(pushes.RegisterEventHandler(Pushes::EventGameNotifyConfig,
                                   std::bind_front(&PlayGameWnd::OnGameNotifyConfig, this)));
  Keep(pushes.RegisterEventHandler(Pushes::KickoutAPIPlayer, std::bind_front(&PlayGameWnd::OnKickout, this)));
}

void PlayGameWnd::SetData(const Ref<GameLink>& gameLink, const QString& name, const QString& apiId,
                          const QString& gameId, bool isTrial) {
  gameName_ = name;
  WebViewHost->PageName = name;
  apiId_ = apiId;
  gameId_ = gameId;
  isTrial_ = isTrial;
  SetUpHeaders();

  // The cover, its timer and the load listener come before UpdateView, because Fail cancels the
  // timer and removes the cover. Set up afterwards, they would outlast a failure and lead to an
  // empty page.
  cover_.emplace();
  coverTimer_ =
      Clock::Instance().After(CanvasWebViewHost::kPatienceMilliseconds, [this] { OnWebViewLoadFinished(); });
  Listen(WebViewHost->LoadEnded, [this](bool) { OnWebViewLoadFinished(); });
  UpdateView(gameLink);

  PreferenceData::SetPlayGameUTCStartTime(NowWithOffset());
  PlayerInformation::Instance().EnterPlayGameWndCallBack.Raise();
}

// Both headers get the same actions, since either can be the visible one. The favourite actions
// don't touch the buttons themselves: those follow when GameCollectData reports a change.
void PlayGameWnd::SetUpHeaders() {
  const PlayGamePageHeader::Actions actions{
      .Back = [this] { ClickBackButton(); },
      .Deposit = [] { LobbyScene::Instance()->OpenDepositWnd(); },
      .RotionScreen = [this] { ClickRotionScreenButton(); },
      .Collect = [this] { return Favourites::Change("GAME", gameId_, true); },
      .Uncollect = [this] { return Favourites::Change("GAME", gameId_, false); },
  };
  for (PlayGamePageHeader* header : Headers()) {
    header->SetData(LobbyGameListData::Instance().CurrencyName, Money::Sign(), actions);
    header->ShowDeposit(!isTrial_);
  }
  Listen(GameCollectData::Instance().OnDataChangeEvent, [this] { UpdateCollect(); });
  UpdateCollect();
}

// A trial shows neither button, and nor does a provider's own lobby, which has no game id to
// collect.
void PlayGameWnd::UpdateCollect() {
  for (PlayGamePageHeader* header : Headers())
    header->UpdateCollect(!isTrial_ && !gameId_.isEmpty(), GameCollectData::Instance().IsCollect(gameId_));
}

void PlayGameWnd::UpdateView(const Ref<GameLink>& link) {
  if (!link) {
    return Fail(
        QStringLiteral("GameLink is null - Name: %1, apiId: %2, gameId: %3").arg(gameName_, apiId_, gameId_));
  }
  // Without the check for an empty apiId_, a site that has no sports id set would take each game
  // without a provider id for sports. A sports link is used for its Url even when it is marked as
  // HTML.
  const bool isSports = !apiId_.isEmpty() && apiId_ == SiteSettingData::Instance().SpecialGameLuckySportsId &&
                        PlayerInformation::Instance().IsLogin();
  if (link->IsHtml() && !isSports) {
    if (!link->Html.isEmpty()) return WebViewHost->ShowProviderHtml(link->Html);
    return Fail("Game Page Html is null. " + GameForLog());
  }
  if (link->Url.isEmpty()) return Fail("Game Page Url is null. " + GameForLog());
  isSports ? SpecialGameLuckySports(link->Url) : LoadUrl(*link);
}

void PlayGameWnd::LoadUrl(const GameLink& link) {
  WebHeaders headers;
  for (const auto& [name, value] : link.RequestHeaders()) headers.append({name.toUtf8(), value.toUtf8()});
  // The first address is the game's own, as the web engine writes it.
  Listen(WebViewHost->UrlChanged, [this, first = QUrl()](const QUrl& url) mutable {
    // A game whose own first address lies on the API's host stays open, because that address
    // equals first. Only a later, different address there closes the window. The listener has to
    // stand before ShowUrl, or it could take a redirect for the first address.
    if (first.isEmpty()) first = url;
    if (url != first && IsApiAddress(url)) Close();
  });
  WebViewHost->ShowUrl(link.Url, {}, headers);
}

void PlayGameWnd::SpecialGameLuckySports(const QString& url) {
  const QString token = Utility::StringUtils::ParseUrlParams(url)["token"];
  if (token.isEmpty()) return Fail("Special Game LuckySports Page token is null. " + GameForLog());
  QString host = SiteSettingData::Instance().SpecialGameLuckySportsHost;
  // Without a host in the settings, the library is loaded from where the link points: its scheme,
  // host and port remain, while path, query and fragment are cut off.
  if (host.isEmpty()) host = QUrl(url).toString(QUrl::RemovePath | QUrl::RemoveQuery | QUrl::RemoveFragment);
  try {
    sportsPage_.emplace(host, token);
  } catch (const std::exception& error) {
    return Fail(QStringLiteral("%1. %2").arg(error.what(), GameForLog()));
  }
  // The page can write the token to its console, so it is masked before the line reaches the log.
  // Listening starts before the page is shown, so that its first lines are caught too.
  Listen(WebViewHost->ConsoleMessageLogged,
         [token](QString line) { Console::Debug("[WebView Console] " + line.replace(token, "***")); });
  WebViewHost->ShowFile(sportsPage_->Path());
}

QString PlayGameWnd::GameForLog() const {
  return QStringList{gameName_, apiId_, gameId_}.join(", ");
}

void PlayGameWnd::Fail(const QString& reason) {
  // If the timer went on, it would run OnWebViewLoadFinished and show a web view with nothing in
  // it behind the prompt.
  coverTimer_.Cancel();
  cover_.reset();
  Console::Error("[Fail] " + reason);
  UIGlobal::DialogManager().ShowLocalPopPrompt({
      .Content = TextOf("GameCantOpen"),
      .ComfirmAction =
          [] {
            // The lobby is looked up when the player confirms, not when the prompt opens, as it
            // may be gone by then.
            if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->BackToLobbyHomeWnd();
          },
  });
}

// Shows the page, also after a failed load: WebViewHost then says so and offers another try.
void PlayGameWnd::OnWebViewLoadFinished() {
  // The timer and each end of a load lead here, but only the first call counts. Pages that the
  // game loads later must not set up the floating button again.
  if (std::exchange(isLoadFinished_, true)) return;
  coverTimer_ = Clock::Instance().After(kCoverAfterLoadMilliseconds, [this] { cover_.reset(); });
  // Under another window the page stays hidden for now. OnEnable finds isLoadFinished_ set and
  // shows it then.
  if (IsEnabled()) ShowWebView();
  FloatingBtn->SetData(
      LobbyGameListData::Instance().CurrencyName, Money::Sign(), [this] { Exchange->ClickExchangeButton(); },
      [this] { Run(Exchange->ClickScheduleButton()); },
      [this](const QString& text) { Exchange->ClickFinishButton(text); });
}

void PlayGameWnd::ShowWebView() {
  WebViewHost->setVisible(true);
  FloatingBtn->SetHiddenBtn(!Exchange->IsExchangeActive());
  UIGlobal::DialogManager().ClearAllPopupDialog();
}

void PlayGameWnd::HideWebView() {
  WebViewHost->setVisible(false);
  FloatingBtn->SetHiddenBtn(true);
}

// A window above the game, such as the deposit's, stands upright.
void PlayGameWnd::OnDisable() {
  screen_.TurnBack();
  // The page and the button are left alone when the window is already ending.
  if (IsAlive()) HideWebView();
}

void PlayGameWnd::OnEnable() {
  // Coming back to the front is handled like the end of a popup. Before the first load has
  // finished this sets only the orientation, and the page stays hidden.
  CloeseGamePopupWnd();
}

void PlayGameWnd::GiveWayToPopup() {
  // The turn leaves chosenOrientation_ untouched, so that CloeseGamePopupWnd still knows how the
  // player held the game.
  SwitchScreen(ScreenOrientation::Portrait);
  HideWebView();
}

void PlayGameWnd::CloeseGamePopupWnd() {
  Exchange->HidePopup();
  SwitchScreen(chosenOrientation_);
  if (isLoadFinished_) ShowWebView();
}

void PlayGameWnd::SwitchScreen(ScreenOrientation mode) {
  const bool isPortrait = mode == ScreenOrientation::Portrait;
  screen_.Turn(Object()->window(), mode);
  CanvasVObject->setVisible(isPortrait);
  CanvasHObject->setVisible(!isPortrait);
  // Both layouts share one web view. It moves to the other root instead of being made anew, so the
  // running game isn't loaded again.
  WebViewHost->setParentItem(isPortrait ? &*WebViewRootV : &*WebViewRootH);
}

void PlayGameWnd::ClickRotionScreenButton() {
  const bool wasPortrait = chosenOrientation_ == ScreenOrientation::Portrait;
  SwitchScreen(chosenOrientation_ =
                   wasPortrait ? ScreenOrientation::LandscapeLeft : ScreenOrientation::Portrait);
  FloatingBtn->UpdateNativeUI();
}

void PlayGameWnd::TakeDeposit() {
  const Unasked unasked;
  Forget("moving a deposit into the game", MoveDepositIn());
}

// One move at a time: each takes all that has come in.
Task<> PlayGameWnd::MoveDepositIn() {
  // The flag is set before the look at a running move, so money that comes in meanwhile isn't
  // forgotten. A second call sets it and returns, and the running loop finds it after its co_await
  // and goes round again. Three such calls during one move cost one more round, not three.
  isDepositLeft_ = true;
  if (std::exchange(isDepositMoving_, true)) co_return;
  // Holds the money in the game: whoever leaves during the move gets the deposit back after it, too.
  const auto stay = MoneyInGame;
  // True from the start, so that a trial or a player who has left, for whom the loop body never
  // runs, counts as done and starts no further tries.
  bool isMoved = true;
  // Nothing is moved into a trial, from which nothing would fetch it back.
  while (std::exchange(isDepositLeft_, false) && IsAlive() && IsRealPlay())
    isMoved = co_await DepositService::PostThirdPartyWalletToDeposit(apiId_);
  // The last round decides. After a refusal the flag stays set, which is what lets AskAgain try
  // once more before the next planned try.
  isDepositLeft_ = !isMoved;
  isDepositMoving_ = false;
  if (isMoved) co_return depositTries_.Reset();
  // A provider may refuse the move, for instance while a round is open there.
  depositTries_.After([this] { TakeDeposit(); });
}

void PlayGameWnd::OnGameNotifyConfig(const QString& content) {
  if (!SiteSettingData::Instance().EnableBonusSoundEffects) return;
  const QString voice = PushedMember(content, u"voiceType");
  if (voice == "GREAT") LobbyScene::Instance()->PlaySoundEffect(SeType::great);
  if (voice == "JACKPOT") LobbyScene::Instance()->PlaySoundEffect(SeType::jackpot);
}

void PlayGameWnd::OnKickout(const QString& content) {
  // The push names a provider, and one that is meant for another provider leaves this game open.
  if (PushedMember(content, u"apiId") != apiId_) return;
  UIGlobal::DialogManager().ShowToast(TextOf("KickoutAPIPlayer"), kKickoutToastSeconds);
  ClickBackButton();
}

bool PlayGameWnd::IsRealPlay() const {
  // Asked anew at each use, because the player can log out or change while the game is open.
  return !isTrial_ && player_.Now() == PlayerSession::Presence::Here;
}

void PlayGameWnd::ClickBackButton() {
  // The reward popup is asked for before the window closes, and not after a trial or once the
  // player has gone.
  if (IsRealPlay()) LobbyScene::Instance()->ShowPopBetReward();
  Close();
}

// Everything is ended here, because the lobby may clear the window away without its back action.
void PlayGameWnd::OnDestroy() {
  screen_.TurnBack();
  coverTimer_.Cancel();
  cover_.reset();
  sportsPage_.reset();
  FloatingLayer::Release(FloatingLayer::Reason::Game);
  if (SwipeBackGesture* const gesture = SwipeBackGesture::Current()) gesture->PopSwipeRightToLeft(*this);
  // A deposit move still under way has its own copy of this hold, so the money isn't released
  // before that move has ended.
  MoneyInGame.reset();
}
