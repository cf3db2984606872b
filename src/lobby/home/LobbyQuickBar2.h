#pragma once

// Up to four more shortcuts: the news centre with its unread count, then the first of the site's activities.

#include "engine/scene/Property.h"
#include "engine/scene/TextItem.h"
#include "lobby/games/UnitPool.h"
#include "services/news/NewsModels.h"
#include "ui/UIComponent.h"

struct LobbyQuickBar2ButtonUnitData {
  QString Art;
  QString Name;
  int Unread = 0;
  std::function<void()> OnClickAction;
};

class LobbyQuickBar2ButtonUnit : public UIComponent {
 public:
  Part<ButtonItem> SelfButton{this, "ShortcutButton"};
  Part<TextItem> NameText{this, "NameText"};

  void SetData(const LobbyQuickBar2ButtonUnitData& data);

 protected:
  void OnCreate() override;

 private:
  Action onClickAction_;
  Property<QString> art_{this, "art"};
  Property<int> unread_{this, "unread"};
};

class LobbyQuickBar2 : public UIComponent {
 public:
  Part<QQuickItem> UnitRoot{this, "UnitRoot"};
  Part<TemplateItem> UnitTemplate{this, "UnitTemplate"};

  UnitPool<LobbyQuickBar2ButtonUnit> Units;

  // Makes the shortcuts from what the stores hold, and asks no server.
  void RefreshData();
  static std::vector<LobbyQuickBar2ButtonUnitData> CreateLocalData();
  // The news categories with their unread counts. Absent after a failure, which the player is told. Nothing
  // in the client calls it.
  static Task<std::optional<std::vector<NewsCenterUnitData>>> GetNewCenterDetails();

 protected:
  void OnCreate() override;
};
