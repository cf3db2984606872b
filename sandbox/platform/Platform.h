#pragma once

// The state of the whole platform. It lives as long as the process, or until a reset.

#include "core/json/Json.h"
#include "platform/Accounts.h"
#include "server/Faults.h"
#include "server/Router.h"

class QCommandLineParser;

class Platform {
 public:
  explicit Platform(const QCommandLineParser& options) : Options(options) {}
  // Fills the platform with its demonstration data. Call it first, with the address at which the sandbox
  // listens.
  void Open(const QString& host, int port);
  // Puts everything back as it was at the start. The listeners below stay.
  void Reset();

  const QCommandLineParser& Options;
  const QString& Host() const { return host_; }
  int Port() const { return port_; }
  // The sandbox's address. It is plain HTTP, so that clients of each line family can show its web pages.
  QString Url() const { return QStringLiteral("http://%1:%2").arg(host_).arg(port_); }

  // The data of the site configuration and of the site's settings file.
  JsonValue Site;
  JsonValue SiteSetting;
  ::Accounts Accounts;
  ::Faults Faults;
  RequestCounts Requests;
  // The language of the latest request from a client. Pages that open in a browser speak it too.
  QString Language;

  // Whether bonuses with an audit wait in a bonus wallet. On other sites they are in the balance at once.
  bool FreezesBonuses() const;

  // The value of type T that an area keeps for the whole site. Ask for it in each handler, since a reset
  // replaces it.
  template <class T>
  T& State() {
    return states_.Of<T>(*this);
  }

  Account* Player(const HttpRequest& request) const;
  // A handler that is given the player's account. Without a valid session the client is told to log in.
  RequestHandler ForPlayer(std::function<HttpReply(Account&, const HttpRequest&)> handler) const;
  // The account that a control means: the one of its "username", else the one that logged in last.
  Account& Named(const JsonValue& order) const;
  QString NewId(const char* prefix = "");
  // The id of a reward. It differs from run to run, because a client remembers the rewards that it has
  // claimed.
  static QString RewardId(const QString& name) { return name + '-' + run_; }

  // The functions that move money refuse what the balance doesn't cover, and push the new balance to the
  // client.
  const LedgerEntry& Book(Account& account, LedgerEntry entry);
  // Pays a deposit or a bonus. With a multiple of 0 it asks for no turnover.
  void Credit(Account& account, Audit audit);
  void Play(Account& account, Bet bet, const QString& gameName);
  // Counts turnover towards an audit and returns how much of it the audit took. Completing a frozen bonus
  // pays it.
  Decimal WorkOff(Account& account, Audit& audit, const Decimal& turnover, qint64 time = PlatformTime::Now());

  void Push(const Account& account, const QString& bizType, const JsonValue& content = {}) const;

  // Called for each movement of money, but not for those of the demonstration account's past.
  std::vector<std::function<void(Account&, const LedgerEntry&)>> OnBooked;
  // Called when bets have unlocked a frozen bonus.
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
