#pragma once

// The cell templates of a list by their object names, and the cells that wait to be used again.

#include <QHash>

#include "engine/scene/Scene.h"
#include "ui/lists/ScrollerCellView.h"

class CellPool {
 public:
  explicit CellPool(QQuickItem* cellParent) : cellParent_(cellParent) {}

  // Logs and skips empty templates and repeated names.
  void Add(const std::vector<TemplateItem*>& templates);
  bool IsEmpty() const { return kinds_.isEmpty(); }
  bool Has(const QString& key) const { return kinds_.contains(key); }

  // Cells take the view's size across the list, and along it too when their template has none.
  void SetView(QSizeF size, bool horizontal);
  // The size of a cell that was never filled. Invalid for an unknown key.
  QSizeF TemplateSize(const QString& key);

  // A visible cell of the template's size, or null for an unknown key.
  ScrollerCellView* Take(const QString& key);
  ScrollerCellView* MakeNew(const QString& key);
  void GiveBack(ScrollerCellView& cell);

 private:
  struct Kind {
    QPointer<TemplateItem> Template;
    QPointer<SceneObject> Sample;
    std::vector<std::shared_ptr<ScrollerCellView>> Waiting;
  };

  void FitAcross(QQuickItem& sample) const;

  QQuickItem* cellParent_;
  QHash<QString, Kind> kinds_;
  QSizeF view_{0, 0};
  bool horizontal_ = false;
};
