#include "engine/scene/PictureDecoding.h"

#include <QBuffer>
#include <QImageReader>
#include <QtEndian>
#include <atomic>
#include <cmath>

namespace {

// The most pixels that are decoded of one picture. No screen shows as many, but a small file can hold many
// times more.
constexpr double kMostPixels = 2048 * 2048;
// The most pixels of all frames together: of an animation that is kept, and of one that is decoded at all.
constexpr double kMostAnimationPixels = 4 * kMostPixels;
constexpr double kMostAnimationWork = 16 * kMostPixels;
// The most scans of a progressive JPEG. Each goes over the whole picture, however few bytes it takes, so a
// small file could keep the decoder busy.
constexpr int kMostJpegScans = 100;

std::atomic<int> halts = 0;

// A reader gives up at the first byte that it doesn't get.
class Source : public QBuffer {
  qint64 readData(char* data, qint64 size) override { return halts > 0 ? -1 : QBuffer::readData(data, size); }
};

int ByteAt(const QByteArray& bytes, qsizetype at) {
  return at < bytes.size() ? static_cast<uchar>(bytes[at]) : 0;
}

// The segments before the scan are skipped, since a thumbnail in them has an end mark of its own.
bool IsTornJpeg(const QByteArray& bytes) {
  qsizetype at = 2;
  while (ByteAt(bytes, at) == 0xff && ByteAt(bytes, at + 1) != 0xda) {
    at += ByteAt(bytes, at + 1) == 0xff ? 1 : 2 + (ByteAt(bytes, at + 2) << 8 | ByteAt(bytes, at + 3));
  }
  return bytes.indexOf("\xff\xd9", at) < 0;
}

bool IsTornGif(const QByteArray& bytes) {
  const auto paletteSize = [](int flags) { return flags & 0x80 ? 6 << (flags & 7) : 0; };
  qsizetype at = 13 + paletteSize(ByteAt(bytes, 10));
  while (ByteAt(bytes, at) == '!' || ByteAt(bytes, at) == ',') {
    at += ByteAt(bytes, at) == '!' ? 2 : 11 + paletteSize(ByteAt(bytes, at + 9));
    while (const int length = ByteAt(bytes, at)) at += 1 + length;
    ++at;
  }
  return at > bytes.size();
}

// The readers would make up what is missing, or end an animation early, without a complaint.
bool IsTorn(const QByteArray& bytes) {
  if (bytes.startsWith("\xff\xd8")) return IsTornJpeg(bytes);
  if (bytes.startsWith("GIF8")) return IsTornGif(bytes);
  if (bytes.startsWith("RIFF") && bytes.size() >= 8)
    return qFromLittleEndian<quint32>(bytes.constData() + 4) > bytes.size() - 8;
  return false;
}

bool IsLaborious(const QByteArray& bytes) {
  return bytes.startsWith("\xff\xd8") && bytes.count("\xff\xda") > kMostJpegScans;
}

// The reader would unpack texts that nobody asks for: a few bytes each, which may hold megabytes.
QByteArray WithoutPackedTexts(const QByteArray& bytes) {
  if (!bytes.startsWith("\x89PNG") || !(bytes.contains("zTXt") || bytes.contains("iTXt"))) return bytes;
  constexpr qsizetype kSignature = 8, kFrameOfChunk = 12;
  QByteArray kept = bytes.left(kSignature);
  for (qsizetype at = kSignature; at + kFrameOfChunk <= bytes.size();) {
    const qsizetype size = kFrameOfChunk + qFromBigEndian<quint32>(bytes.constData() + at);
    const QByteArray type = bytes.mid(at + 4, 4);
    if (type != "zTXt" && type != "iTXt") kept += bytes.mid(at, size);
    at += size;
  }
  return kept;
}

// The format of the bytes if the client uses it, else null: the library also has readers of other formats,
// and some of those never end.
const char* FormatOf(const QByteArray& bytes) {
  if (bytes.startsWith("\x89PNG")) return "png";
  if (bytes.startsWith("\xff\xd8")) return "jpeg";
  if (bytes.startsWith("GIF8")) return "gif";
  if (bytes.startsWith("RIFF") && bytes.mid(8, 4) == "WEBP") return "webp";
  return nullptr;
}

class Reader {
 public:
  explicit Reader(const QByteArray& bytes) {
    if (!IsTorn(bytes) && !IsLaborious(bytes)) buffer_.setData(WithoutPackedTexts(bytes));
    buffer_.open(QIODevice::ReadOnly);
    reader_.setDevice(&buffer_);
    reader_.setFormat(FormatOf(bytes));
    reader_.setAutoDetectImageFormat(false);
    reader_.setAutoTransform(true);
  }

  // Decodes the next frame, scaled down in its proportions to at most so many pixels.
  QImage Next(double mostPixels) {
    QImage picture = reader_.read();
    if (picture.isNull()) return {};
    const QSizeF size = picture.size();
    // The size is taken from the decoded frame, because the readers don't always know it before.
    const double pixels = size.width() * size.height();
    work_ += pixels;
    if (pixels > mostPixels) {
      picture = picture.scaled((size * std::sqrt(mostPixels / pixels)).toSize().expandedTo({1, 1}),
                               Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    }
    picture.convertTo(picture.hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied : QImage::Format_RGB32);
    return picture;
  }
  // How many pixels it has decoded so far.
  double Work() const { return work_; }
  const QImageReader* operator->() const { return &reader_; }

 private:
  Source buffer_;
  QImageReader reader_;
  double work_ = 0;
};

}  // namespace

DecodingHalt::DecodingHalt() {
  ++halts;
}

DecodingHalt::~DecodingHalt() {
  --halts;
}

QImage DecodePicture(const QByteArray& bytes) {
  if (bytes.isEmpty()) return {};
  return Reader(bytes).Next(kMostPixels);
}

Animation DecodeAnimation(const QByteArray& bytes) {
  Reader reader(bytes);
  Animation animation;
  const int count = std::max(1, reader->imageCount());
  for (int i = 0; i < count; ++i) {
    const QImage picture = reader.Next(std::min(kMostPixels, kMostAnimationPixels / count));
    if (picture.isNull()) break;
    if (reader.Work() > kMostAnimationWork) return {};
    animation.Frames.push_back({picture, reader->nextImageDelay()});
  }
  animation.LoopCount = std::max(0, reader->loopCount());
  return animation;
}
