#pragma once

// The popup with the site's posters, one by one. Closing one shows the next; following one ends them all.

#include "lobby/entry/FullPageAd.h"
#include "services/site/AdvertisementModels.h"

class PopPublicityADFullPage : public FullPageAd {
 public:
  void SetData(const Ref<PlayerPopUpConfigData>& configData,
               const std::vector<PlayerPopUpUnitData>& popADUnitDatas, Action closeAction);
  void ClickCloseBtn() override;

 private:
  void ShowPlayerPopUpUnitData(int index);
  void ClickAdImage() override;
  static void FollowLink(const PlayerPopUpUnitData& ad);
  void MarkCurrent() const;

  std::vector<PlayerPopUpUnitData> ShowDatas;
  bool IsOnceADay = false;
  Property<int> CurrentIndex{this, "pageIndex"};
  Property<int> pageCount_{this, "pageCount"};
};
