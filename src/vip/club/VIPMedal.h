#pragma once

// A level's medal (VIPMedal in QML): the site's picture, else the built-in one of the level's place.

#include "services/activity/vip/VIPLevels.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

using VIPLevels = std::vector<VIPInfoData>;

// From 0; -1 for a medal that the club doesn't list.
int PlaceOfMedal(const VIPLevels& levels, const QString& medalId);
// In the player's language, else as the server names it.
QString NameOfMedal(const VIPLevels& levels, const QString& medalId);

class VIPMedal : public UIComponent {
 public:
  Part<PictureSlot> VIPIcon{this, "VIPIcon"};

  // With the level's own picture, unless another is named.
  void Show(const VIPLevels& levels, const QString& medalId, std::optional<QString> iconUrl = {});

 private:
  Property<int> place_{this, "place"};
};
