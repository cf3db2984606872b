#pragma once

// The place of a server's picture on a screen. In a template it is a RemotePicture, which adds the spinner
// and the sign of a missing picture:
//
//   Part<PictureSlot> Cover{this, "Cover"};
//   Cover->Load(game.CoverUrl);
//   Cover->Load(banner.Url, {.DelayMilliseconds = 50, .Done = [this](bool isShown) { ... }});
//
// It shows what it was asked for last and never what it showed before, so a recycled cell just loads again. A
// picture that failed is quietly asked for again when the slot's place is shown anew, and while it is shown
// from time to time. Nothing has to be released: the picture goes with the slot.

#include <functional>

#include "engine/Backoff.h"
#include "engine/Clock.h"
#include "ui/pictures/RemoteTexture.h"

struct PictureOptions {
  // Spares the work for cells that only fly past. A picture that is decoded already doesn't wait.
  int DelayMilliseconds = 0;
  bool PrefersWebp = false;
  RemoteTexture::ZoomMode Zoom = RemoteTexture::ZoomMode::Fill;
  // May run inside Load, and once more when a picture that had failed has come after all. Doesn't run when
  // the slot is destroyed or given something else first.
  std::function<void(bool isShown)> Done;
};

class PictureSlot : public PictureItem {
  Q_OBJECT
  // A new address loads its picture.
  Q_PROPERTY(QString url READ Url WRITE SetUrl NOTIFY StatusChanged)
  // A picture of the template that stands in when there is none from the server.
  Q_PROPERTY(QUrl fallback READ Fallback WRITE SetFallback NOTIFY FallbackChanged)
  Q_PROPERTY(Status status READ GetStatus NOTIFY StatusChanged)
  // True when the picture has been loading for so long that the player should be told.
  Q_PROPERTY(bool slow READ IsSlow NOTIFY StatusChanged)

 public:
  enum Status { Empty, Loading, Shown, Failed };
  Q_ENUM(Status)

  explicit PictureSlot(QQuickItem* parent = nullptr);

  // An absolute address, or a path as the server sends it. An empty one fails.
  void Load(const QString& url, PictureOptions options = {});
  // Empties the slot; a picture on its way is dropped.
  void Clear();

  QString Url() const { return url_; }
  void SetUrl(const QString& url);
  QUrl Fallback() const { return fallback_; }
  void SetFallback(const QUrl& fallback);
  Status GetStatus() const { return status_; }
  bool IsSlow() const { return isSlow_; }

 Q_SIGNALS:
  void StatusChanged();
  void FallbackChanged();

 private:
  static Task<> Fetch(PictureSlot* slot, LatestCall::Ticket ticket, QString address, PictureOptions options);
  void End(const QImage& picture, const PictureOptions& options);
  void TryAgain();
  void TryAgainLater();
  static Task<> FetchAgain(QPointer<PictureSlot> slot, QString url);
  void SetStatus(Status status);

  QString url_;
  QUrl fallback_;
  Status status_ = Empty;
  bool isSlow_ = false;
  ClockTimer patience_;
  PictureOptions failedOptions_;
  // The nearest visible item around a slot that is hidden because its picture has failed. While it shows, the
  // picture is tried again.
  QPointer<QQuickItem> place_;
  Backoff tries_;
  QMetaObject::Connection placeShown_;
};
