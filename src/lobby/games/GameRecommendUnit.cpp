/*
 * Shows one recommended area as an icon, a row of tags or a link, and a grid of games that can be
 * folded. SetData chooses between tags and link, then passes through SelectCondition or straight
 * on to CreateItems. CreateItems decides how many games count as shown, and either makes their
 * tiles or, until ShowGames has been called, only keeps room for them.
 */
#include "lobby/games/GameRecommendUnit.h"

#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "lobby/games/GameLaunch.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/OutsidePage.h"
#include "shell/routing/JumpSpecifiedPage.h"

namespace {

void JumpInnerPage(const RecommendCustomArea& area) {
  LobbyScene& lobby = *LobbyScene::Instance();
  if (area.LinkTarget == LinkTarget2::Deposit) return lobby.OpenDepositWnd();
  if (area.LinkTarget == LinkTarget2::Jackpot) return lobby.OpenJackpotWnd();
  if (area.LinkTarget == LinkTarget2::FAQ) return lobby.OpenQNAWnd();
  if (area.LinkTarget != LinkTarget2::Activity)
    return Console::Warning("找不到 LinkTarget2 : " + EnumExtensions::GetEnumName(area.LinkTarget));
  // Of the inner targets, only an activity needs a login here. The retry holds a copy of the area,
  // because the group may be filled anew before the login is done.
  if (LobbyScene::PassesLoginGate([area] { JumpInnerPage(area); }))
    JumpSpecifiedPage::JumpInnerPage(LinkTarget::Activity, area.LinkTargetType, area.LinkTargetId);
}

}  // namespace

REGISTER_COMPONENT(GameRecommendUnit);

void GameRecommendUnit::OnCreate() {
  OnTap(LinkBtn, [this] { FollowLink(); });
  OnTap(ExpandBtn, [this] { CreateItems(true); });
}

void GameRecommendUnit::SetData(const RecommendInfo& info, int delayLoad) {
  name_.Set(info.Name);
  if (info.Cover.isEmpty()) Console::Warning("[Warning] GameRecommendUnit - recommendInfo.Cover is null");
  IconImage->Load(info.Cover, {.DelayMilliseconds = delayLoad});

  area_ = info.CustomArea ? *info.CustomArea : RecommendCustomArea();
  const bool isLink = area_.Type == CustomAreaType::Redirection;
  // A logged-in player sees the link only if the lobby has activities; a visitor sees it
  // regardless of them.
  const bool hasWhereToGo =
      !PlayerInformation::Instance().IsLogin() || !ActivityData::Instance().LobbyActivityList().empty();
  LinkBtn->setVisible(isLink && hasWhereToGo && !area_.Value.isEmpty());
  LinkBtn->SetCaption(area_.Value);

  conditions_.clear();
  gameDatas_.clear();
  // The type of the area decides how its content is read: as games for a link, else as tags that
  // carry their own games.
  if (isLink) {
    gameDatas_ = area_.GetContent<GameMachineContent>();
  } else {
    conditions_ = area_.GetContent<RecommendCustomAreaContentTag>();
  }
  hasTags_.Set(!conditions_.empty());
  TagButtonList.Resize(std::min(conditions_.size(), kMostUnitsInARow), *TagTemplate, TagRootRect.Get());
  for (size_t i = 0; i < TagButtonList.Count(); ++i)
    TagButtonList[i].SetData(conditions_[i].ConditionName, [this, i](SelectTag&) { SelectCondition(i); });

  isExpand_ = false;
  gameCount_.Set(0);
  conditions_.empty() ? CreateItems(false) : SelectCondition(0);
}

void GameRecommendUnit::ShowGames() {
  // Only the first call makes tiles. The flag stays set, so a later SetData makes its tiles at
  // once.
  if (!std::exchange(areGamesShown_, true)) CreateItems(isExpand_);
}

void GameRecommendUnit::SelectCondition(size_t index) {
  for (size_t i = 0; i < TagButtonList.Count(); ++i) TagButtonList[i].SetSelect(i == index);
  gameDatas_ = conditions_[index].ConditionData;
  gameCount_.Set(static_cast<int>(gameDatas_.size()));
  if (Shelf) Shelf->ScrollTo({});
  CreateItems(isExpand_);
}

void GameRecommendUnit::CreateItems(bool isExpand) {
  isExpand_ = isExpand;
  // With a folded count of 6, ten games show 6 and the expand button; five games show all 5 and no
  // button.
  const size_t shown = isExpand ? gameDatas_.size() : std::min<size_t>(gameDatas_.size(), foldedCount_.Get());
  ExpandBtn->setVisible(shown < gameDatas_.size());
  if (!areGamesShown_) return ListGroup->KeepRoomFor(shown);
  ListGroup->SetData(std::span(gameDatas_).first(shown), GameLaunch::PlayOrBrowse);
}

void GameRecommendUnit::FollowLink() const {
  if (area_.LinkType == LinkType2::InnerLink) return JumpInnerPage(RecommendCustomArea(area_));
  if (area_.LinkType != LinkType2::CustomLink) return Console::Warning("找不到 LinkType2. " + name_.Get());
  if (area_.RedirectUrl.isEmpty()) return Console::Error("[Fail] url is null or empty. " + name_.Get());
  OutsidePage::OpenOrHandOver(area_.RedirectUrl);
}
