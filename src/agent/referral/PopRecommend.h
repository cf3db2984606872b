#pragma once

// The rewards that the player has received for his friends, page by page.

#include "ui/BasePopup.h"
#include "ui/lists/PagedList.h"

class PopRecommend : public BasePopup {
 public:
  Part<PagedList> ScrollerView{this, "Records"};

  void SetData(Action closeAction);

 private:
  Task<> Load();
};
