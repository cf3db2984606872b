#pragma once

// Slides a panel in from its left or right edge. In a template it is a SidePanel; what lies in the panel
// stays a part of the screen around it. A panel that is shut is hidden.
//
//   Part<UISidebar> Sidebar{this, "Sidebar"};
//   Sidebar->OpenView(true);

#include <QPointer>
#include <QQuickItem>

#include "engine/Tween.h"

class UISidebar : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(QQuickItem* panel READ SidebarMainContainer WRITE SetSidebarMainContainer)
  Q_PROPERTY(bool isLeft READ IsLeft WRITE SetPostion NOTIFY Moved)
  // A slide takes 1 / animRate seconds.
  Q_PROPERTY(double animRate MEMBER AnimRate)
  // How far the sidebar is open, from 0 to 1.
  Q_PROPERTY(double openness READ Openness NOTIFY Moved)

 public:
  using Completed = std::function<void(bool isOpen)>;
  using QQuickItem::QQuickItem;

  double AnimRate = 10;

  // The action runs when the panel has arrived; not when it is in that state already or turns back first.
  void OpenView(bool isOpen, Completed completedAction = {});
  void SwitchOpenView(Completed completedAction = {}) { OpenView(!isOpen_, std::move(completedAction)); }
  bool IsOpen() const { return isOpen_; }
  bool IsAnimPlaying() const { return slide_.IsRunning(); }
  double Openness() const { return openness_; }

  bool IsLeft() const { return isLeft_; }
  void SetPostion(bool isLeft);
  QQuickItem* SidebarMainContainer() const { return panel_; }
  void SetSidebarMainContainer(QQuickItem* panel);
  bool SidebarMainContainerIsNull() const { return !panel_; }

 Q_SIGNALS:
  void Moved();

 protected:
  void geometryChange(const QRectF& now, const QRectF& before) override;

 private:
  void Place();

  QPointer<QQuickItem> panel_;
  bool isLeft_ = true;
  bool isOpen_ = false;
  double openness_ = 0;
  Tween slide_;
};
