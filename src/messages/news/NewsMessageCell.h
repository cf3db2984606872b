#pragma once

// A message in the inbox or on a page of the news popup: its title, content and time, and the button of its
// link.

#include "engine/scene/Property.h"
#include "engine/scene/TextItem.h"
#include "services/news/NewsModels.h"
#include "ui/lists/ScrollerCellViewEX.h"

struct NewsMessageRow {
  NewsCenterDetailData Data;
  std::function<void(NewsCenterDetailData)> ClickAction;
};

class NewsMessageCell : public RecordCell<NewsMessageRow> {
 public:
  Part<TextItem> TitleText{this, "TitleText"};
  Part<TextItem> ContentText{this, "ContentText"};
  Part<TextItem> TimeText{this, "TimeText"};
  Part<ButtonItem> LinkButton{this, "LinkButton"};

  // Makes the rows of a list whose cell template is named "Message".
  static CellRows RowsOf(const std::vector<NewsCenterDetailData>& messages,
                         const std::function<void(NewsCenterDetailData)>& clickAction);

 protected:
  virtual bool HasButton(const NewsCenterDetailData& message) const = 0;

  void OnCreate() override;
  void Show(const NewsMessageRow& row) override;

 private:
  Property<bool> hasLink_{this, "hasLink"};
};
