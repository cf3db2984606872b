/*
 * Turns providers, games and the activity strip into rows for the rebate's list, and defines the
 * cells that draw them. Each maker pairs a cell's name with the record that the cell's Show later
 * receives, so the type given to MakeRow has to match the cell's RecordCell type. Taps on games go
 * through Play, which the page also uses.
 */
#include "activities/bet_rebates/RebackWaterCells.h"

#include "kit/activity/HorizontalActivityMenu.h"
#include "lobby/games/MachineGroupUnit02.h"
#include "shell/lobby/LobbyScene.h"

namespace {

class RebackWaterManufacturerUnit : public RecordCell<ApiInfo> {
  Part<PictureSlot> ManufacturerIcon{this, "ManufacturerIcon"};
  Part<PictureSlot> Logo{this, "Logo"};
  Part<TextItem> NameText{this, "ProviderName"};

  void Show(const ApiInfo& provider) override {
    ManufacturerIcon->Load(provider.HorizontalCover);
    Logo->Load(provider.Icon);
    NameText->SetText(provider.Name);
  }
};

class RebackWaterGameGroup : public RecordCell<RebackWaterGames::Row> {
  Part<MachineGroupUnit02> Tiles{this, "Games"};

  void Show(const RebackWaterGames::Row& games) override {
    Tiles->SetData(games, [](const GameMachineContent& game) {
      RebackWaterCells::Play(game.GameName, game.ApiId, game.GameId);
    });
  }
};

// A cell receives a single record, so the activity and the way back are packed together.
struct RebateStrip {
  QString ActivityId;
  std::function<void()> BackAction;
};

class RebackWaterStripUnit : public RecordCell<RebateStrip> {
  Part<HorizontalActivityMenu> ActivityMenu{this, "ActivityMenu"};

  void Show(const RebateStrip& strip) override { ActivityMenu->SetData(strip.ActivityId, strip.BackAction); }
};

}  // namespace

// The names registered here are the ones the makers below pass as text, so a class and its text
// must be renamed together.
REGISTER_COMPONENT(RebackWaterManufacturerUnit);
REGISTER_COMPONENT(RebackWaterGameGroup);
REGISTER_COMPONENT(RebackWaterStripUnit);

namespace RebackWaterCells {

CellRow Provider(const ApiInfo& provider) {
  return MakeRow("RebackWaterManufacturerUnit", provider);
}

CellRow Games(const RebackWaterGames::Row& games) {
  return MakeRow("RebackWaterGameGroup", games);
}

CellRow End() {
  return MakeRow("RebackWaterEndUnit");
}

CellRow ActivityStrip(const QString& activityId, std::function<void()> backAction) {
  return MakeRow("RebackWaterStripUnit", RebateStrip{activityId, std::move(backAction)});
}

void Play(const QString& name, const QString& apiId, const QString& gameId) {
  // The gate is handed this same call with its arguments copied, so that it can be repeated once
  // the player has logged in.
  if (LobbyScene::PassesLoginGate([=] { Play(name, apiId, gameId); }))
    LobbyScene::Instance()->OpenPlayGameWnd(name, apiId, gameId, false);
}

}  // namespace RebackWaterCells
