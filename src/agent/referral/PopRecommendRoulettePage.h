#pragma once

// The referral wheel as a popup, in the style that the site has chosen. Each style is a template of its own.

#include "agent/referral/RecommendRouletteComponent.h"
#include "kit/activity/HideTodayToggle.h"
#include "ui/BasePopup.h"

class PopRecommendRoulettePage : public BasePopup {
 public:
  static constexpr RecommendWheelRouletteType DefaultType = RecommendWheelRouletteType::Default;

  Part<QQuickItem> RouletteHost{this, "RouletteHost"};
  Part<HideTodayToggle> AdNotShowToggle{this, "NotShowToggle"};

  // The style to show: the wheel's own, else the one that the site's setting gives by its name or its number.
  static RecommendWheelRouletteType WantedType(const RecommendWheel& wheel, const QString& siteSetting);

  // Loads the wheel. The popup closes when there is none, or when its style can't be loaded.
  void SetData(Action closeAction);
  // Shows the wheel in that style. Nothing in the client calls it.
  void ForceSwitch(RecommendWheelRouletteType type);

 private:
  Task<> Load(std::optional<RecommendWheelRouletteType> forcedType);
  // Shows the wheel in the style that is wanted. False when there is nothing to show.
  Task<bool> SpawnOrReplaceAsync(std::optional<RecommendWheelRouletteType> forcedType);

  std::shared_ptr<RecommendRouletteComponent> current_;
  RecommendWheelRouletteType currentType_ = DefaultType;
  LatestCall loads_;
  Property<bool> isReady_{this, "ready"};
};
