#pragma once

// The up to three shortcuts that the site puts at the head of the home page.

#include "engine/LatestCall.h"
#include "engine/scene/Property.h"
#include "lobby/games/UnitPool.h"
#include "ui/UIComponent.h"
#include "ui/pictures/GifImage.h"
#include "ui/pictures/PictureSlot.h"

struct QuickEntryModel;

// A shortcut of the bar. A built-in one has a key, a name and figures; the site's own have only a picture.
struct LobbyQuickBarButtonUnitData {
  QString Key;
  QString Name;
  QStringList Tips;
  QString BtnCoverUrl;
  std::function<void()> OnClickAction;
};

class LobbyQuickBarButtonUnit : public UIComponent {
 public:
  Part<ButtonItem> SelfButton{this, "QuickButton"};
  Part<PictureSlot> CustomCover{this, "CustomCover"};
  Part<GifImage> GifIcon{this, "GifIcon"};

  void SetData(const LobbyQuickBarButtonUnitData& data);
  // Nothing in the client calls it.
  const LobbyQuickBarButtonUnitData& Data() const { return data_; }

 protected:
  void OnCreate() override;

 private:
  LobbyQuickBarButtonUnitData data_;
  Property<QString> key_{this, "key"};
  Property<QString> name_{this, "name"};
  Property<QStringList> tips_{this, "tips"};
};

class LobbyQuickBar : public UIComponent {
 public:
  Part<QQuickItem> UnitRoot{this, "UnitRoot"};
  Part<TemplateItem> UnitTemplate{this, "UnitTemplate"};

  UnitPool<LobbyQuickBarButtonUnit> Units;

  // Reloads the player's figures and builds the bar from the site's entries.
  Task<> SetData();

 protected:
  void OnCreate() override;

 private:
  void ShowButtons();

  LatestCall requests_;
  Property<int> count_{this, "count"};
};
