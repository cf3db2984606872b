/*
 * Builds a tile for each channel that has a code and keeps the mark, the badges and the scroll
 * position in step. A tap marks the tile, glides it to the middle and then runs the caller's
 * action. ShowBonuses only rewrites the badges, so bonuses that come later need no rebuilding and
 * leave the mark alone. ChannelBadge::Of compares a channel with all the others.
 */
#include "wallet/deposit/DepositWayScroll.h"

#include "engine/Console.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/text/Money.h"

class ChooseDepositChannelItem : public UIComponent {
 public:
  // The key by which DepositWayScroll finds the tile's badge and decides whether it is marked.
  QString Code;
  Property<bool> IsSelected{this, "selected"};

  void SetData(const RechargeChannelsData& channel, Action clickAction) {
    Code = channel.Code;
    Object()->setObjectName("Channel " + Code);
    nameText_->SetText(channel.Name);
    if (channel.ImagePath.isEmpty())
      Console::Warning("[Warning] ChooseDepositChannelItem - payAccount.IconImagePath is null");
    iconImage_->Load(channel.ImagePath);
    isRecommended_.Set(channel.IsRecommend);
    OnTap(button_, std::move(clickAction));
  }
  void Show(const ChannelBadge& badge) {
    bonusText_->SetText(badge.Percent > 0 ? '+' + Money::Figure(badge.Percent) + '%' : QString());
    isHot_.Set(badge.IsHot);
  }

 private:
  Part<ButtonItem> button_{this, "Button"};
  Part<PictureSlot> iconImage_{this, "IconImage"};
  Part<TextItem> nameText_{this, "NameText"};
  Part<TextItem> bonusText_{this, "BounsText"};
  Property<bool> isHot_{this, "hot"};
  Property<bool> isRecommended_{this, "recommended"};
};

REGISTER_COMPONENT(ChooseDepositChannelItem);
REGISTER_COMPONENT(DepositWayScroll);

ChannelBadge ChannelBadge::Of(const QString& channelCode, const Ref<ReliefRechargeResult>& relief,
                              const std::vector<PayAccountMaxBonuData>& maxBonuDatas) {
  // Under a relief rate no channel is hot, as IsHot keeps its default.
  if (relief) return {relief->PercentFor(channelCode)};
  std::map<QString, Decimal> tops;
  for (const PayAccountMaxBonuData& entry : maxBonuDatas) {
    // Entries of 0 are left out, so that a channel without a bonus doesn't count as one that
    // others beat.
    if (!entry.MaxBonus.IsZero())
      tops[entry.PayChannelCode] = std::max(tops[entry.PayChannelCode], entry.MaxBonus);
  }
  if (!tops.contains(channelCode)) return {};
  // MaxBonus includes a base of 100. With tops of 110, 110 and 105, the first two show 10 percent
  // and are both hot, while the third shows 5. If all are 110, or only one channel has an entry,
  // none is hot.
  const Decimal own = tops[channelCode];
  const bool isBest = std::ranges::none_of(tops, [&](const auto& top) { return top.second > own; });
  const bool beatsOne = std::ranges::any_of(tops, [&](const auto& top) { return top.second < own; });
  return {own - 100, isBest && beatsOne && own > 100};
}

void DepositWayScroll::SetData(const std::vector<RechargeChannelsData>& channels,
                               const Ref<ReliefRechargeResult>& relief,
                               const std::vector<PayAccountMaxBonuData>& maxBonuDatas,
                               std::function<void(const RechargeChannelsData&)> clickAction) {
  tiles_.Clear();
  for (const RechargeChannelsData& channel : channels) {
    if (channel.Code.isEmpty()) continue;
    ChooseDepositChannelItem& tile = tiles_.Add();
    // The channel and the action are copied, as the caller's list may be gone by the time of a
    // tap. The tile is held by reference and must outlive its handler.
    tile.SetData(channel, [=, this, &tile] {
      ShowSelectTag(channel.Code);
      Centre(*tile.Object());
      if (clickAction) clickAction(channel);
    });
  }
  ShowBonuses(relief, maxBonuDatas);
  if (!tiles_.empty()) (*tiles_.begin())->IsSelected.Set(true);
  LoopScroller->ScrollTo({});
}

void DepositWayScroll::ShowBonuses(const Ref<ReliefRechargeResult>& relief,
                                   const std::vector<PayAccountMaxBonuData>& maxBonuDatas) {
  for (const auto& tile : tiles_) tile->Show(ChannelBadge::Of(tile->Code, relief, maxBonuDatas));
}

void DepositWayScroll::ShowSelectTag(const QString& channelCode) {
  for (const auto& tile : tiles_) tile->IsSelected.Set(tile->Code == channelCode);
}

void DepositWayScroll::Centre(const QQuickItem& tile) {
  constexpr double kGlideSeconds = 0.25;
  // A tile at 400 that is 100 wide has its middle at 450; in a view 300 wide the strip scrolls to
  // 300.
  const double middle = tile.x() + tile.width() / 2;
  LoopScroller->ScrollTo({middle - LoopScroller->InnerSize().width() / 2, 0}, kGlideSeconds);
}
