#pragma once

// The entries of an expandable menu. The menu shares them with the screen, which may change them later.
// Nothing in the client calls it.

#include <QString>
#include <any>
#include <memory>
#include <vector>

#include "engine/Event.h"

class UIExpandUnitData {
 public:
  virtual ~UIExpandUnitData() = default;

  // The object name of the template that shows the entry.
  QString TypeKey;
  std::any ViewData;

  // Null while there is none; data of another type is an error.
  template <class T>
  T* GetViewData() {
    return ViewData.has_value() ? &std::any_cast<T&>(ViewData) : nullptr;
  }
  void UpdateViewData(std::any data) {
    ViewData = std::move(data);
    SetIsViewRefresh(true);
  }

  // However often it is set, the view redraws once before the next frame.
  void SetIsViewRefresh(bool isViewRefresh) {
    isViewRefresh_ = isViewRefresh;
    if (isViewRefresh) RefreshWanted.Raise();
  }
  bool IsViewRefresh() const { return isViewRefresh_; }
  Event<> RefreshWanted;

 private:
  bool isViewRefresh_ = false;
};

using ExpandEntry = std::shared_ptr<UIExpandUnitData>;
using ExpandEntries = std::vector<ExpandEntry>;

// An entry that folds others out. Its TypeKey names the container's template.
struct UIExpandContainerData : UIExpandUnitData {
  // The template of its header, which shows its ViewData.
  QString MainItemTypeKey;
  ExpandEntries SubData;
};

inline ExpandEntry MakeExpandEntry(const QString& typeKey, std::any viewData = {}) {
  auto entry = std::make_shared<UIExpandUnitData>();
  entry->TypeKey = typeKey;
  entry->ViewData = std::move(viewData);
  return entry;
}

// "Group" is the container that every ExpandMenu has.
inline ExpandEntry MakeExpandGroup(const QString& mainItemTypeKey, std::any viewData, ExpandEntries subData,
                                   const QString& typeKey = QStringLiteral("Group")) {
  auto group = std::make_shared<UIExpandContainerData>();
  group->TypeKey = typeKey;
  group->ViewData = std::move(viewData);
  group->MainItemTypeKey = mainItemTypeKey;
  group->SubData = std::move(subData);
  return group;
}
