#pragma once

// Shares one texture in each window among all items that show the same picture. Only the thread that draws
// may call it.

#include <QImage>
#include <QQuickWindow>
#include <QSGTexture>
#include <memory>

std::shared_ptr<QSGTexture> TextureOf(QQuickWindow* window, const QImage& image);
