#pragma once

// The player's inbox: its categories, and over them the messages of one.

#include "engine/LatestCall.h"
#include "engine/scene/Scene.h"
#include "messages/news/NewsCenterDetailWnd.h"
#include "ui/BaseCanvasWnd.h"

class NewsCenterItem;

class NewsCenterWnd : public BaseCanvasWnd {
 public:
  Part<ButtonItem> AllReadButton{this, "AllReadButton"};
  Part<ButtonItem> RetryButton{this, "RetryButton"};
  Part<TemplateItem> ItemTemplate{this, "ItemTemplate"};
  Part<NewsCenterDetailWnd> DetailPage{this, "DetailPage"};

  void SetData(Action backAction);

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  // Loads the categories. Never fails: the rows that are shown stay when no others come.
  Task<> GetDetails();
  void ShowCategories(std::vector<NewsCenterUnitData> categories);
  Task<> OnRefresh();
  Task<> ReadAll();
  void ClickDetailItem(const NewsCenterUnitData& category);
  Task<> BackFromDetail();

  std::vector<std::shared_ptr<NewsCenterItem>> NewsCenterItems;
  // The category that the player has opened last. While he is in it, it loads anew whenever the window comes
  // back to the top.
  std::optional<NewsCenterUnitData> lastCategory_;
  // Until this time, by Clock::Milliseconds, every category counts as read: the server may still list old
  // counts.
  int64_t allReadUntil_ = 0;
  LatestCall loads_;
  Property<QString> phase_{this, "phase"};  // "loading", "failed", "empty" or "listed"
  Property<int> unread_{this, "unread"};
  Property<bool> showsDetail_{this, "showsDetail"};
};
