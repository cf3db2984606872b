/*
 * Takes a GIF from its address to moving frames through a small state machine. SetGifFromUrl notes
 * the request, LoadWhenShown starts it once the component is enabled, and SetData hands the
 * decoded frames to the player. SetState is where state, player and loading effect are kept in
 * step, so a change of state has to go through it.
 */
#include "ui/pictures/GifImage.h"

#include "engine/Console.h"
#include "ui/pictures/PngOrWebplToTexture.h"
#include "ui/pictures/SaveDecodeGifData.h"
#include "ui/pictures/SmartImageUpdater.h"

void GifImage::OnCreate() {
  // The player has halted by then; Stop makes the state Ready again, so that Play can start over.
  player_.Ended = [this] { Stop(); };
  SetState(PlayState::None);
}

void GifImage::OnEnable() {
  player_.SetRunning(state_ == PlayState::Playing);
  LoadWhenShown();
}

void GifImage::LoadWhenShown() {
  // The flag is taken only when enabled, so a hidden GIF keeps its request. Clearing it at once
  // keeps a second OnEnable from starting the same load twice.
  if (IsEnabled() && std::exchange(waitsToBeShown_, false))
    Forget("showing a GIF", LoadGifFromUrlAndDecode());
}

void GifImage::SetGifFromUrl(const QString& url, bool isClipTexture, bool autoPlay, bool isQueueDecodeGif,
                             std::function<void()> callBack) {
  // Drops the earlier load and its retries before the new request is stored.
  Clear();
  if (url.isEmpty()) return Console::Error(QStringLiteral("Gif URL 為空直"));
  imageUrl_ = url;
  autoPlay_ = autoPlay;
  isQueueDecodeGif_ = isQueueDecodeGif;
  callBackAction_ = std::move(callBack);
  MainImage->SetFillMode(isClipTexture ? PictureItem::Crop : PictureItem::Stretch);
  waitsToBeShown_ = true;
  LoadWhenShown();
}

Task<> GifImage::LoadGifFromUrlAndDecode() {
  const auto ticket = loads_.Begin();
  SetState(PlayState::Loading);
  const bool hasFrames = co_await SaveDecodeGifData::Instance().Load(imageUrl_, isQueueDecodeGif_);
  if (!ticket.IsLatest()) co_return;
  if (hasFrames) co_return SetData();
  SetState(PlayState::None);
  // Leaves the request open for the next OnEnable. The timed retry is added unless the picture is
  // known to be missing. The callback is kept too, and runs if a later try succeeds.
  waitsToBeShown_ = true;
  if (!SmartImageUpdater::IsMissing(PngOrWebplToTexture::GetSavePath(imageUrl_)))
    tries_.After([this] { LoadWhenShown(); });
}

void GifImage::SetData() {
  gif_ = *SaveDecodeGifData::Instance().GetGifData(imageUrl_);
  player_.Rewind(&*MainImage, gif_);
  // Must come before Play, which refuses any state but Ready.
  SetState(PlayState::Ready);
  if (autoPlay_) Play();
  // Emptied before it runs, so the callback may itself ask for another GIF with a new callback.
  if (const auto callBack = std::exchange(callBackAction_, nullptr)) callBack();
}

void GifImage::Play() {
  if (state_ != PlayState::Ready) return Console::Warning(QStringLiteral("GIF圖檔尚未設定完成"));
  player_.Rewind(&*MainImage, gif_);
  SetState(PlayState::Playing);
}

void GifImage::Pause() {
  if (state_ != PlayState::Playing) return Console::Warning(QStringLiteral("目前狀態不在 撥放"));
  SetState(PlayState::Pause);
}

void GifImage::Resume() {
  if (state_ != PlayState::Pause) return Console::Warning(QStringLiteral("目前狀態不在 暫停"));
  SetState(PlayState::Playing);
}

void GifImage::Stop() {
  if (state_ != PlayState::Playing && state_ != PlayState::Pause)
    return Console::Warning(QStringLiteral("目前狀態不在 撥放 或 暫停"));
  SetState(PlayState::Ready);
}

void GifImage::Clear() {
  loads_.Drop();
  tries_.Reset();
  waitsToBeShown_ = false;
  callBackAction_ = nullptr;
  player_.Clear();
  gif_ = {};
  if (MainImage) MainImage->SetImage({});
  SetState(PlayState::None);
}

void GifImage::SetState(PlayState state) {
  state_ = state;
  // A hidden GIF stays in Playing while its frames stand still, and OnEnable sets them going
  // again.
  player_.SetRunning(state == PlayState::Playing && IsEnabled());
  if (LoadingEffect) LoadingEffect->setVisible(state == PlayState::Loading);
}

REGISTER_COMPONENT(GifImage);
