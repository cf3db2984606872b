#pragma once

// The table of a help window that tells what bets earn: a row for each kind of game that the lobby has.

#include "engine/scene/Scene.h"
#include "services/jackpot/JackpotInfo.h"
#include "ui/UIComponent.h"

class PopupValidBetInfo : public UIComponent {
 public:
  Part<QQuickItem> RowParent{this, "RowParent"};
  Part<TemplateItem> PoppValidContent{this, "PoppValidContent"};

  // Asks for the lobby's categories, and never fails. Without a row the table stays hidden.
  Task<> Init(std::vector<JackpotBetReturnRatio> ratios);

 private:
  std::vector<std::shared_ptr<SceneComponent>> rows_;
};
