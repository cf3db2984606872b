/*
 * Serves the bonus wallet to the client and ties it to the platform's bookings, home page and
 * pushes. Player requests go through BonusWallet::Of, which brings the wallet up to date before
 * its cards, points or settings are read or changed. Booked bets come in another way: stake that
 * the open audits don't need turns into points, which the player can later spend on a card. Lists,
 * figures and spending all work on the same ledger and wallet state of one player.
 */
#include "activity/Activity.h"
#include "activity/bonus_wallet/BonusWallet.h"
#include "platform/Area.h"

namespace {

// A request for so many cards comes from the wallet's page, which shows the player that he has new ones.
// Popups ask for fewer.
constexpr int kCardsOnPage = 20;

// An empty way lets all cards through, "freeze" just the frozen ones, and another value just those
// that aren't frozen. The filter runs before the page is cut, so number and size count matching
// cards alone. The wallet's figures are then set on the page itself, beside its records.
JsonValue PageOfCards(Platform& platform, const BonusWallet& wallet, const QString& status,
                      const QString& way, Period period, int64_t number, int64_t size) {
  std::vector<JsonValue> records;
  for (const Audit& card : wallet.Cards()) {
    const bool isOfWay = way.isEmpty() || card.IsFrozen == (way == "freeze");
    if (isOfWay && BonusWallet::StatusOf(card) == status && period.Holds(card.Time))
      records.push_back(wallet.Record(card));
  }
  JsonValue page = PageOf(records, number, size);
  const JsonValue figures = wallet.Figures(platform);
  for (const auto& [key, figure] : figures.Members()) page.Set(key, figure);
  page.Set("firstCoinRechargeAmount", 100);
  page.Set("firstCoinRewardRate", BonusWallet::CoinRate());
  return page;
}

// Other types are refused here, so false can only mean bet points.
bool NamesCoins(const HttpRequest& request) {
  const QString type = request.Needed("type").ToText();
  if (type != "bet" && type != "recommend") throw Refused("There is no such type");
  return type == "recommend";
}

// The wallet is fetched first because Of can close cards and spend on them, so the audit is looked
// up once that is done. An audit that isn't a bonus's is treated as absent unless the route takes
// deposits and the payment is in coins; points work on bonuses alone.
HttpReply SpendOnAudit(Platform& platform, bool takesDeposits, Account& player, const HttpRequest& request) {
  BonusWallet& wallet = BonusWallet::Of(platform, player);
  const auto audit = std::ranges::find(player.Ledger.Audits, request.Needed("id").ToText(), &Audit::Id);
  if (audit == player.Ledger.Audits.end()) return Refusal("There is no such card.");
  Audit& card = *audit;
  const bool inCoins = NamesCoins(request);
  if (card.Kind != Movement::Bonus && !(takesDeposits && inCoins)) return Refusal("There is no such card.");
  wallet.Spend(platform, card, inCoins, request.Needed("point").ToDecimal());
  return Success(wallet.Record(card));
}

// The total takes the full amount of each open card, however much of its turnover is done. One
// open card older than three days is enough to set the flag.
JsonValue BonusesUnderAudit(const BonusWallet& wallet, const Account& player) {
  Decimal total;
  bool hasOldCard = false;
  for (const Audit& card : wallet.Cards()) {
    if (!card.IsOpen()) continue;
    total += card.Amount;
    hasOldCard |= card.Time < PlatformTime::Now() - 3 * PlatformTime::kDay;
  }
  return JsonValue::Object({{"total", total},
                            {"haveThreeDaysAudit", hasOldCard},
                            {"totalBonusReceived", player.Ledger.Sum(Movement::Bonus)}});
}

// Turns the part of a stake that no audit needs into bet points. The stake hasn't worked the audits off yet.
void KeepSpareTurnover(Account& player, const Decimal& stake) {
  // Lapsed cards are closed first; otherwise their remaining turnover would still be set against
  // the stake and shrink the points.
  player.State<BonusWallet>().CloseLapsedCards();
  // With 30 and 50 left on two open audits, a stake of 100 yields 20 points. A stake of 60 brings
  // spare to -20 and yields none. Audits of every kind count here, not just those of bonuses.
  Decimal spare = stake;
  for (const Audit& audit : player.Ledger.Audits)
    if (audit.IsOpen()) spare -= audit.Left();
  if (spare <= 0) return;
  player.Points += spare;
  player.State<BonusWallet>().Points.Add(spare);
}

}  // namespace

