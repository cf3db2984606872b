#pragma once

// Shows an animated GIF from an address; in a template it is a GifPicture. It loads and moves only while it
// can be seen; one that failed is asked for again when it is shown anew, and from time to time while it is
// shown.

#include "engine/Backoff.h"
#include "engine/LatestCall.h"
#include "engine/scene/PictureItem.h"
#include "engine/scene/SceneComponent.h"
#include "ui/pictures/FramePlayer.h"

class GifImage : public SceneComponent {
 public:
  enum class PlayState { None, Loading, Ready, Playing, Pause };

  Part<PictureItem> MainImage{this, "MainImage"};
  Part<QQuickItem> LoadingEffect{this, "LoadingEffect", Optional};

  // The last address counts. A clipped GIF covers the item in place of being stretched. The callback runs
  // once, when the frames are ready; after a failure the state is None again.
  void SetGifFromUrl(const QString& url, bool isClipTexture = false, bool autoPlay = true,
                     bool isQueueDecodeGif = false, std::function<void()> callBack = {});

  void Play();
  void Pause();
  void Resume();
  void Stop();
  void Clear();

  PlayState NowState() const { return state_; }
  size_t GifTextureIndex() const { return player_.Index(); }

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override { player_.SetRunning(false); }
  void OnDestroy() override { Clear(); }

 private:
  void LoadWhenShown();
  Task<> LoadGifFromUrlAndDecode();
  void SetData();
  void SetState(PlayState state);

  QString imageUrl_;
  bool autoPlay_ = true;
  bool isQueueDecodeGif_ = false;
  bool waitsToBeShown_ = false;
  std::function<void()> callBackAction_;
  PlayState state_ = PlayState::None;
  Animation gif_;
  FramePlayer player_;
  LatestCall loads_;
  Backoff tries_;
};
