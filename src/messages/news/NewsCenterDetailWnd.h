#pragma once

// The messages of one category, page by page. The server counts them as read when it hands them out.

#include "messages/news/InsideLinks.h"
#include "services/news/NewsModels.h"
#include "ui/UIComponent.h"
#include "ui/lists/PagedList.h"

class NewsCenterDetailWnd : public UIComponent {
 public:
  Part<ButtonItem> BackButton{this, "BackButton"};
  Part<PagedList> Messages{this, "Messages"};

  // Shows the category's messages, from the first page on.
  void SetData(const NewsCenterUnitData& category);

 private:
  Task<> Init(QString category);
  Task<PageReply> FetchPage(QString category, PageRequest page);
  void FollowLink(NewsCenterDetailData message);

  std::shared_ptr<InsideLinks> links_ = std::make_shared<InsideLinks>();
  Property<QString> title_{this, "title"};
};
