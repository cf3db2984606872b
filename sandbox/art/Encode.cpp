/*
 * Turns painted images into the bytes of picture files: stills go through Qt's image writer, while
 * the GIF and animated WebP containers are laid out by hand. EncodeGif maps pixels to a fixed
 * palette and packs the indexes with Compress; EncodeAnimatedWebp has EncodePicture encode a frame
 * and lifts the pixel chunks out of the result. Both animations take the canvas size from the
 * first frame, so the list must not be empty.
 */
#include "art/Encode.h"

#include <QBuffer>
#include <QHash>
#include <QImageWriter>
#include <QtEndian>

namespace {

constexpr int ClearIndex = 216;

// The palette's nearest colour. It has six steps each of red, green and blue, and then the transparent entry.
int NearestIndex(QRgb pixel) {
  if (qAlpha(pixel) < 128) return ClearIndex;
  // Rounds to the nearest of six steps that lie 51 apart: 25 gives 252 / 255 = 0, 26 gives 257 /
  // 255 = 1, and 255 gives 5.
  const auto step = [](int value) { return (value * 5 + 127) / 255; };
  return step(qRed(pixel)) * 36 + step(qGreen(pixel)) * 6 + step(qBlue(pixel));
}

void AppendShort(QByteArray& out, int value) {
  out += static_cast<char>(value & 0xff);
  out += static_cast<char>(value >> 8);
}

// Compresses a GIF frame (LZW): codes of 9 to 12 bits stand for the byte runs of a growing table.
QByteArray Compress(const QByteArray& indexes) {
  constexpr int clear = 256, end = 257, full = 4096;
  QByteArray out;
  quint32 bits = 0;
  int bitCount = 0, width = 9, next = end + 1;
  QHash<int, int> table;
  // Codes are packed from the lowest bit up. At most 7 bits wait between calls, so even a code of
  // 12 bits fits the 32-bit store.
  const auto put = [&](int code) {
    bits |= static_cast<quint32>(code) << bitCount;
    for (bitCount += width; bitCount >= 8; bitCount -= 8, bits >>= 8) out += static_cast<char>(bits & 0xff);
  };

  put(clear);
  // Needs at least one index. The indexes 5, 5, 5 become the codes 256, 5, 258, 257: the second 5
  // adds the pair as 258, and the third extends the run to it.
  int run = static_cast<quint8>(indexes[0]);
  for (qsizetype i = 1; i < indexes.size(); ++i) {
    const int pixel = static_cast<quint8>(indexes[i]);
    const auto longer = table.constFind(run << 8 | pixel);
    if (longer != table.constEnd()) {
      run = *longer;
      continue;
    }
    put(run);
    if (next == full) {
      put(clear);
      table.clear();
      width = 9;
      next = end + 1;
    } else {
      // A reader's table lags one entry behind, so the width grows only when 512, 1024 or 2048 is
      // handed out. The full table is caught above, before a code could need 13 bits.
      if (next == 1 << width) ++width;
      table.insert(run << 8 | pixel, next++);
    }
    run = pixel;
  }
  put(run);
  put(end);
  if (bitCount) out += static_cast<char>(bits & 0xff);
  return out;
}

QByteArray LittleEndian(qsizetype value, int byteCount) {
  QByteArray out;
  for (int i = 0; i < byteCount; ++i) out += static_cast<char>(value >> 8 * i & 0xff);
  return out;
}

QByteArray Chunk(const char* name, const QByteArray& content) {
  // The size field leaves out the padding byte that keeps chunks at even offsets.
  return name + LittleEndian(content.size(), 4) + content + QByteArray(content.size() % 2, '\0');
}

// The chunks of a still WebP that hold its pixels.
QByteArray PixelChunks(const QByteArray& still) {
  QByteArray out;
  for (qsizetype at = 12; at + 8 <= still.size();) {
    const QByteArray name = still.mid(at, 4);
    // The step has to include the header and the padding: a size of 5 takes 8 + 6 = 14 bytes.
    const qsizetype size = 8 + (qFromLittleEndian<quint32>(still.constData() + at + 4) + 1) / 2 * 2;
    if (name == "ALPH" || name == "VP8 " || name == "VP8L") out += still.mid(at, size);
    at += size;
  }
  return out;
}

}  // namespace

QByteArray EncodePicture(const QImage& image, const char* format) {
  QByteArray bytes;
  QBuffer buffer(&bytes);
  QImageWriter writer(&buffer, format);
  writer.setQuality(qstrcmp(format, "png") == 0 ? -1 : 88);
  writer.write(image);
  return bytes;
}

QByteArray EncodeGif(const std::vector<QImage>& frames, int hundredthsPerFrame) {
  QByteArray out("GIF89a");
  AppendShort(out, frames.front().width());
  AppendShort(out, frames.front().height());
  out += QByteArray("\xf7\x00\x00", 3);
  for (int i = 0; i < 256; ++i)
    for (const int step : {i / 36, i / 6 % 6, i % 6})
      out += static_cast<char>(i < ClearIndex ? step * 51 : 0);
  out += QByteArray("\x21\xff\x0bNETSCAPE2.0\x03\x01\x00\x00\x00", 19);

  for (const QImage& frame : frames) {
    const QImage plain = frame.convertToFormat(QImage::Format_ARGB32);
    QByteArray indexes;
    indexes.reserve(plain.width() * plain.height());
    for (int y = 0; y < plain.height(); ++y)
      for (int x = 0; x < plain.width(); ++x) indexes += static_cast<char>(NearestIndex(plain.pixel(x, y)));

    // The frame's control block: clear the picture before the next frame, and use the transparent colour.
    out += QByteArray("\x21\xf9\x04\x09", 4);
    AppendShort(out, hundredthsPerFrame);
    out += static_cast<char>(ClearIndex);
    out += '\0';
    out += QByteArray("\x2c\x00\x00\x00\x00", 5);
    AppendShort(out, plain.width());
    AppendShort(out, plain.height());
    out += QByteArray("\x00\x08", 2);
    const QByteArray packed = Compress(indexes);
    // A block's length is a single byte, hence at most 255 at a time; the zero after the loop ends
    // the frame's data.
    for (qsizetype at = 0; at < packed.size(); at += 255) {
      const QByteArray block = packed.mid(at, 255);
      out += static_cast<char>(block.size());
      out += block;
    }
    out += '\0';
  }
  return out + ';';
}

QByteArray EncodeAnimatedWebp(const std::vector<QImage>& frames, int millisecondsPerFrame) {
  constexpr int animatedWithAlpha = 0x12, replacesCanvas = 0x02;
  // WebP stores width and height less one. The frames below reuse this value, so they must all be
  // as large as the first.
  const QByteArray size =
      LittleEndian(frames.front().width() - 1, 3) + LittleEndian(frames.front().height() - 1, 3);
  QByteArray out =
      "WEBP" + Chunk("VP8X", LittleEndian(animatedWithAlpha, 4) + size) + Chunk("ANIM", LittleEndian(0, 6));
  for (const QImage& frame : frames) {
    out += Chunk("ANMF", LittleEndian(0, 6) + size + LittleEndian(millisecondsPerFrame, 3) +
                             LittleEndian(replacesCanvas, 1) + PixelChunks(EncodePicture(frame, "webp")));
  }
  return Chunk("RIFF", out);
}
