/*
 * New sheets and sheets just used go to the front of one list, which is cut at the back.
 */
#include "ui/atlas/AtlasManager.h"

void AtlasManager::AddTexture(std::vector<NamedTexture>& textures, bool destroySourceTexture) {
  for (SpritePack& pack : Packer::Pack(textures, destroySourceTexture)) atlases_.push_front(std::move(pack));
  if (atlases_.size() > AtlasLimit) atlases_.resize(AtlasLimit);
}

std::optional<SpriteInfo> AtlasManager::GetSprite(const QString& spriteName) {
  for (auto atlas = atlases_.begin(); atlas != atlases_.end(); ++atlas) {
    if (const SpriteInfo* const sprite = atlas->Find(spriteName)) {
      // Splicing relinks the node without moving the pack, so the sprite's pointer stays good.
      atlases_.splice(atlases_.begin(), atlases_, atlas);
      return *sprite;
    }
  }
  return std::nullopt;
}
