/*
 * Puts together a rebate's terms and shows them as web content. SetData asks TermsOf for the text
 * and notes whether there is any. TermsOf is static, so the text can also be had without opening
 * the popup.
 */
#include "activities/bet_rebates/PopRebackWaterTerms.h"

#include "activities/records/DailyAward.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"

REGISTER_COMPONENT(PopRebackWaterTerms);

void DialogManager::ShowPopRebackWaterTerms(const Ref<ActivityDetailData>& activityDetailData,
                                            Action closeAction) {
  Show<PopRebackWaterTerms>(PopRebackWaterTermsAssetsName, std::move(closeAction), activityDetailData);
}

void PopRebackWaterTerms::SetData(const Ref<ActivityDetailData>& activityDetailData, Action closeAction) {
  BindClose(std::move(closeAction));
  const QString terms = activityDetailData ? TermsOf(*activityDetailData) : QString();
  hasTerms_.Set(!terms.isEmpty());
  DefaultBackgroundColorKey = QStringLiteral("surface");
  IsContainHTML(Content.Get(), terms);
}

QString PopRebackWaterTerms::TermsOf(const ActivityDetailData& detail) {
  const auto config = detail.RebackWaterDetailData ? detail.RebackWaterDetailData->ConfigData : nullptr;
  if (!config) return {};
  // The operator's text replaces the client's whole text, even if it is empty.
  if (const ExtJsonDetailData more = detail.ExtJson(); more.IsCustomDesc) return more.CustomDesc;

  // The bonus is a percentage, so the example multiplies it by a hundredth of the bet: a bonus of
  // 1.5 on 10,000 gives 150.
  constexpr int kExampleBet = 10'000;
  const LobbyGameListData& site = LobbyGameListData::Instance();
  const TextData figures{{"GameType", detail.ActivityName},
                         {"Currency", Money::Sign()},
                         {"Currency1", Money::Sign()},
                         {"Currency2", Money::Sign()},
                         {"Money", Money::Figure(config->MinBet)},
                         {"Bonus", PatternExtensions::ToCustomString(config->Bonus, true)},
                         {"Audit", Money::Figure(detail.Audit)},
                         {"Answer", Money::Figure(config->Bonus * (kExampleBet / 100))},
                         {"Time", AwardTimeText()},
                         {"ProjectName", site.GameName}};
  // A site that doesn't freeze bonuses has a single text. Otherwise the terms are built from
  // paragraphs, and the one about bets is left out when the audit is zero. With no way of sending
  // the bonus there are no terms.
  if (!site.FreezesBonuses()) return TextOf("TermsConditions", figures);
  if (detail.BonusSendWay == ActivityBonusSendWayEnum::None) return {};
  const bool isFrozen = detail.BonusSendWay == ActivityBonusSendWayEnum::Freeze;
  QStringList terms{TextOf("TermsConditions01", figures)};
  if (detail.Audit > 0)
    terms << TextOf(isFrozen ? "TermsConditionsFABAFreeze" : "TermsConditionsFABAWithdraw", figures);
  terms << TextOf("TermsConditions02", figures);
  return terms.join("\n\n");
}
