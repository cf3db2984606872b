#pragma once

// A level's medal (VIPMedal in QML): the site's picture, else the built-in one of the level's place.

#include "services/activity/vip/VIPLevels.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

using VIPLevels = std::vector<VIPInfoData>;

// The medal's place among the levels, from 0. -1 for a medal that the club doesn't list.
int PlaceOfMedal(const VIPLevels& levels, const QString& medalId);
// The medal's name in the player's language, else as the server names it.
QString NameOfMedal(const VIPLevels& levels, const QString& medalId);

class VIPMedal : public UIComponent {
 public:
  Part<PictureSlot> VIPIcon{this, "VIPIcon"};

  // Shows the medal with its level's own picture, unless another one is given.
  void Show(const VIPLevels& levels, const QString& medalId, std::optional<QString> iconUrl = {});

 private:
  Property<int> place_{this, "place"};
};
