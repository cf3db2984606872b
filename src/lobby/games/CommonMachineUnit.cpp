#include "lobby/games/CommonMachineUnit.h"

#include <QRegularExpression>

#include "core/assets/FilePathMgr.h"
#include "core/text/StringUtils.h"
#include "data/PlayerInformation.h"
#include "data/game/GameCollectData.h"
#include "lobby/games/Favourites.h"
#include "shell/lobby/LobbyScene.h"

REGISTER_COMPONENT(CommonMachineUnit);

void CommonMachineUnit::OnCreate() {
  OnTap(UnitButton, [this] {
    // The action may fill this tile anew.
    if (const ClickAction action = onClickAction_) action(GameMachineContent(viewData_));
  });
  OnTap(CollectButton, &CommonMachineUnit::ToggleCollect);
  Listen(GameCollectData::Instance().OnDataChangeEvent, [this] { OnDataChangeEvent(); });
}

CommonMachineUnit& CommonMachineUnit::SetData(const GameMachineContent& content, bool isShowCollectButton,
                                              int delayLoad) {
  viewData_ = content;
  Object()->SetSubject(content.GameId);
  isShowCollectButton_ = isShowCollectButton;
  OnDataChangeEvent();
  NameText->SetText(content.GameName);
  isMaintained_.Set(content.Status == MachineStatusType::Maintain);

  if (content.GameCover.isEmpty()) Console::Warning("[Warning] CommonMachineUnit - GameCover is null");
  const QString cover = hasTitledCover_.Get() ? TitledCover(content.GameCover) : content.GameCover;
  const bool isUnderWay =
      CoverImage->GetStatus() == PictureSlot::Loading || CoverImage->GetStatus() == PictureSlot::Shown;
  if (std::exchange(lastCover_, cover) != cover || !isUnderWay) LoadCover(cover, delayLoad);
  return *this;
}

CommonMachineUnit& CommonMachineUnit::SetClick(ClickAction action) {
  onClickAction_ = std::move(action);
  return *this;
}

QString CommonMachineUnit::TitledCover(const QString& cover) {
  return cover.isEmpty() ? cover
                         : Utility::StringUtils::AddToTheEndFileName(cover, FilePathMgr::HomeGameSuffix);
}

// Some providers send paths with blanks that their files don't have.
void CommonMachineUnit::LoadCover(const QString& path, int delayLoad) {
  const auto retryWithoutBlanks = [this, path](bool isShown) {
    if (isShown || path.isEmpty()) return;
    static const QRegularExpression kBlanks("\\s+");
    if (path.contains(kBlanks)) return LoadCover(QString(path).remove(kBlanks), 0);
    Console::Warning("LoadTexture Fail - Path: " + viewData_.GameName + ", url: " + path);
  };
  CoverImage->Load(path, {.DelayMilliseconds = delayLoad, .Done = retryWithoutBlanks});
}

bool CommonMachineUnit::IsCollect() const {
  return PlayerInformation::Instance().IsLogin() && GameCollectData::Instance().IsCollect(viewData_.GameId);
}

void CommonMachineUnit::OnDataChangeEvent() {
  if (!CollectButton) return;
  const bool isGame = !viewData_.GameId.isEmpty() && viewData_.GameInfoType != RecommendType::API;
  CollectButton->setVisible(isGame && isShowCollectButton_);
  isCollected_.Set(isGame && IsCollect());
}

Task<> CommonMachineUnit::ToggleCollect() {
  if (!LobbyScene::PassesLoginGate([] {})) co_return;
  const QString kind = viewData_.GameInfoType == RecommendType::GAME ? "GAME" : "Default";
  co_await Favourites::Change(kind, viewData_.GameId, !IsCollect());
}
