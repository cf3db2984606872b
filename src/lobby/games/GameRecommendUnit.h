#pragma once

// A group of recommended games. It has tags that choose among lists of games, or a link instead.

#include "engine/scene/ScrollViewItem.h"
#include "lobby/games/MachineGroupUnit02.h"
#include "services/game/RecommendModels.h"
#include "ui/widgets/SelectTag.h"

class GameRecommendUnit : public UIComponent {
 public:
  Part<PictureSlot> IconImage{this, "IconImage"};
  Part<QQuickItem> TagRootRect{this, "TagRootRect"};
  Part<TemplateItem> TagTemplate{this, "TagTemplate"};
  Part<ButtonItem> LinkBtn{this, "LinkButton"};
  Part<ScrollViewItem> Shelf{this, "Shelf", Optional};
  Part<MachineGroupUnit02> ListGroup{this, "Games"};
  Part<ButtonItem> ExpandBtn{this, "ExpandButton"};

  UnitPool<SelectTag> TagButtonList;

  // Fills the group, which begins folded and at its first tag. The games get their room at once, but their
  // tiles are only made by ShowGames.
  void SetData(const RecommendInfo& info, int delayLoad);
  // Makes the tiles. Called when the player comes near the group.
  void ShowGames();

 protected:
  void OnCreate() override;

 private:
  void SelectCondition(size_t index);
  void CreateItems(bool isExpand);
  void FollowLink() const;

  RecommendCustomArea area_;
  std::vector<RecommendCustomAreaContentTag> conditions_;
  std::vector<GameMachineContent> gameDatas_;
  bool isExpand_ = false;
  bool areGamesShown_ = false;
  Property<QString> name_{this, "name"};
  Property<int> gameCount_{this, "gameCount"};
  Property<bool> hasTags_{this, "hasTags"};
  // The number of games that a folded group shows.
  Property<int> foldedCount_{this, "foldedCount"};
};
