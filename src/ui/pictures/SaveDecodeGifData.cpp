/*
 * Turns addresses into decoded animations and keeps them in a list, newest first. Load joins
 * callers of one address in a single Fetch, which gets the bytes from the disk or the server and
 * decodes them at once or behind the queue. Both ways end in SaveGifData, which stores the frames
 * together with the file's bytes and then trims the list. Callers wait for true and then take the
 * frames with GetGifData.
 */
#include "ui/pictures/SaveDecodeGifData.h"

#include <QFileInfo>
#include <QUrl>

#include "engine/Console.h"
#include "engine/Workers.h"
#include "engine/storage/AtomicFile.h"
#include "ui/pictures/PngOrWebplToTexture.h"
#include "ui/pictures/SmartImageUpdater.h"

namespace {

Task<QByteArray> ReadWhole(const QString& path) {
  return OnPictureWorker([path] {
    const QByteArray bytes = AtomicFile::Read(path).value_or(QByteArray());
    // Decoded only as a test: a damaged file counts as empty, so BytesOf waits for the download
    // instead.
    return DecodePicture(bytes).isNull() ? QByteArray() : bytes;
  });
}

// The bytes of an animation. As with every picture, a stored copy is used at once, and checked for the next
// time.
Task<QByteArray> BytesOf(QString url) {
  if (url.startsWith(QLatin1String("file://"))) co_return co_await ReadWhole(QUrl(url).toLocalFile());
  if (!url.startsWith(QLatin1String("http"))) co_return co_await ReadWhole(url);

  const QString path = PngOrWebplToTexture::GetSavePath(url);
  // Read before the check starts, because the check may replace the file.
  const QByteArray stored = co_await ReadWhole(path);
  const auto latest = SmartImageUpdater::EnsureLatestBytesWithTtlAsync(
      url, path, PngOrWebplToTexture::DefaultOverallTimeoutMs / 1000, PngOrWebplToTexture::DefaultTtlMs,
      "image/gif");
  if (stored.isEmpty()) co_return co_await latest;
  Forget("checking a GIF", latest);
  co_return stored;
}

}  // namespace

Task<bool> SaveDecodeGifData::Load(const QString& url, bool isQueued) {
  // The lambda refers to Load's arguments, so it is good only until Load returns; Fetch takes its
  // own copies for the time it waits.
  return loads_.Join(url, [&] { return Fetch(url, isQueued); });
}

Task<bool> SaveDecodeGifData::Fetch(QString url, bool isQueued) {
  if (GetGifData(url)) co_return true;
  const QByteArray bytes = co_await BytesOf(url);
  if (bytes.isEmpty()) {
    Console::Warning(QStringLiteral("加載GIF圖失敗"));
    co_return false;
  }
  if (isQueued) co_return co_await AddWaitDecodeGifDatas(url, bytes);
  co_return co_await DecodeGifToTexture(url, bytes);
}

// The pointer leads into a list, so adding other entries doesn't move it; replacing or trimming
// this entry ends it.
const DecodeGifData* SaveDecodeGifData::GetGifData(const QString& url) const {
  const auto entry = std::ranges::find(entries_, url, &Entry::Url);
  return entry == entries_.end() ? nullptr : &entry->Gif;
}

bool SaveDecodeGifData::SaveGifData(const QString& url, DecodeGifData data, const QByteArray& gifBytes) {
  if (url.isEmpty() || data.Frames.empty()) return false;
  std::erase_if(entries_, [&](const Entry& entry) { return entry.Url == url; });
  entries_.push_front({url, std::move(data), gifBytes});
  Trim();
  return true;
}

// Needs at least one entry. Walks from newer to older and adds up the frames nobody shows. An
// erased entry still counts: with room for 48 MiB, unshown GIFs of 30, 30 and 10 MiB give 30, 60
// and 70, so the last two both go.
void SaveDecodeGifData::Trim() {
  qint64 spare = 0;
  // The newest entry stays, because whoever asked for it may not have taken it yet.
  for (auto entry = std::next(entries_.begin()); entry != entries_.end();) {
    const auto& frames = entry->Gif.Frames;
    // Whoever shows the animation holds a copy that shares its images, so a first frame with no
    // other owner means nobody shows it.
    const bool isShown = !frames.front().Picture.isDetached();
    if (!isShown) spare += frames.front().Picture.sizeInBytes() * std::ssize(frames);
    entry = isShown || spare <= spareBytes_ ? std::next(entry) : entries_.erase(entry);
  }
}

Task<bool> SaveDecodeGifData::DecodeGifToTexture(QString url, QByteArray gifBytes) {
  // Asked again, since the address may have got its frames while this call waited in the queue.
  if (GetGifData(url)) co_return true;
  DecodeGifData data = co_await OnPictureWorker([gifBytes] { return DecodeAnimation(gifBytes); });
  if (SaveGifData(url, std::move(data), gifBytes)) co_return true;
  Console::Error("Gif texture get error. URL : " + url);
  co_return false;
}

Task<bool> SaveDecodeGifData::AddWaitDecodeGifDatas(const QString& url, const QByteArray& gifBytes) {
  // Each task gets the one before it and becomes the last itself, which makes a chain that decodes
  // in order of arrival.
  lastWaiting_ = DecodeAfter(lastWaiting_, url, gifBytes);
  return *lastWaiting_;
}

Task<bool> SaveDecodeGifData::DecodeAfter(std::optional<Task<bool>> before, QString url,
                                          QByteArray gifBytes) {
  try {
    // Only the end of the earlier task matters here; its result is ignored.
    if (before) co_await *before;
  } catch (const std::exception&) {
    // Whoever asked for that GIF is told; the queue goes on.
  }
  co_return co_await DecodeGifToTexture(url, gifBytes);
}

QString SaveDecodeGifData::GetExtension(const QString& url) {
  // The query is left out and the case ignored: "a.GIF?v=2" gives "gif".
  return QFileInfo(QUrl(url).path()).suffix().toLower();
}

QByteArray SaveDecodeGifData::GetBytesToGifImageUrl(const QString& url) const {
  if (GetExtension(url) != u"gif") return {};
  const auto entry = std::ranges::find(entries_, url, &Entry::Url);
  if (entry != entries_.end()) return entry->File;
  Console::Warning("SaveDecodeGifData is null, url : " + url);
  return {};
}

Task<bool> SaveDecodeGifData::UpDataImageToServer(QString activeURL, QImage dataTexture,
                                                  QString currentUrl) const {
  // A GIF counts only if it is decoded already; the file at currentUrl is read only when activeURL
  // is a local file.
  if (GetExtension(currentUrl) == u"gif") co_return !GetBytesToGifImageUrl(currentUrl).isEmpty();
  if (!activeURL.contains(u"file://")) co_return !dataTexture.isNull();
  const QByteArray bytes = co_await BytesOf(currentUrl);
  if (bytes.isEmpty()) Console::Error("Failed to load texture url:" + currentUrl);
  co_return !bytes.isEmpty();
}
