#pragma once

// DepositWayScroll is the strip of deposit channels, each with its best bonus.

#include "core/common/Ref.h"
#include "engine/scene/ScrollViewItem.h"
#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/QuickAmountModels.h"
#include "ui/UIComponent.h"
#include "ui/lists/UnitGroup.h"
#include "wallet/deposit/ReliefRechargeResult.h"

class ChooseDepositChannelItem;

struct ChannelBadge {
  Decimal Percent;
  bool IsHot = false;  // the highest bonus of all channels, unless all are alike

  static ChannelBadge Of(const QString& channelCode, const Ref<ReliefRechargeResult>& relief,
                         const std::vector<PayAccountMaxBonuData>& maxBonuDatas);
};

class DepositWayScroll : public UIComponent {
 public:
  // Marks the first channel that has a code as chosen, without running the action.
  void SetData(const std::vector<RechargeChannelsData>& channels, const Ref<ReliefRechargeResult>& relief,
               const std::vector<PayAccountMaxBonuData>& maxBonuDatas,
               std::function<void(const RechargeChannelsData&)> clickAction);
  void ShowBonuses(const Ref<ReliefRechargeResult>& relief,
                   const std::vector<PayAccountMaxBonuData>& maxBonuDatas);

 private:
  void ShowSelectTag(const QString& channelCode);
  void Centre(const QQuickItem& tile);

  Part<ScrollViewItem> LoopScroller{this, "LoopScroller"};
  UnitGroup<ChooseDepositChannelItem> tiles_{this, "TagTemplate"};
};
