/*
 * Turns messages into list rows that carry their click action along, so that a tap in a cell can
 * hand its message back to whoever made the list, while subclasses decide in HasButton whether the
 * link button appears.
 */
#include "messages/news/NewsMessageCell.h"

#include "messages/news/NewsTexts.h"

CellRows NewsMessageCell::RowsOf(const std::vector<NewsCenterDetailData>& messages,
                                 const std::function<void(NewsCenterDetailData)>& clickAction) {
  CellRows rows;
  for (const auto& message : messages)
    rows.push_back(MakeRow("Message", NewsMessageRow{message, clickAction}));
  return rows;
}

void NewsMessageCell::OnCreate() {
  Keep(LinkButton->Clicked.Subscribe([this] {
    // The row is copied, because the link may close the list.
    const NewsMessageRow row = Shown();
    row.ClickAction(row.Data);
  }));
}

void NewsMessageCell::Show(const NewsMessageRow& row) {
  TitleText->SetText(NewsTexts::Readable(row.Data.Title));
  ContentText->SetText(NewsTexts::Readable(row.Data.Content));
  TimeText->SetText(NewsTexts::CreatedTime(row.Data));
  hasLink_.Set(HasButton(row.Data));
}
