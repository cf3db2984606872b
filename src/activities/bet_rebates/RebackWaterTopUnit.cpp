/*
 * Fills the head row of a rebate's list from one RebackWaterTopData and passes taps on to the
 * actions in that record. OnCreate wires the buttons once, and each tap looks up its action in the
 * record shown at that moment, so a redraw needs no new wiring. Show picks the picture, leaves the
 * rate and the two days' figures to ShowFigures, and then gives the hero either the plain rate or
 * an amount of money. The activity's RebackWaterDetailData must be there, while its BetBonusData
 * and ConfigData may each be missing.
 */
#include "activities/bet_rebates/RebackWaterTopUnit.h"

#include "activities/records/DailyAward.h"
#include "core/assets/FilePathMgr.h"
#include "localization/RichText.h"

namespace {

// The activity's own popup picture wins, then the banner of its category, then its general
// picture. The category must match exactly: "Slots" finds its banner, "slots" falls through to
// ActivityImage.
QString RebatePicture(const RebackWaterTopData& top) {
  static constexpr std::pair<const char*, const char*> kBanners[] = {
      {"Live Casino", "/images/sales-promotion/page-banner/live_img_banner/h5/common.png"},
      {"Slots", "/images/sales-promotion/page-banner/slots_img_banner/h5/common.png"},
      {"Table", "/images/sales-promotion/page-banner/tavlo_img_banner/h5/common.png"},
      {"Lottery", "/images/sales-promotion/page-banner/lottery_img_banner/h5/common.webp"}};
  if (!top.Activity->ActivityPopImage.isEmpty()) return top.Activity->ActivityPopImage;
  for (const auto& [category, path] : kBanners) {
    if (top.TypeName == category) return FilePathMgr::GetActivityImaegPath(path);
  }
  return top.Activity->ActivityImage;
}

// The bet and its rebate, such as "1,000 / 12". The key's text sets off a rebate that isn't 0.
QString BetAndRebate(const Decimal& bet, const Decimal& rebate, const char* key, const char* placeholder) {
  const QString figure = Money::Figure(rebate);
  return Money::Figure(bet) + " / " + (rebate.IsZero() ? figure : TextOf(key, {{placeholder, figure}}));
}

}  // namespace

REGISTER_COMPONENT(RebackWaterTopUnit);

void RebackWaterTopUnit::OnCreate() {
  // Each action is copied, because it may replace the row that holds it.
  const auto wire = [this](const Part<ButtonItem>& button, auto action) {
    OnTap(button, [this, action] {
      // An action left empty would throw std::bad_function_call when it is called, so the record
      // needs one for each button that can be tapped.
      const auto copy = Shown().*action;
      return copy();
    });
  };
  wire(TermsConditionsBtn, &RebackWaterTopData::TermsAction);
  wire(HistoricalDetailsBtn, &RebackWaterTopData::DetailsAction);
  wire(ReceiveBtn, &RebackWaterTopData::ReceiveAction);
  wire(ProvidersBtn, &RebackWaterTopData::StepBackAction);
}

void RebackWaterTopUnit::Show(const RebackWaterTopData& top) {
  const RebackWaterDetailData& detail = *top.Activity->RebackWaterDetailData;
  TitleFrameImage->Load(RebatePicture(top));
  ShowFigures(detail);

  const BetBonusData yesterday = detail.BetBonusData ? *detail.BetBonusData : BetBonusData();
  // An earlier day's award makes the claim due even if yesterday earned nothing.
  const bool isDue = top.EarlierAmount || yesterday.ReceiveStatus == ReceiveStatus::UnReceived;
  status_.Set(isDue ? "due" : AwardStatusOf(detail.BetBonusData));
  if (!isDue && yesterday.ReceiveStatus == ReceiveStatus::NoData && detail.ConfigData) {
    Hero.ShowRate(detail.ConfigData->Bonus);
  } else {
    Hero.Caption->SetText(
        TextOf(top.EarlierAmount ? "RebackWaterWndEarlier" : "RebackWaterWndYesterdayRebate"));
    // The earlier award goes first: with 5 from an earlier day and 12 from yesterday, the hero
    // shows 5 under the earlier day's caption.
    Hero.ShowMoney(top.EarlierAmount.value_or(yesterday.Amount), isDue);
  }

  HeadingText->SetText(top.Heading);
  ProvidersBtn->setVisible(top.IsSecondPage);
  GameMenu->SetData(top.MenuTypes, top.JumpAction, top.GameTypeId);
}

void RebackWaterTopUnit::ShowFigures(const RebackWaterDetailData& detail) {
  const Decimal rate = detail.ConfigData ? detail.ConfigData->Bonus : Decimal();
  Hero.Note->SetText(TextOf("RebackWaterWndProportionBack", {{"Proportion", Money::Figure(rate)}}));
  BetAndProfitTitle->SetText(TextOf("RebackWaterWndBetAndProfit", {{"Currency", Money::Sign()}}));
  const auto& yesterday = detail.BetBonusData;
  // Abs drops the sign of yesterday's bet, so -1,000 reads 1,000. Without a record of yesterday,
  // one dash replaces both figures.
  RichText::Show(*YesterdayBetAndProfitText,
                 yesterday ? BetAndRebate(yesterday->Effective.Abs(), yesterday->Amount,
                                          "RebackWaterWndYesterdayhighLightAmount", "hightLinghtAmount")
                           : QStringLiteral("–"));
  RichText::Show(*TodayBetAndProfitText, BetAndRebate(detail.NowDayEffective, detail.NowDayAmount,
                                                      "RebackWaterWndTodayhighNowDayAmount", "nowDayAmount"));
}
