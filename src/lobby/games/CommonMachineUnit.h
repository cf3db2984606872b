#pragma once

// The tile that shows a game anywhere in the lobby (GameTile in QML). Its owner says what a tap does.

#include "engine/Backoff.h"
#include "engine/scene/Property.h"
#include "engine/scene/TextItem.h"
#include "services/game/GameModels.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class CommonMachineUnit : public UIComponent {
 public:
  using ClickAction = std::function<void(const GameMachineContent&)>;

  Part<ButtonItem> UnitButton{this, "UnitButton"};
  Part<ButtonItem> CollectButton{this, "CollectButton", Optional};
  Part<PictureSlot> CoverImage{this, "CoverImage"};
  Part<TextItem> NameText{this, "NameText"};

  CommonMachineUnit& SetData(const GameMachineContent& content, bool isShowCollectButton = true,
                             int delayLoad = 0);
  CommonMachineUnit& SetClick(ClickAction action);

  // Nothing in the client calls it.
  const GameMachineContent& ViewData() const { return viewData_; }
  bool IsCollect() const;

  // Loads a game's cover. With isTitled it is the variant that carries the game's title, where there is one.
  static void LoadCover(PictureSlot& slot, const QString& cover, bool isTitled = true, int delayLoad = 0);

 protected:
  void OnCreate() override;

 private:
  void OnDataChangeEvent();
  Task<> ToggleCollect();
  void OnCoverChange();
  void LookForTitleLater(const QString& cover);
  Task<> LookForTitle(QString cover);

  GameMachineContent viewData_;
  ClickAction onClickAction_;
  bool isShowCollectButton_ = true;
  QString lastCover_;
  Backoff titleTries_;
  Property<bool> hasTitledCover_{this, "titledCover"};
  Property<bool> isTitleShown_{this, "titled"};
  Property<bool> isCollected_{this, "collected"};
  Property<bool> isMaintained_{this, "maintained"};
};
