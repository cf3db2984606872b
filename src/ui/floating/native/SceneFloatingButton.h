/*
 * Declares the button's lasting state apart from its painted item, so that buttons can be deleted
 * and created again on the same screen with the same images.
 */
#pragma once

// The floating button as an item of the scene, which lies above a web page like any other. It can be dragged.

#include <QHash>
#include <QPointer>

#include "ui/floating/native/NativeFloatingButtonInterface.h"

// The using declarations bring back the base's overloads, which the overrides of the same names
// would hide.
class SceneFloatingButton : public NativeFloatingButtonInterface {
 public:
  using NativeFloatingButtonInterface::AddImageResource;
  using NativeFloatingButtonInterface::SetText;
  using NativeFloatingButtonInterface::SizeChangeUpdatePosition;

  ~SceneFloatingButton() override;

  void Init(QQuickItem* screen, Receiver receiver) override;
  void CreateFloatButton(int nWidth, int nHeight) override;
  void DeleteFloatButton() override;
  void SetButtonPosition(float x, float y) override;
  void SetButtonSize(int nWidth, int nHeight) override;
  void SetButtonImage(const QString& key) override;
  void SetText(const QString& text, const QString& colorCode, int nMinSize, int nMaxSize) override;
  void SetTextLayout(int bottomShift) override;
  void SetBorder(int nTop, int nBottom, int nLeft, int nRight) override;
  void AddImageResource(const QString& key, const QByteArray& imageData) override;
  void SetHidden(bool isHidden) override;
  QSizeF GetNativeScreenSize() const override { return screen_ ? screen_->size() : QSizeF(0, 0); }
  void CheckButtonSafeArea() override;
  void SizeChangeUpdatePosition(QSizeF orgSize, QSizeF orgScreenSize, QSizeF targetScreenSize) override;
  void BringToFront() override;
  void Release() override;

 private:
  class Face;
  Face* face() const;

  // The screen owns the painted item and deletes it along with itself, so both pointers can turn
  // null without a call here.
  QPointer<QQuickItem> screen_;
  QPointer<QQuickItem> face_;
  Receiver receiver_;
  // Stored as left, top, right, bottom, unlike the parameters of SetBorder.
  QMarginsF border_;
  // Outlives DeleteFloatButton, and is emptied by Release.
  QHash<QString, QImage> images_;
};
