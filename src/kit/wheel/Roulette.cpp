/*
 * Turns prizes into the looks of the wheel's slots and draw results into slot numbers. Each setter
 * keeps its list in the same order as the looks, so a position found in the list is also the slot
 * to spin to. The setter that belongs to a result must therefore have run before that result is
 * shown.
 */
#include "kit/wheel/Roulette.h"

#include "data/LobbyGameListData.h"
#include "kit/wheel/RouletteSlots.h"
#include "kit/wheel/WheelPrizes.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(Roulette);

namespace {

using RouletteSlots::kAwardCount;

QVariant SlotLook(const QString& text, const QString& art, const QString& icon = {}) {
  return QVariantMap{{"text", text}, {"art", art}, {"icon", icon}};
}

QString SlotTextOf(const RouletteBonusItemData& item) {
  using enum RouletteBonusItemType;
  // There is no default: Other and unlisted values end in an empty text.
  switch (item.Type) {
    case Null:
      return TextOf("RouletteRewardNull");
    case FixedBrl:
      return Money::Text(item.Bonus);
    case RandomBrl:
      return Money::Sign() + " ?";
    case RandomJackpot:
      return LobbyGameListData::Instance().CurrencyName + " ?";
    case Coupon:
      return WheelPrizes::AsHeading("RouletteUnitCoupon");
    case Custom:
      return TextOf("RouletteItemCustom");
    case VIPWheel:
      return TextOf("EventAndRewardVIPWheel");
    case FixedLive:
      return Money::Figure(item.Bonus) + ' ' + TextOf("RouletteRewardDiamond");
    case Other:
      break;
  }
  return {};
}

QVariant SlotLookOf(const RouletteBonusItemData& item, RouletteType tier) {
  if (item.Type != RouletteBonusItemType::Custom)
    return SlotLook(SlotTextOf(item), WheelPrizes::ArtOf(item.Type), item.Icon);
  // Indexed by the tier's numeric value, which must be from 0 to 2, so the order here has to
  // follow RouletteType.
  static constexpr const char* kArtOfTier[] = {"gift", "chest_due", "crown"};
  return SlotLook(SlotTextOf(item), kArtOfTier[static_cast<int>(tier)]);
}

}  // namespace

void Roulette::SetData(RouletteType tier, const std::vector<RouletteBonusItemData>& datas) {
  tier_.Set(static_cast<int>(tier));
  // The tier has changed by now even if the list is empty and the old slots stay.
  if (datas.empty()) return;
  rouletteItems_ = RouletteSlots::Of(datas, WheelPrizes::IsLiveSite());
  QVariantList looks;
  for (const RouletteBonusItemData& item : rouletteItems_) looks << SlotLookOf(item, tier);
  SetSlices(looks);
}

void Roulette::SetRegisterWheelData(const std::vector<RegisterWheelDetail>& datas) {
  if (datas.empty()) return;
  // Of fifteen slices the first twelve are kept.
  registerWheels_.assign(datas.begin(), datas.begin() + std::min<ptrdiff_t>(datas.size(), kAwardCount));
  QVariantList looks;
  for (const RegisterWheelDetail& slice : registerWheels_) {
    // A slice can hold two amounts; they stand on two lines, the second after a plus sign.
    const QStringList amounts = WheelPrizes::AmountsOf(slice);
    looks << (amounts.isEmpty()
                  ? SlotLook(TextOf("RouletteRewardNull"), WheelPrizes::ArtOf(RouletteBonusItemType::Null))
                  : SlotLook(amounts.join("\n+"), WheelPrizes::ArtOf(slice.Currency)));
  }
  while (looks.size() < kAwardCount) looks << SlotLook({}, {});
  // Eight slices give eight looks and four blank ones. The blanks are not in registerWheels_, so
  // no award is matched to them by its ItemId.
  SetSlices(looks);
}

Task<> Roulette::ShowRouletteDrawResult(const RouletteDrawResultData& result) {
  // The kind is enough to find the slot, because the slots were filled with one prize of each
  // kind.
  return SpinTo(RouletteSlots::IndexOf(rouletteItems_, result.Type));
}

Task<> Roulette::ShowRegisterDrawResult(const RegisterWheelAwardData& award) {
  const auto slice = std::ranges::find(registerWheels_, award.ItemId, &RegisterWheelDetail::ItemId);
  return SpinTo(slice == registerWheels_.end() ? kAwardCount - 1
                                               : static_cast<int>(slice - registerWheels_.begin()));
}
