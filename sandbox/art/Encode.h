#pragma once

#include <QByteArray>
#include <QImage>
#include <vector>

// Encodes a picture as "png", "jpg" or "webp".
QByteArray EncodePicture(const QImage& image, const char* format);
// A GIF that plays without end. Half-transparent pixels become transparent or solid.
QByteArray EncodeGif(const std::vector<QImage>& frames, int hundredthsPerFrame);
QByteArray EncodeAnimatedWebp(const std::vector<QImage>& frames, int millisecondsPerFrame);
