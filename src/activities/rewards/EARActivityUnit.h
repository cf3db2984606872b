/*
 * Declares the row unit that shows one activity. The popup adds a unit for each row that it builds
 * and hands it that row and an action through SetData, while the properties and named parts carry
 * what the row shows.
 */
#pragma once

// A row of the events-and-rewards popup's Activity tab.

#include "activities/rewards/ActivityRows.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/text/CountdownText.h"

class EARActivityUnit : public UIComponent {
 public:
  void SetData(ActivityRow row, Action closeAction);

 private:
  void ShowPage(int index);

  Part<PictureSlot> ActivityImage{this, "ActivityImage"};
  Part<TextItem> TitleText{this, "ActivityTitleNameText"};
  Part<TextItem> NoteText{this, "ActivityNoteText"};
  Part<CountdownText> TimeText{this, "TimeText"};
  Part<ButtonItem> GoToActivityButton{this, "GoToActivityButton"};
  Part<ButtonItem> BackPageButton{this, "BackPageButton"};
  Part<ButtonItem> NextPageButton{this, "NextPageButton"};
  Property<QString> art_{this, "art"};
  Property<bool> isLarge_{this, "large"};
  Property<bool> countsDown_{this, "countsDown"};
  Property<QVariantList> figures_{this, "figures"};
  Property<QVariantList> channels_{this, "channels"};
  Property<int> pageIndex_{this, "pageIndex"};
  Property<int> pageCount_{this, "pageCount"};

  // Held by value, so the unit doesn't depend on the list from which its caller took the row.
  ActivityRow row_;
};
