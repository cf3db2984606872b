#pragma once

// Keeps packed sheets and finds their sprites by name. Beyond its limit the sheet goes that was used longest
// ago. Nothing in the client calls it.

#include <list>

#include "ui/atlas/Packer.h"

class AtlasManager {
 public:
  size_t AtlasLimit = 10;

  void AddTexture(std::vector<NamedTexture>& textures, bool destroySourceTexture);
  std::optional<SpriteInfo> GetSprite(const QString& spriteName);
  void Destroy() { atlases_.clear(); }

 private:
  std::list<SpritePack> atlases_;  // the last used first
};
