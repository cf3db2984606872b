/*
 * Holds the sandbox's state and moves the players' money. Credit and Play lead to Book, which
 * appends the entry, works out the new balance and tells the listeners; Play then lets the stake
 * work off the open audits, and a finished frozen bonus goes through Book in its turn. Reset
 * builds everything anew and writes the demonstration history through these same methods, with the
 * listeners silenced by isWritingHistory_.
 */
#include "platform/Platform.h"

#include <QCommandLineParser>

#include "platform/DemoHistory.h"

namespace {

// The site's configuration, written as JSON so that it can be compared with a reply.
const char* const SiteText = R"({
  "siteId": "1", "siteName": "Aurum Demo", "timeZone": "GMT+05:30", "mainLanguage": "en_US", "mainCurrency": "INR",
  "currencySign": "₹", "imgCdnUrl": "", "cdnUrl": "", "animationCdnUrl": "",
  "supportLanguages": {"en_US": "English", "pt_BR": "Português", "hi_IN": "हिन्दी", "th_TH": "ไทย",
                       "id_ID": "Bahasa Indonesia", "bn_BD": "বাংলা", "zh_CN": "简体中文"},
  "countryCode": "91", "phonePattern": {"regex": "^\\d+$", "minLength": 10, "maxLength": 10},
  "templateCode": "common", "themeStyle": "", "trackingType": "None", "trackingId": "",
  "isRegisterSendSms": false, "isRegisterSendMail": false, "isMail": true, "isExistMail": true, "isMailServer": true,
  "withdrawAuditModel": "FREEZE_AND_BONUS_AUDIT", "withdrawSmsSend": false,
  "showForgotPwd": true, "showBindAccount": true, "showBindPhone": true,
  "customerServiceRedirectType": "INSIDE", "customerServiceUrl": "{{url}}/service", "appShareDomain": "https://invite.example/",
  "guestLoginEnabled": true, "trialGame": true, "recentWin": true, "googleLogin": true, "captchaSwitch": false,
  "registrationHintMessage": "", "appScheme": "", "applicationId": "",
  "siteSettingsModel": {"siteThemeColor": "#151226", "siteFullName": "Aurum Demo Casino", "siteShortName": "Aurum",
                        "siteDescription": "Demonstration site", "logoMain": "/demo/logo.png"},
  "quickEntry": [{"key": "universal_agent", "status": true, "orderNum": 1, "isDefault": true},
                 {"key": "vip", "status": true, "orderNum": 2, "isDefault": true},
                 {"key": "vip_wheel", "status": true, "orderNum": 3, "isDefault": true}],
  "popupLayer": [
    {"status": true, "collapse": true, "collapseButtonType": "fixed", "collapseFixedButton": "activityReward"},
    {"status": false, "collapse": true, "collapseButtonType": "fixed", "collapseFixedButton": "gifts"},
    {"status": false, "collapse": true, "collapseButtonType": "fixed", "collapseFixedButton": "bonus"}]
})";

const char* const SiteSettingText = R"({
  "siteTag": "1", "appDomain": "", "gameName": "Aurum Demo", "imageTemplateCode": "common",
  "customUniversalAgentActivityId": "agent-centre",
  "customUrl": "{{url}}/service", "promotionUrl": "", "treasureHuntActivity": true, "threeRechargeBetDays": 7,
  "supportsLanguages": {}, "enableCollapseButtonList": [], "enableFloatButtonList": [],
  "otherLinkInfoDic": {
    "Questions": {"name": "HomeQuestions", "linkType": "innerLink", "linkTarget": "FAQ", "cover": "link-star.png"},
    "Care": {"name": "HomeResponsiblePlay", "linkType": "customLink", "link": "{{url}}/care", "cover": "link-gem.png"}
  },
  "showInsufficientBalanceAmt": 10, "enableBonusSoundEffects": true, "specialGameLuckySportsId": "41",
  "lobbyQuickBars": []
})";

}  // namespace

void Platform::Open(const QString& host, int port) {
  // Host and port must be known before Reset, which writes the address into the configuration
  // texts.
  host_ = host;
  port_ = port;
  Reset();
}

// Replacing Accounts destroys the old ones, so pointers and references to them end here. The lists
// of listeners aren't touched and stay registered.
void Platform::Reset() {
  // "{{url}}" in the texts stands for the sandbox's own address.
  const auto read = [url = Url().toUtf8()](const char* text) {
    return Json::Read<JsonValue>(QByteArray(text).replace("{{url}}", url));
  };
  Site = read(SiteText);
  SiteSetting = read(SiteSettingText);
  // The clock and its zone must be right before the history is written, since its days are counted
  // back from today.
  PlatformTime::Reset();
  PlatformTime::SetZone(Site["timeZone"].ToText());
  Accounts = {};
  Faults = {};
  Requests = {};
  Language = {};
  states_ = {};
  // Starting the count again gives the history the same order ids after each reset, whereas run_
  // is random each time.
  lastId_ = 0;
  run_ = RandomKey(6);

  isWritingHistory_ = true;
  WriteDemoHistory(*this);
  isWritingHistory_ = false;
}

// Asked at each credit, so a changed site setting affects later bonuses only; audits already open
// keep their IsFrozen.
bool Platform::FreezesBonuses() const {
  return Site["withdrawAuditModel"].ToText() == u"FREEZE_AND_BONUS_AUDIT";
}

