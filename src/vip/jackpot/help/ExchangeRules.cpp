/*
 * Builds the text that explains an exchange period. ExchangeRules collects the paragraphs that
 * follow the three fixed ones: the examples if a tier has a bonus, then the turnover if there is
 * one to describe. A paragraph uses up a number only when it is there, and the next free number
 * goes to the main text. The examples use the same sum as ExchangeYield, so the rules and the
 * exchange popup must be changed together.
 */
#include "vip/jackpot/help/ExchangeRules.h"

#include "data/LobbyGameListData.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"

namespace {

// The number of the first paragraph that is added to "JackpotHelpExchangeContent", whose text has three
// before it.
constexpr int kFirstOwnParagraph = 4;

QString PlainFigure(const Decimal& number) {
  return number.Trimmed().ToString();
}

// The fewest coins of a tier. Where two tiers meet, the amount that is in both belongs to the earlier one.
Decimal LeastCoinsOf(const JackpotExchangePool& tier, const std::vector<JackpotExchangePool>& tiers) {
  // &tier is the end of the search, so only earlier tiers are looked at. The tier must therefore
  // be an element of this very vector: with a copy the range would be meaningless.
  const bool isEarliers = std::any_of(tiers.data(), &tier, [&](const JackpotExchangePool& earlier) {
    return earlier.MinAmount <= tier.MinAmount && tier.MinAmount <= earlier.MaxAmount;
  });
  // With tiers of 100 to 500 and 500 to 1000, the second starts at 501, because 500 coins get the
  // first one's bonus. A second tier of 501 to 1000 keeps its 501.
  return isEarliers ? tier.MinAmount + 1 : tier.MinAmount;
}

QString ExchangeExamples(const JackpotExchangeHelpData& help, const QString& currencyName) {
  QString examples;
  for (const JackpotExchangePool& tier : help.ExchangePool) {
    if (tier.ExchangeRatio <= 0) continue;
    const Decimal coins = LeastCoinsOf(tier, help.ExchangePool);
    const Decimal percent = tier.ExchangeRatio + 100;
    // For example, 501 coins at a rate of 0.01 with a bonus of 5 give 501 * 0.01 * 105 / 100 =
    // 5.2605, cut to 5.26.
    const Decimal amount = (coins * help.ExchangeProbability * percent / 100).Truncate(2);
    examples += "\n‧ " +
                TextOf("JackpotHelpExample", {{"exchangeCurrency", Money::Figure(coins)},
                                              {"platformCurrency", currencyName},
                                              {"rate", PlainFigure(help.ExchangeProbability)},
                                              {"exchangeRatio", PlainFigure(percent)},
                                              {"gameCurrency", Money::Sign()},
                                              {"amount", Money::Figure(amount)}}) +
                '\n';
  }
  return examples;
}

// The paragraph about the turnover. Empty where the exchanged money needs none.
QString TurnoverParagraph(const JackpotExchangeHelpData& help, WithdrawAuditModel model, int number) {
  if (model == WithdrawAuditModel::DEPOSIT_AND_BONUS_AUDIT) return {};
  const QString lead = QStringLiteral("(%1) ").arg(number);
  // A figure of zero or less becomes an empty string, and the tests below choose the text by that
  // emptiness.
  const QString multiple = help.Multiple > 0 ? PlainFigure(help.Multiple) : QStringLiteral("");
  const QString days = help.Days > 0 ? QString::number(help.Days) : QStringLiteral("");
  // The multiple, the days and the currency each go in under two names, so a text may use either.
  const TextData terms{{"multiple", multiple},
                       {"bonusCardWageringMultiplier", multiple},
                       {"days", days},
                       {"auditLimitDay", days},
                       {"currency", Money::Sign()},
                       {"gameCurrency", Money::Sign()}};
  if (multiple.isEmpty()) return {};
  const bool isFrozen = model == WithdrawAuditModel::FREEZE_AND_BONUS_AUDIT;
  if (!isFrozen && !days.isEmpty()) return lead + TextOf("JackpotHelpExchangeWageringRequirement", terms);
  // Here the heading comes before the number, so lead can't simply be put in front of the whole.
  if (isFrozen && help.BonusSendWay != ActivityBonusSendWayEnum::Freeze) {
    return TextOf("JackpotHelpSpecialNotes") + '\n' + lead +
           TextOf("JackpotHelpBonusCardRedemptionNoAudit", terms);
  }
  // Two cases are left: money that is frozen, with or without a limit of days, and money that
  // isn't, without one. The text with days is therefore reached only for frozen money.
  return lead +
         TextOf(days.isEmpty() ? "JackpotHelpBonusRedemptionRequirement" : "JackpotHelpBonusCardRedemption",
                terms);
}

}  // namespace

QString ExchangeRules(const JackpotExchangeHelpData& help, const QString& currencyName) {
  const LobbyGameListData& lobby = LobbyGameListData::Instance();
  // Without the site's data the defaults of PublicConfig decide the audit model and the time zone.
  const PublicConfig site = lobby.SiteData ? *lobby.SiteData : PublicConfig();
  int number = kFirstOwnParagraph;
  QString content = QStringLiteral("");
  // With both paragraphs the examples get 4, the turnover 5, and NextNo is 6. Without examples the
  // turnover gets 4 and NextNo is 5. With neither, NextNo stays 4.
  if (const QString examples = ExchangeExamples(help, currencyName); !examples.isEmpty())
    content += '\n' + TextOf("JackpotHelpExampleTitle", {{"No", number++}}) + '\n' + examples;
  if (const QString turnover = TurnoverParagraph(help, site.AuditModel, number); !turnover.isEmpty()) {
    content += '\n' + turnover + '\n';
    ++number;
  }
  return TextOf("JackpotHelpExchangeContent", {{"GameName", lobby.GameName},
                                               {"currency", currencyName},
                                               {"Content", content},
                                               {"NextNo", number},
                                               {"timezone", site.TimeZone}});
}
