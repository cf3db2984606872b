/*
 * Hands out one shared texture for each pair of window and image key, and forgets it when its last
 * owner lets go.
 */
#include "engine/scene/PictureTextures.h"

#include <map>
#include <mutex>

namespace {

struct Textures {
  using Key = std::pair<QQuickWindow*, qint64>;
  // Windows may draw on threads of their own.
  std::mutex Lock;
  // Weak, so that the map itself keeps no texture alive.
  std::map<Key, std::weak_ptr<QSGTexture>> Known;
};

Textures& All() {
  static Textures textures;
  return textures;
}

}  // namespace

std::shared_ptr<QSGTexture> TextureOf(QQuickWindow* window, const QImage& image) {
  const Textures::Key key(window, image.cacheKey());
  const std::lock_guard guard(All().Lock);
  auto& known = All().Known[key];
  if (auto texture = known.lock()) return texture;
  std::shared_ptr<QSGTexture> texture(window->createTextureFromImage(image, QQuickWindow::TextureCanUseAtlas),
                                      [key](QSGTexture* gone) {
                                        {
                                          const std::lock_guard guard(All().Lock);
                                          const auto entry = All().Known.find(key);
                                          // An entry that hasn't expired belongs to a newer
                                          // texture, made under the same key after the last owner
                                          // of this one let go, and must stay.
                                          if (entry != All().Known.end() && entry->second.expired())
                                            All().Known.erase(entry);
                                        }
                                        // Outside the inner block, so the lock isn't held while
                                        // the texture is destroyed.
                                        delete gone;
                                      });
  known = texture;
  return texture;
}
