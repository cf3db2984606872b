#pragma once

// Games as tiles in rows of three (GameGrid in QML), as high as they need.

#include <span>

#include "lobby/games/CommonMachineUnit.h"
#include "lobby/games/UnitPool.h"

class MachineGroupUnit02 : public SceneComponent {
 public:
  static constexpr size_t kColumns = 3;

  Part<QQuickItem> TileRoot{this, "TileRoot"};
  Part<TemplateItem> TileTemplate{this, "TileTemplate"};

  void SetData(std::span<const GameMachineContent> games, const CommonMachineUnit::ClickAction& onClick,
               int delayLoad = 0, bool isShowCollectButton = true);

  // Keeps the room of that many tiles, which come later.
  void KeepRoomFor(size_t count) { count_.Set(static_cast<int>(count)); }

  // Nothing in the client calls Count and Tile.
  size_t Count() const { return tiles_.Count(); }
  CommonMachineUnit& Tile(size_t index) const { return tiles_[index]; }

 private:
  UnitPool<CommonMachineUnit> tiles_;
  Property<int> count_{this, "count"};
};
