#pragma once

#include "engine/Clock.h"
#include "engine/Workers.h"
#include "engine/scene/PictureCache.h"
#include "support/fixtures/ApiFixture.h"
#include "support/samples/PictureSamples.h"
#include "support/stage/Stage.h"
#include "ui/pictures/FileLocks.h"
#include "ui/pictures/PngOrWebplToTexture.h"

// The fixture for tests of pictures: a host for them, an empty cache, a window and a clock that stands still.
struct PictureFixture : ApiFixture {
  PictureFixture() {
    Clock::Instance().SetManual(UtcTime(std::chrono::hours(480'000)));
    PictureCache::Instance().Clear();
  }
  ~PictureFixture() override {
    WaitForWorkers();
    Clock::Instance().SetReal();
  }

  QString Url(const QString& path) const { return Server.Url() + path; }
  QString PathOf(const QString& path) const { return PngOrWebplToTexture::GetSavePath(Url(path)); }
  QColor Load(const QString& path) const {
    return ColourOf(Await(PngOrWebplToTexture::LoadTexture(Url(path))));
  }
  // Waits until all running checks of the stored picture are over.
  void Settle(const QString& path) const { Await(FileLocks::ForPath(PathOf(path))); }
  bool WaitForRequest(const QByteArray& path, int count = 1) const {
    return WaitUntil([&] { return Server.CountOf(path) >= count; });
  }

  Stage Screen;
};
