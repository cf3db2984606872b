#pragma once

// The popup with the poster of one activity, chosen by what the player has done so far. Nothing in the client
// opens it.

#include "lobby/entry/FullPageAd.h"
#include "services/site/AdvertisementModels.h"

class PopADFullPage : public FullPageAd {
 public:
  void SetData(const std::vector<PopADUnitData>& popADUnitDatas, Action closeAction);
  void ClickCloseBtn() override;

 private:
  Task<> ConditionsGetADData(std::vector<PopADUnitData> ads);
  void ClickAdImage() override;

  std::optional<PopADUnitData> ShowADUnitData;
};
