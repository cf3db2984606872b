#pragma once

// The popup with a rebate's terms: the client's text with the rebate's figures, or the operator's own.

#include "services/activity/ActivityDetail.h"
#include "ui/BasePopup.h"
#include "ui/web/IWebview.h"

class PopRebackWaterTerms : public BasePopup, public IWebview {
 public:
  PopRebackWaterTerms() : IWebview(this) {}

  void SetData(const Ref<ActivityDetailData>& activityDetailData, Action closeAction);
  // The text of the terms. Empty for a rebate without any.
  static QString TermsOf(const ActivityDetailData& detail);

 private:
  Part<TextItem> Content{this, "Content"};
  Property<bool> hasTerms_{this, "hasTerms"};
};
