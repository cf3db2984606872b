#pragma once

// Everything the platform knows. It lives as long as the process, or until a reset.

#include "core/json/Json.h"
#include "platform/Accounts.h"
#include "server/Faults.h"
#include "server/Router.h"

class QCommandLineParser;

class Platform {
 public:
  explicit Platform(const QCommandLineParser& options) : Options(options) {}
  // Where it listens, before anything else.
  void Open(const QString& host, int port);
  // Everything as it was at the start. Listeners stay.
  void Reset();

  const QCommandLineParser& Options;
  const QString& Host() const { return host_; }
  int Port() const { return port_; }
  // Without TLS, so that a web page of any line family can be shown from there.
  QString Url() const { return QStringLiteral("http://%1:%2").arg(host_).arg(port_); }

  // The data of the site configuration and of the site's settings file.
  JsonValue Site;
  JsonValue SiteSetting;
  ::Accounts Accounts;
  ::Faults Faults;
  RequestCounts Requests;
  // Of the latest request from a client. The pages that it opens speak it too, though a browser asks for
  // them.
  QString Language;

  // Whether audited bonuses wait in a bonus wallet. Elsewhere they are in the balance under audit.
  bool FreezesBonuses() const;

  // What an area remembers for the whole site. Ask for it in each handler: a reset makes it anew.
  template <class T>
  T& State() {
    return states_.Of<T>(*this);
  }

  Account* Player(const HttpRequest& request) const;
  // Hands the player's account to the handler; without a valid session the answer is "log in".
  RequestHandler ForPlayer(std::function<HttpReply(Account&, const HttpRequest&)> handler) const;
  // Whom a control means: its "username", else who logged in last.
  Account& Named(const JsonValue& order) const;
  QString NewId(const char* prefix = "");
  // Differs from run to run: a client remembers the rewards that it has claimed.
  static QString RewardId(const QString& name) { return name + '-' + run_; }

  // Money. Each of these refuses what the balance doesn't cover, and pushes the new balance.
  const LedgerEntry& Book(Account& account, LedgerEntry entry);
  // Pays a deposit or a bonus under its audit, which has none with a multiple of 0.
  void Credit(Account& account, Audit audit);
  void Play(Account& account, Bet bet, const QString& gameName);
  // Gives how much of the turnover the audit took. A frozen bonus that is complete is paid.
  Decimal WorkOff(Account& account, Audit& audit, const Decimal& turnover, qint64 time = PlatformTime::Now());

  void Push(const Account& account, const QString& bizType, const JsonValue& content = {}) const;

  // None of them hears of the demonstration account's past.
  std::vector<std::function<void(Account&, const LedgerEntry&)>> OnBooked;
  // A frozen bonus that bets have unlocked.
  std::vector<std::function<void(const Account&, const Audit&)>> OnUnlocked;
  std::vector<std::function<void(const Account&, const QString& bizType, const JsonValue& content)>> OnPush;

 private:
  QString host_;
  int port_ = 0;
  States states_;
  int lastId_ = 0;
  static inline QString run_;
  bool isWritingHistory_ = false;
};
