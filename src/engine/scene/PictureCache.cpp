/*
 * Decodes pictures on a worker and keeps them by key. Get answers from the entries, joins a
 * decoding that is under way, or starts one, so that a key isn't decoded twice at once. Put and
 * SetSpareBytes end in Trim, which drops the pictures that only the cache holds, the longest
 * unused first.
 */
#include "engine/scene/PictureCache.h"

PictureCache& PictureCache::Instance() {
  static PictureCache cache;
  return cache;
}

QImage PictureCache::Find(const QString& key) {
  const auto entry = entries_.find(key);
  if (entry == entries_.end()) return {};
  entry->second.LastUse = ++uses_;
  return entry->second.Picture;
}

Task<QImage> PictureCache::Get(const QString& key, std::function<QImage()> decode) {
  if (const QImage known = Find(key); !known.isNull()) {
    Completion<QImage> completion;
    completion.Set(known);
    return completion.GetTask();
  }
  if (const auto running = running_.find(key); running != running_.end()) return running->second;
  const auto task = Decode(key, std::move(decode));
  // A task that is already done has been through its own erase, and an entry made now would stay.
  if (!task.IsDone()) running_.emplace(key, task);
  return task;
}

// The key is taken by value, since the coroutine may outlive the caller's string.
Task<QImage> PictureCache::Decode(QString key, std::function<QImage()> decode) {
  const auto generation = generation_;
  std::exception_ptr error;
  QImage picture;
  const auto decoding = OnWorker(std::move(decode));
  try {
    picture = co_await decoding;
  } catch (...) {
    // Kept for later, so that the entry in running_ goes also after a failure and the next Get
    // tries again.
    error = std::current_exception();
  }
  // After a Clear in the meantime the result still goes to those who wait for it, but not into the
  // cache, where the key may belong to a newer decoding.
  if (generation == generation_) {
    running_.erase(key);
    // A picture that was put there while this one was being decoded is newer, and stays.
    if (!picture.isNull() && !entries_.contains(key)) Put(key, picture);
  }
  if (error) std::rethrow_exception(error);
  co_return picture;
}

void PictureCache::Put(const QString& key, const QImage& picture) {
  Entry& entry = entries_[key];
  // Adds only the difference: 500 bytes in place of 300 add 200. A new entry starts with an empty
  // picture of zero bytes.
  bytes_ += picture.sizeInBytes() - entry.Picture.sizeInBytes();
  entry = {picture, ++uses_};
  Trim();
}

void PictureCache::Clear() {
  ++generation_;
  entries_.clear();
  running_.clear();
  bytes_ = 0;
}

void PictureCache::SetSpareBytes(qint64 bytes) {
  spareBytes_ = bytes;
  Trim();
}

void PictureCache::Trim() {
  // All pictures together fit, so the spare ones among them do too.
  if (bytes_ <= spareBytes_) return;
  std::vector<std::pair<uint64_t, QString>> spare;
  qint64 spareBytes = 0;
  for (const auto& [key, entry] : entries_) {
    // A detached picture is held by the cache alone, and may go.
    if (!entry.Picture.isDetached()) continue;
    spare.emplace_back(entry.LastUse, key);
    spareBytes += entry.Picture.sizeInBytes();
  }
  std::sort(spare.begin(), spare.end());
  for (const auto& [lastUse, key] : spare) {
    // With spare pictures of 60, 50 and 40 bytes and a limit of 100, dropping the first brings 150
    // down to 90, and the others stay.
    if (spareBytes <= spareBytes_) return;
    const auto entry = entries_.find(key);
    const auto size = entry->second.Picture.sizeInBytes();
    spareBytes -= size;
    bytes_ -= size;
    entries_.erase(entry);
  }
}
