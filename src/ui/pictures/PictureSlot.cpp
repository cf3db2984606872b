#include "ui/pictures/PictureSlot.h"

#include "core/assets/FilePathMgr.h"
#include "engine/scene/ItemRegistry.h"
#include "engine/scene/SceneObject.h"
#include "ui/pictures/PngOrWebplToTexture.h"

namespace {

// A spinner that comes and goes faster only flickers.
constexpr int kPatienceMilliseconds = 150;

auto Loader(const PictureOptions& options) {
  return options.PrefersWebp ? PngOrWebplToTexture::LoadTexturePriorityWebp
                             : PngOrWebplToTexture::LoadTexture;
}

}  // namespace

PictureSlot::PictureSlot(QQuickItem* parent) : PictureItem(parent) {
  // A picture that is set from code ends the waiting for the one that loads.
  connect(this, &PictureItem::PictureChanged, this, [this] {
    const bool isFallback = status_ == Failed && !fallback_.isEmpty() && Source() == fallback_;
    if (HasPicture() && !isFallback) SetStatus(Shown);
  });
  // A picture is known before its rounded or smaller copy can be drawn.
  connect(this, &PictureItem::Drawn, this, [this] {
    if (metaObject()->indexOfProperty("drawn") >= 0) setProperty("drawn", HasPicture());
  });
}

void PictureSlot::Load(const QString& url, PictureOptions options) {
  if (url != url_ || status_ != Shown) {
    url_ = url;
    SetImage({});
    SetStatus(Loading);
  }
  if (url.isEmpty()) return End({}, options);
  Forget("a picture for a slot",
         Fetch(this, BeginLoad(), FilePathMgr::GetFullImaegPath(url), std::move(options)));
}

Task<> PictureSlot::Fetch(PictureSlot* slot, LatestCall::Ticket ticket, QString address,
                          PictureOptions options) {
  if (options.DelayMilliseconds > 0 && !PngOrWebplToTexture::IsInMemory(address)) {
    co_await Delay(options.DelayMilliseconds);
    if (!ticket.IsLatest()) co_return;
  }
  const QImage picture = co_await Loader(options)(address);
  if (ticket.IsLatest() && !SceneObject::IsGone(slot)) slot->End(picture, options);
}

void PictureSlot::End(const QImage& picture, const PictureOptions& options) {
  if (picture.isNull()) {
    failedOptions_ = options;
    SetImage({});
    SetStatus(Failed);
    SetSource(fallback_);
    TryAgainLater();
  } else {
    RemoteTexture::Place(*this, picture, options.Zoom);
  }
  const QPointer<PictureSlot> self(this);
  if (options.Done) options.Done(!picture.isNull());
  if (!self || !picture.isNull()) return;
  place_ = parentItem();
  while (place_ && !place_->isVisible()) place_ = place_->parentItem();
}

// Loads a failed picture again after a pause, unless the server has said that it doesn't exist.
void PictureSlot::TryAgainLater() {
  if (url_.isEmpty() || PngOrWebplToTexture::IsMissing(FilePathMgr::GetFullImaegPath(url_))) return;
  tries_.After([this] { TryAgain(); });
}

void PictureSlot::TryAgain() {
  const auto isInSight = [](const QQuickItem* place) { return place && place->isVisible(); };
  if (!url_.isEmpty() && (isInSight(parentItem()) || isInSight(place_)))
    Forget("a picture that had failed", FetchAgain(this, url_));
}

// The fallback, which may itself be on its way, stays until there is a picture.
Task<> PictureSlot::FetchAgain(QPointer<PictureSlot> slot, QString url) {
  const QImage picture = co_await Loader(slot->failedOptions_)(FilePathMgr::GetFullImaegPath(url));
  if (SceneObject::IsGone(slot) || slot->status_ != Failed || slot->url_ != url) co_return;
  picture.isNull() ? slot->TryAgainLater() : slot->End(picture, slot->failedOptions_);
}

void PictureSlot::Clear() {
  url_.clear();
  SetImage({});
  SetStatus(Empty);
}

void PictureSlot::SetUrl(const QString& url) {
  if (url != url_ || status_ == Empty) Load(url);
}

void PictureSlot::SetFallback(const QUrl& fallback) {
  if (fallback_ == fallback) return;
  fallback_ = fallback;
  if (status_ == Failed) SetSource(fallback);
  Q_EMIT FallbackChanged();
}

void PictureSlot::SetStatus(Status status) {
  status_ = status;
  isSlow_ = false;
  patience_.Cancel();
  tries_.Reset();
  disconnect(placeShown_);
  // The place is what lies around the slot, which may itself be hidden for want of a picture.
  if (status == Failed && parentItem())
    placeShown_ = connect(parentItem(), &QQuickItem::visibleChanged, this, &PictureSlot::TryAgain);
  if (status == Loading) {
    patience_ = Clock::Instance().After(kPatienceMilliseconds, [this] {
      isSlow_ = true;
      Q_EMIT StatusChanged();
    });
  }
  Q_EMIT StatusChanged();
}

REGISTER_ITEM(PictureSlot, "PictureSlot");
