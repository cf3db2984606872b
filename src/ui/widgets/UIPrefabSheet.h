#pragma once

// The place of a template that differs by skin: after its delays it loads what the sheet names for its key.
//
//   UIPrefabSheet { prefabSheetKey: "JackpotGlow"; delaySeconds: 0.5 }

#include <QPointer>
#include <QQuickItem>

#include "engine/Clock.h"
#include "engine/Task.h"

class UIPrefabSheet : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(QString prefabSheetKey MEMBER prefabSheetKey_)
  Q_PROPERTY(int delayFrames MEMBER delayFrames_)
  Q_PROPERTY(double delaySeconds MEMBER delaySeconds_)
  // The item that gets the copy in place of this one.
  Q_PROPERTY(QQuickItem* target MEMBER target_)

 public:
  using QQuickItem::QQuickItem;

  // False when the template can't be had. Defined in app/PrefabSheetLibrary.cpp.
  static Task<bool> LoadInstantiate(QPointer<QQuickItem> parent, QString key);

 protected:
  void componentComplete() override;
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  void StartOnceShown();
  void WaitFrames();

  QString prefabSheetKey_;
  int delayFrames_ = 0;
  double delaySeconds_ = 0;
  QPointer<QQuickItem> target_;
  bool isStarted_ = false;
  Subscription frame_;
  ClockTimer delay_;
};
