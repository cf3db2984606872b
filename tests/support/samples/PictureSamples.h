#pragma once

#include <QBuffer>
#include <QImage>

#include "support/servers/TestServer.h"

// The file of a picture of one colour.
inline QByteArray PictureBytes(QColor colour, QSize size = {40, 30}, const char* format = "png") {
  QImage image(size, QImage::Format_RGB32);
  image.fill(colour);
  QByteArray bytes;
  QBuffer buffer(&bytes);
  image.save(&buffer, format, 100);
  return bytes;
}

// A server's answer with a picture, and with "ETag" and "Last-Modified" for that version of it.
inline TestServer::Answer PictureAnswer(const QByteArray& bytes, const QByteArray& version = "1") {
  return {.Body = bytes,
          .ContentType = "application/octet-stream",
          .HeaderLines = {"ETag: \"" + version + '"', "Last-Modified: Mon, 01 Jan 2024 00:00:00 GMT"}};
}

// The colour in the picture's middle. Invalid for a null picture.
inline QColor ColourOf(const QImage& picture) {
  return picture.isNull() ? QColor() : picture.pixelColor(picture.width() / 2, picture.height() / 2);
}
