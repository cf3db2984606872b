/*
 * Shows one picture, through the still slot or, for an address that ends in ".gif", through the
 * GIF item. Both ways end in Settle, which publishes the outcome and runs the action that Load has
 * stored.
 */
#include "agent/referral/RecommendRoulettePicture.h"

#include "core/assets/FilePathMgr.h"
#include "ui/pictures/SaveDecodeGifData.h"

REGISTER_COMPONENT(RecommendRoulettePicture);

void RecommendRoulettePicture::Load(const QString& address, Action settle) {
  settle_ = std::move(settle);
  if (address.isEmpty()) return Settle(false);
  if (address.endsWith(".gif")) return Run(LoadGif(address));
  still_->Load(address, {.Done = [this](bool isShown) { Settle(isShown); }});
}

Task<> RecommendRoulettePicture::LoadGif(QString address) {
  if (!address.startsWith("https://") && !address.startsWith("http://"))
    address = FilePathMgr::GetFullImaegPath(address);
  // The frames are loaded here first, because a GifImage doesn't tell of a failure.
  const bool hasFrames = co_await SaveDecodeGifData::Instance().Load(address, false);
  if (hasFrames) gif_->SetGifFromUrl(address);
  Settle(hasFrames);
}

void RecommendRoulettePicture::Settle(bool isShown) {
  // A load can end after the component has gone, and then the action doesn't run.
  if (!IsAlive()) return;
  isShown_.Set(isShown);
  settle_();
}
