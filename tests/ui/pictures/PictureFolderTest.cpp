/*
 * Checks how the folder of stored pictures is brought down to a given size. Store fetches a
 * picture through the normal loader, waits until it lies on disk and then sets its file time back,
 * so that age decides what goes. The tests run the removal and look for the picture together with
 * its record. One of them also loads a picture while the removal is under way.
 */
#include "ui/pictures/PictureFolder.h"

#include "PictureFixture.h"
#include "core/api/CFileManager.h"

namespace {

struct PictureFolderTest : PictureFixture {
  void Store(const QByteArray& path, int daysAgo) {
    Server.Reply(path, PictureAnswer(PictureBytes(Qt::red)));
    ASSERT_TRUE(Load(path).isValid());
    Settle(path);
    QFile file(PathOf(path));
    ASSERT_TRUE(file.open(QIODevice::ReadWrite));
    // Days are counted from the fixture's fixed clock, not from the real time, so that ages agree
    // with what the code under test takes for now.
    const auto now = QDateTime::fromMSecsSinceEpoch(Clock::Instance().Now().time_since_epoch().count());
    ASSERT_TRUE(file.setFileTime(now.addDays(-daysAgo), QFile::FileModificationTime));
  }
  bool IsStored(const QString& path) const {
    const bool hasPicture = QFile::exists(PathOf(path));
    // The picture and its record must come and go together; either one without the other fails
    // here.
    EXPECT_EQ(QFile::exists(PathOf(path) + ".meta.json"), hasPicture) << qPrintable(path);
    return hasPicture;
  }
  qint64 Size() const { return CFileManager::ReadDirectorySize(); }
};

TEST_F(PictureFolderTest, WhatWasNotShownForTheLongestGoesWithItsRecord) {
  const QByteArrayList paths = {"/1.png", "/2.png", "/3.png", "/4.png"};
  // The ages run from 40 days for the first picture down to 37 for the last.
  for (int i = 0; i < paths.size(); ++i) Store(paths[i], 40 - i);
  const qint64 whole = Size();
  Await(PictureFolder::RemoveLongUnused(whole));
  EXPECT_EQ(Size(), whole) << "there is room for all";

  for (const bool isInMemory : {false, true}) {
    if (!isInMemory) PictureCache::Instance().Clear();
    EXPECT_EQ(Load(isInMemory ? "/2.png" : "/1.png"), Qt::red);
    Settle(isInMemory ? "/2.png" : "/1.png");
  }
  // One byte too much, so a single picture is enough. The loads above have renewed 1 and 2, which
  // makes 3 the oldest.
  Await(PictureFolder::RemoveLongUnused(whole - 1));
  EXPECT_TRUE(IsStored("/1.png") && IsStored("/2.png")) << "they were shown since";
  EXPECT_FALSE(IsStored("/3.png"));
  EXPECT_TRUE(IsStored("/4.png"));
}

TEST_F(PictureFolderTest, APictureThatIsRemovedWhileItIsAskedForIsShownAllTheSame) {
  for (int round = 0; round < 20; ++round) {
    Store("/a.png", 40);
    PictureCache::Instance().Clear();
    // Both jobs start before either is awaited. Which one reaches the file first may differ, hence
    // the twenty rounds.
    const auto removing = PictureFolder::RemoveLongUnused(0);
    const auto loading = PngOrWebplToTexture::LoadTexture(Url("/a.png"));
    EXPECT_EQ(ColourOf(Await(loading)), Qt::red);
    Await(removing);
    Settle("/a.png");
  }
}

}  // namespace
