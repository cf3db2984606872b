#pragma once

// The commission that can be claimed, and the button that claims all of it. The page holds the settlements of
// a period as far as they have come, for whoever lists them; ClickBonusFilterBtn chooses the period.

#include "services/activity/ActivityDetail.h"
#include "services/activity/referral/Commission.h"
#include "ui/UIComponent.h"
#include "ui/loading/PageFigures.h"

class CommissionBonusPage : public UIComponent {
 public:
  Part<TextItem> BonusText{this, "BonusAmount"};
  Part<ButtonItem> GetBonusBtn{this, "GetBonusBtn"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};

  CommissionDateType SelectType = CommissionDateType::ALL;
  std::vector<CommissionBonusDetailData> BonusDetailDatas;
  Ref<Paging> PageInfo;  // the paging of the last page that came

  // Loads the amount and the terms anew. The last known amount stays meanwhile.
  void SetData();
  // Chooses the period of the settlements, and loads its first page. Nothing in the client calls it.
  void ClickBonusFilterBtn(CommissionDateType type);
  // Loads the page after the last one that came, if there is one. Nothing in the client calls it.
  Task<> LoadMoreData();

 protected:
  void OnCreate() override;

 private:
  Task<> LoadTerms();
  Task<> LoadBonus();
  Task<> LoadPage(int pageNo);
  void ShowBonus(const Decimal& amount);
  Task<> ClickGetBonusBtn();

  Decimal availableTotalBonus_;
  Ref<ActivityDetailData> activityDetail_;
  PageFigures figures_{this};
};