SANDBOX_ACTIVITY(BonusWallet) {
  activity.Id = "bonus-wallet";
  activity.Type = "full_wallet";
  activity.Art = {"Bonus Wallet", "Unlock your bonuses", Emblem::Cards, Emblem::Coins, 210, 45};
  activity.IsListed = false;
  // Of is called for the upkeep that it does; the wallet that it returns isn't needed.
  activity.Accrue = [](Platform& platform, Account& player) { BonusWallet::Of(platform, player); };
  activity.Home = [](Platform& platform, Account* player, JsonValue& home) {
    // Guests get no cards. The five cards are fetched without the cards' route, so SeenAt stays as
    // it was and the home page doesn't count as a look at the wallet.
    if (player && platform.FreezesBonuses())
      home.Set("bonusCards",
               PageOfCards(platform, BonusWallet::Of(platform, *player), "process", {}, {}, 1, 5));
  };
  activity.RedDots = [](Platform&, Account& player, JsonValue& dots) {
    dots.Set("freeze", player.State<BonusWallet>().HasNews());
  };
  activity.OnBooked = [](Platform& platform, Account& player, const LedgerEntry& entry) {
    if (entry.Kind == Movement::Bet && platform.FreezesBonuses())
      KeepSpareTurnover(player, entry.Amount.Abs());
  };
}

SANDBOX_AREA(BonusWallet) {
  // Holds the steps that the wallet's routes share. On a site that doesn't freeze bonuses the
  // reply is a success with an empty object, and the wallet isn't touched. The answer is captured
  // by value because the handler is called after this lambda has returned.
  const auto onWallet = [&](auto answer) {
    return platform.ForPlayer([&platform, answer](Account& player, const HttpRequest& request) {
      if (!platform.FreezesBonuses()) return Success(JsonValue::Object());
      return Success(answer(BonusWallet::Of(platform, player), request));
    });
  };
  router.Get("/activity-api/auditBonus/getWallet",
             onWallet([&](BonusWallet& wallet, const HttpRequest&) { return wallet.Figures(platform); }));
  router.Post("/activity-api/auditBonus/walletDetail",
              onWallet([](BonusWallet& wallet, const HttpRequest& request) {
                const PointPurse& purse = NamesCoins(request) ? wallet.Coins : wallet.Points;
                return PageOf(purse.Records(request.Needed("status").ToText()),
                              request.Needed("pageNumber").ToInt64(), request.Needed("pageSize").ToInt64());
              }));
  router.Post(
      "/activity-api/auditBonus/bonusCards", onWallet([&](BonusWallet& wallet, const HttpRequest& request) {
        const Period period{request.Field("startTime").ToInt64(),
                            request.Field("endTime").ToInt64(Period().Until)};
        if (request.Needed("pageSize").ToInt64() >= kCardsOnPage) wallet.SeenAt = PlatformTime::Now();
        return PageOfCards(platform, wallet, request.Needed("status").ToText(),
                           request.Field("type").ToText(), period, request.Needed("pageNumber").ToInt64(),
                           request.Needed("pageSize").ToInt64());
      }));
  router.Post("/activity-api/auditBonus/pointRedeem",
              platform.ForPlayer(std::bind_front(SpendOnAudit, std::ref(platform), false)));
  // True lets coins go towards audits that aren't bonuses, such as a deposit's. The route above
  // passes false and keeps to bonus cards.
  router.Post("/activity-api/auditBonus/recommendCoinRedeemAuditPoint",
              platform.ForPlayer(std::bind_front(SpendOnAudit, std::ref(platform), true)));
  router.Get("/activity-api/autoAllocation/get", onWallet([](BonusWallet& wallet, const HttpRequest&) {
               return JsonValue::Object({{"active", true},
                                         {"recommendCoin", wallet.AllocatesCoins},
                                         {"betEffective", wallet.AllocatesPoints}});
             }));
  router.Post(
      "/activity-api/autoAllocation/edit", onWallet([](BonusWallet& wallet, const HttpRequest& request) {
        // Both values are read into the pair before either setting is assigned, so a request that
        // fails on the second one changes neither. Of has done its upkeep by now, so the new
        // settings wait for a later call.
        std::tie(wallet.AllocatesCoins, wallet.AllocatesPoints) =
            std::pair(request.Needed("recommendCoin").ToBool(), request.Needed("betEffective").ToBool());
        return true;
      }));
  router.Get("/activity-api/fund/audit/inProgressTotal",
             platform.ForPlayer([&](Account& player, const HttpRequest&) {
               return Success(BonusesUnderAudit(BonusWallet::Of(platform, player), player));
             }));

  router.Control("POST", "referral-coins", [&](const JsonValue& order) {
    BonusWallet::EarnCoins(platform, platform.Named(order), order["coins"].ToDecimal());
  });
  platform.OnUnlocked.push_back([&](const Account& player, const Audit& card) {
    platform.Push(player, "notification_defrost", BonusWallet::NewsOfUnlocked(card));
  });
}
