#pragma once

// The site's questions and answers; one answer is open at a time.

#include "engine/scene/Scene.h"
#include "ui/BaseCanvasWnd.h"

class QNAItem;

class QNAWnd : public BaseCanvasWnd {
 public:
  Part<TemplateItem> QNAItemTemplate{this, "QNAItemTemplate"};
  Part<QQuickItem> ItemsParent{this, "ItemsParent"};
  Part<ButtonItem> RetryBtn{this, "RetryButton"};

  void SetData(Action backAction);

 private:
  Task<> Load();
  void ClickQNAItemBtn(const QNAItem& tapped);

  std::vector<std::shared_ptr<QNAItem>> QNAItems;
  // "loading", "shown", "empty" or "failed"
  Property<QString> status_{this, "status"};
};
