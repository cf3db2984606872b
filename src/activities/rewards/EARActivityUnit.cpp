/*
 * Draws one ActivityRow: its art, channels and button, and one of its pages at a time. SetData
 * stores the row and fixes the page count, then ShowPage fills in the first page; the back and
 * next buttons call ShowPage again.
 */
#include "activities/rewards/EARActivityUnit.h"

#include "data/LobbyGameListData.h"

REGISTER_COMPONENT(EARActivityUnit);

void EARActivityUnit::SetData(ActivityRow row, Action closeAction) {
  row_ = std::move(row);
  art_.Set(row_.Art);
  isLarge_.Set(row_.IsLarge);
  if (!row_.Picture.isEmpty())
    ActivityImage->Load(row_.Picture,
                        {.PrefersWebp = LobbyGameListData::Instance().MainCurrency() == u"INR"});
  QVariantList channels;
  for (const auto& [icon, isRecommended] : row_.Channels)
    channels << QVariantMap{{"icon", icon}, {"recommended", isRecommended}};
  channels_.Set(channels);

  GoToActivityButton->SetCaption(row_.Button);
  GoToActivityButton->SetInteractable(bool(row_.Go));
  OnTap(GoToActivityButton, [this, closeAction] {
    // closeAction may release this unit or replace its row and tap handler. So the unit is kept
    // alive, the row's action is copied first, and closeAction runs from a copy of its own.
    const auto kept = shared_from_this();
    const Action go = row_.Go;
    Action{closeAction}();
    go();
  });

  // Must be set before ShowPage, which clamps to it.
  pageCount_.Set(static_cast<int>(row_.Pages.size()));
  OnTap(BackPageButton, [this] { ShowPage(pageIndex_.Get() - 1); });
  OnTap(NextPageButton, [this] { ShowPage(pageIndex_.Get() + 1); });
  ShowPage(0);
}

// Needs a row with at least one page. With three pages an index of 3 becomes 2 and -1 becomes 0,
// so the buttons stop at either end.
void EARActivityUnit::ShowPage(int index) {
  index = std::clamp(index, 0, pageCount_.Get() - 1);
  const ActivityRow::Page& page = row_.Pages[index];
  pageIndex_.Set(index);
  TitleText->SetText(page.Title);
  NoteText->SetText(page.Note);
  QVariantList figures;
  for (const auto& [label, value] : page.Figures) figures << QVariantMap{{"label", label}, {"value", value}};
  figures_.Set(figures);
  countsDown_.Set(page.CountsDownTo > 0);
  if (page.CountsDownTo > 0) TimeText->Start(CountDown::AtUnixMilliseconds(page.CountsDownTo));
}
