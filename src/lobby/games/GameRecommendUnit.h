#pragma once

// One group of recommended games. Its tags either choose among lists of games, or its one tag is a link.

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

  // Begins folded, at the first tag. The games have their room at once, and are made by ShowGames.
  void SetData(const RecommendInfo& info, int delayLoad);
  // From when the player is near.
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
  // What a folded group shows.
  Property<int> foldedCount_{this, "foldedCount"};
};
