#pragma once

// The base of the captcha popup's pages: the picture, the way to another one, and the lock while the server
// is asked.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/PictureItem.h"
#include "engine/scene/Property.h"
#include "engine/scene/SceneComponent.h"
#include "services/account/AccountModels.h"

class VerificationPage : public SceneComponent {
 public:
  Part<PictureItem> BackgroundImage{this, "BackgroundImage"};
  Part<ButtonItem> RefreshBtn{this, "RefreshBtn"};

  Event<> RefreshWanted;

  // False when the captcha lacks a picture.
  virtual bool SetData(const VerificationInitialData& data) = 0;
  virtual void ShowResult(bool flag) = 0;
  // A locked page takes no answer.
  void SetLocked(bool locked);

 protected:
  void OnCreate() override;
  virtual void ClickRefreshBtn() { RefreshWanted.Raise(); }

  bool SetBackground(const VerificationInitialData& data);
  // The size that the server states, else the picture's own.
  static QSizeF SizeOf(const QImage& picture, QSizeF stated);

  QString id_;
  QSizeF backgroundSize_;  // the picture's size in the server's pixels
  bool isLocked_ = false;
  std::vector<Subscription> subscriptions_;

 private:
  Property<bool> lockedProperty_{this, "locked"};
  Property<QSizeF> backgroundSizeProperty_{this, "backgroundSize"};
};
