#pragma once

// The popup that lists several prizes. Those that lie in the same place stand together, with a button that
// leads there.

#include <QVariant>

#include "engine/scene/Scene.h"
#include "kit/rewards/RewardIcon.h"
#include "shell/routing/RewardPlace.h"
#include "ui/BasePopup.h"

class PopActivityMultipleAward : public BasePopup {
 public:
  using Lines = std::vector<ActivityBonusData>;
  // The prizes that lie in one place. Line has their sum; Parts has each amount with what it was paid for, if
  // there are several.
  struct Award {
    ActivityBonusData Line;
    QVariantList Parts;
  };

  Part<TextItem> Title{this, "RewardTitle"};
  Part<QQuickItem> AwardUnitRect{this, "AwardUnitRect"};
  Part<TemplateItem> UnitTemplate{this, "UnitTemplate"};
  Part<ButtonItem> ConfirmBtn{this, "ConfirmBtn"};
  Part<ButtonItem> GoToBtn{this, "GoToBtn"};
  Part<ButtonItem> ViewBtn{this, "ViewBtn"};

  // Without lines it closes at once. The confirm action runs when the player goes on to one of the prizes.
  void SetData(Lines lines, Action confirmAction, Action closeAction);

  // These two are for the popup's rows.
  bool IsRecommendCoinActive = false;
  void BindWays(const ActivityBonusData& line, ButtonItem* main, ButtonItem* other);

 private:
  Task<> Draw(Lines lines);
  Task<> ReadWhatToOffer();
  static std::vector<Award> ByPlace(const Lines& lines);
  void Bind(ButtonItem* button, const RewardPlace::Way& way);

  Action confirmAction_;
  Property<bool> isReady_{this, "ready"};
  Property<bool> celebrates_{this, "celebrates"};
};
