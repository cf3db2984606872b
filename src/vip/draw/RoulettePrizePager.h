#pragma once

// The prizes of the lucky draw, a page for each medal.

#include "services/activity/vip/VIPRoulette.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"
#include "ui/pictures/PictureSlot.h"

class RoulettePrizePager : public UIComponent {
 public:
  Part<ScrollerEX> Pages{this, "Pages"};
  Part<TextItem> VipNameText{this, "VipNameText"};
  Part<PictureSlot> VipIcon{this, "VipIcon"};
  Part<ButtonItem> LeftBtn{this, "LeftBtn"};
  Part<ButtonItem> RightBtn{this, "RightBtn"};

  // Fills the pages, and turns to that medal's. If it is the same medal as before, the page that is shown
  // stays. An empty list changes nothing.
  void SetData(const std::vector<PrizeDescData>& descDatas, const QString& medal);
  void SetGameNames(const std::vector<RouletteGameAPIData>& games);

 protected:
  void OnCreate() override;

 private:
  void Fill(int page);
  void ShowVipName(int page);

  std::vector<PrizeDescData> descDatas_;
  QString medal_;
  std::vector<RouletteGameAPIData> rouletteGameAPIs_;
  Property<int> prizeDescIndex_{this, "page"};
  Property<int> pageCount_{this, "pageCount"};
};
