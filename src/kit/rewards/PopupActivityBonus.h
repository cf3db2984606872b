#pragma once

// The popup that shows money that was received, one amount at a time.

#include "kit/rewards/RewardIcon.h"
#include "ui/BasePopup.h"
#include "ui/art/CountUpItem.h"
#include "ui/widgets/FillItem.h"

class PopupActivityBonus : public BasePopup {
 public:
  using Lines = std::vector<ActivityBonusData>;
  struct AuditTerms {
    Decimal Audit;  // from 0 to 1
    QString SubTitle;
    QString Content;
    QString ButtonName;
  };

  Part<RewardIcon> BonusIcon{this, "BonusIcon"};
  Part<CountUpItem> BonusText{this, "BonusAmount"};
  // What the amount was paid for.
  Part<TextItem> BonusNameText{this, "BonusNameText"};
  Part<ButtonItem> LeftBtn{this, "LeftBtn"};
  Part<ButtonItem> RightBtn{this, "RightBtn"};
  Part<TextItem> SubTitleText{this, "SubTitleText"};
  Part<FillItem> ProgressBar{this, "ProgressBar"};
  Part<TextItem> ProgressText{this, "ProgressText"};
  Part<TextItem> AuditContentText{this, "AuditContentText"};
  Part<QQuickItem> AutoAllocationObj{this, "AutoAllocationObj"};
  Part<TextItem> BonusContentText{this, "BonusContentText"};
  Part<ButtonItem> GoToBtn{this, "GoToBtn"};
  Part<ButtonItem> CheckBtn{this, "CheckBtn"};
  Part<ButtonItem> ConfirmBtn{this, "ConfirmBtn"};

  // Without lines SetGetRewardData and SetAuditData close the popup at once.
  void SetGetRewardData(Lines lines, Action checkAction, Action confirmAction, Action closeAction);
  // The form with the audit's progress. Nothing in the client opens it.
  void SetAuditData(Lines lines, const AuditTerms& terms, Action goAction, Action closeAction);

 private:
  void Show(Lines lines, Action closeAction);
  void ShowPage(int index);
  Task<> ShowTips();
  void CloseFor(const Part<ButtonItem>& button, Action action);

  Lines bonusDatas_;
  Property<int> pageCount_{this, "pageCount"};
  Property<int> dataIndex_{this, "page"};
  Property<bool> showsAudit_{this, "showsAudit"};
};