Account* Platform::Player(const HttpRequest& request) const {
  return Accounts.BySession(request.Session());
}

// Wraps a handler so that it runs only with a logged-in player. The wrapper keeps a pointer to
// this platform, which must therefore outlive it.
RequestHandler Platform::ForPlayer(std::function<HttpReply(Account&, const HttpRequest&)> handler) const {
  return [this, handler = std::move(handler)](const HttpRequest& request) {
    if (Account* const account = Player(request)) return handler(*account, request);
    // A session id that leads to no account means an ended session, for instance after the same
    // player has logged in again elsewhere. Both cases carry the same code and differ in their
    // text.
    const bool isVisitor = request.Session().isEmpty();
    return Refusal(isVisitor ? "Please log in" : "Your session has ended. Please log in again.", "1001");
  };
}

Account& Platform::Named(const JsonValue& order) const {
  if (!order.Contains(u"username")) return Accounts.Latest();
  Account* account = Accounts.Find(order["username"].ToText());
  if (!account) throw std::runtime_error("there is no such account");
  return *account;
}

QString Platform::NewId(const char* prefix) {
  // All prefixes share one counter. The first deposit of the history gets R70000001, its audit
  // A70000002 and its booking T70000003.
  return prefix + QString::number(70'000'000 + ++lastId_);
}

const LedgerEntry& Platform::Book(Account& account, LedgerEntry entry) {
  // The balance is read from the last entry, so entries count in the order of booking, whatever
  // time they carry.
  entry.BalanceAfter = account.Balance() + entry.Amount;
  // This check comes before the first change, so a refused movement leaves the ledger as it was.
  if (entry.BalanceAfter.IsNegative()) throw Refused("The balance is too low");
  if (entry.Time == 0) entry.Time = PlatformTime::Now();
  entry.Id = NewId("T");
  // Appending to a deque leaves references to its elements valid, so this one holds even if a
  // listener books something further.
  const LedgerEntry& booked = account.Ledger.Entries.emplace_back(std::move(entry));
  if (!isWritingHistory_)
    for (const auto& listener : OnBooked) listener(account, booked);
  Push(account, "UPDATE_AMOUNT");
  return booked;
}

void Platform::Credit(Account& account, Audit audit) {
  if (audit.Time == 0) audit.Time = PlatformTime::Now();
  // A multiple of 0 asks for no turnover: there is no audit, and the amount can be withdrawn at
  // once.
  const bool isAudited = audit.Needed() > 0;
  audit.IsFrozen &= FreezesBonuses();
  // The audit goes in before the booking, so that listeners of the booking already find the amount
  // under audit.
  if (isAudited) {
    audit.Id = NewId("A");
    account.Ledger.Audits.push_back(audit);
  }
  // A frozen bonus isn't money yet. WorkOff books it once its turnover is reached.
  if (isAudited && audit.IsFrozen) return Push(account, "UPDATE_AMOUNT");
  Book(account, {audit.Kind, audit.Amount, audit.Title, audit.Source, audit.Time});
}

void Platform::Play(Account& account, Bet bet, const QString& gameName) {
  if (bet.Stake <= 0 || bet.Win < 0) throw Refused("That is no stake");
  if (bet.Time == 0) bet.Time = PlatformTime::Now();
  // The stake is booked before the win and must be covered by itself: with a balance of 50, a
  // stake of 100 is refused even if the round would win 300.
  Book(account, {Movement::Bet, -bet.Stake, gameName, bet.GameId, bet.Time});
  if (bet.Win > 0) Book(account, {Movement::Win, bet.Win, gameName, bet.GameId, bet.Time});
  bet.Id = NewId("B");
  account.Ledger.Bets.push_back(bet);

  // Must run before the audits are worked off, because it only reaches open ones: an audit that
  // this very bet completes still takes its share of the result.
  account.Ledger.TakeResult(bet.Win - bet.Stake);
  Decimal turnover = bet.Stake;
  for (Audit* audit : account.Ledger.OpenAudits()) {
    // What one audit doesn't need passes to the next. If 30 and 200 are left, a stake of 100
    // completes the first and brings the second down to 130.
    turnover -= WorkOff(account, *audit, turnover, bet.Time);
    // The list held only open audits, so a frozen one that is closed now was unlocked during this
    // bet.
    if (!audit->IsFrozen || audit->IsOpen() || isWritingHistory_) continue;
    for (const auto& listener : OnUnlocked) listener(account, *audit);
  }
}

Decimal Platform::WorkOff(Account& account, Audit& audit, const Decimal& turnover, qint64 time) {
  // Play makes its list before the loop and listeners run in between, so an audit closed meanwhile
  // must use up no turnover.
  if (!audit.IsOpen()) return {};
  const Decimal used = std::min(turnover, audit.Left());
  audit.Done += used;
  if (audit.Left() > 0) return used;
  // Closed before the booking, so that a listener doesn't see the bonus both in the balance and
  // among the frozen cards. The time must not be 0, which stands for an open audit.
  audit.CompletedAt = time;
  if (audit.IsFrozen) Book(account, {audit.Kind, audit.Amount, audit.Title, audit.Source, time});
  return used;
}

void Platform::Push(const Account& account, const QString& bizType, const JsonValue& content) const {
  if (isWritingHistory_) return;
  for (const auto& listener : OnPush) listener(account, bizType, content);
}
