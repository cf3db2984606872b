#pragma once

// Messages that pop up, one on each page. Each is reported as read when the player reaches it.

#include "messages/news/InsideLinks.h"
#include "services/news/NewsModels.h"
#include "ui/BasePopup.h"
#include "ui/lists/ScrollerEX.h"

class PopNewsCenter : public BasePopup {
 public:
  Part<ScrollerEX> PageEX{this, "Pages"};
  Part<ButtonItem> NextPageButton{this, "NextPageButton"};
  Part<ButtonItem> PreviousPageButton{this, "PreviousPageButton"};

  // linkCloseAction closes the popup after a link was followed, closeButtonAction when its close button is
  // tapped.
  void SetData(const std::vector<NewsCenterDetailData>& messages, int index, Action linkCloseAction,
               Action closeButtonAction);
  // Replaces the messages. The popup stays on the page that it shows.
  void UpdateData(const std::vector<NewsCenterDetailData>& messages);

  void ClickCloseBtn() override;

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  void TurnTo(int index);
  void SetPageIndex(int index);
  Task<> SendIsRead(QString id);
  void ClickLinkPage(NewsCenterDetailData message);
  void RecountWhenReported();

  std::vector<NewsCenterDetailData> NewsCenterDetailDatas;
  int NowPageIndex = 0;
  int IsReadIndex = -1;  // the furthest page that was reported as read
  int reportsUnderWay_ = 0;
  bool wantsRecount_ = false;
  Action linkCloseAction_;
  std::shared_ptr<InsideLinks> links_ = std::make_shared<InsideLinks>();
  Property<int> pageIndex_{this, "pageIndex"};
  Property<int> pageCount_{this, "pageCount"};
};
