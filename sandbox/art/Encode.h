#pragma once

#include <QByteArray>
#include <QImage>
#include <vector>

// "png", "jpg" or "webp".
QByteArray EncodePicture(const QImage& image, const char* format);
// Plays in a ring; half-transparent pixels become clear or solid.
QByteArray EncodeGif(const std::vector<QImage>& frames, int hundredthsPerFrame);
QByteArray EncodeAnimatedWebp(const std::vector<QImage>& frames, int millisecondsPerFrame);
