#pragma once

// A rebate's terms: ours, filled with its figures, or the operator's own.

#include "services/activity/ActivityDetail.h"
#include "ui/BasePopup.h"
#include "ui/web/IWebview.h"

class PopRebackWaterTerms : public BasePopup, public IWebview {
 public:
  PopRebackWaterTerms() : IWebview(this) {}

  void SetData(const Ref<ActivityDetailData>& activityDetailData, Action closeAction);
  // Empty when there is nothing to say.
  static QString TermsOf(const ActivityDetailData& detail);

 private:
  Part<TextItem> Content{this, "Content"};
  Property<bool> hasTerms_{this, "hasTerms"};
};
