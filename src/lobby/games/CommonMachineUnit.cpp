/*
 * Shows one game with its cover, name, favourite mark and maintenance state. SetData stores the
 * game and starts the cover, for which LoadCover lists several paths and LoadFirst tries them in
 * order. Whenever the picture's status changes, OnCoverChange checks whether the titled cover is
 * shown; if only the plain one came, LookForTitle tries again later in the background. The
 * favourite mark follows GameCollectData, not the tap itself, so tiles of the same game agree.
 */
#include "lobby/games/CommonMachineUnit.h"

#include <QRegularExpression>

#include "core/assets/FilePathMgr.h"
#include "core/text/StringUtils.h"
#include "data/PlayerInformation.h"
#include "data/game/GameCollectData.h"
#include "lobby/games/Favourites.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/pictures/PngOrWebplToTexture.h"

namespace {

// Loads the first of the covers that exists.
void LoadFirst(PictureSlot& slot, QStringList covers, int delayLoad) {
  // The list must not be empty. Each failure calls this again with the rest, and only the first
  // try is delayed.
  const QString cover = covers.takeFirst();
  const auto tryNext = [&slot, covers, cover](bool isShown) {
    // An empty path ends the chain without a second warning, as SetData has already logged it.
    if (isShown || cover.isEmpty()) return;
    if (!covers.isEmpty()) return LoadFirst(slot, covers, 0);
    Console::Warning("LoadTexture Fail - url: " + cover);
  };
  slot.Load(cover, {.DelayMilliseconds = delayLoad, .Done = tryNext});
}

// Some providers send paths with blanks that their files don't have.
QStringList WithAndWithoutBlanks(const QString& cover) {
  static const QRegularExpression kBlanks("\\s+");
  // "a b.png" gives "a b.png" and "ab.png", in that order.
  return {cover, QString(cover).remove(kBlanks)};
}

QStringList TitledCovers(const QString& cover) {
  if (cover.isEmpty()) return {};
  return WithAndWithoutBlanks(Utility::StringUtils::AddToTheEndFileName(cover, FilePathMgr::HomeGameSuffix));
}

}  // namespace

REGISTER_COMPONENT(CommonMachineUnit);

void CommonMachineUnit::OnCreate() {
  OnTap(UnitButton, [this] {
    // The action and its game are copied, because the action may fill this tile anew.
    if (const ClickAction action = onClickAction_) action(GameMachineContent(viewData_));
  });
  OnTap(CollectButton, &CommonMachineUnit::ToggleCollect);
  Listen(GameCollectData::Instance().OnDataChangeEvent, [this] { OnDataChangeEvent(); });
  QObject::connect(CoverImage.Get(), &PictureSlot::StatusChanged, Object(), [this] { OnCoverChange(); });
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
  const bool isUnderWay =
      CoverImage->GetStatus() == PictureSlot::Loading || CoverImage->GetStatus() == PictureSlot::Shown;
  // The exchange stands first so that the new cover is remembered in every case. A tile filled
  // again with the same game keeps a picture that is loading or shown, but a failed one is loaded
  // anew.
  if (std::exchange(lastCover_, content.GameCover) != content.GameCover || !isUnderWay)
    LoadCover(*CoverImage, content.GameCover, hasTitledCover_.Get(), delayLoad);
  return *this;
}

CommonMachineUnit& CommonMachineUnit::SetClick(ClickAction action) {
  onClickAction_ = std::move(action);
  return *this;
}

void CommonMachineUnit::LoadCover(PictureSlot& slot, const QString& cover, bool isTitled, int delayLoad) {
  QStringList covers = WithAndWithoutBlanks(cover);
  if (isTitled) covers = TitledCovers(cover) + covers;
  // Up to four paths: titled, titled without blanks, plain, plain without blanks. For a path that
  // has no blanks the pairs are equal and two remain, which spares a second try of the same file.
  covers.removeDuplicates();
  LoadFirst(slot, covers, delayLoad);
}

void CommonMachineUnit::OnCoverChange() {
  const QStringList titled = TitledCovers(viewData_.GameCover);
  const bool isTitled = titled.contains(CoverImage->Url());
  isTitleShown_.Set(isTitled);
  // Tries that still wait belong to the earlier picture.
  titleTries_.Reset();
  if (isTitled || !hasTitledCover_.Get() || CoverImage->GetStatus() != PictureSlot::Shown) return;
  // Finds the first titled path that isn't known to be missing. If all are, the plain cover is
  // final and nothing is tried again.
  const auto failed =
      std::ranges::find_if_not(titled, PngOrWebplToTexture::IsMissing,
                               [](const QString& url) { return FilePathMgr::GetFullImaegPath(url); });
  if (failed != titled.end()) LookForTitleLater(*failed);
}

void CommonMachineUnit::LookForTitleLater(const QString& cover) {
  // A tile out of sight loads nothing; it only waits for its next turn.
  titleTries_.After(
      [this, cover] { Object()->isVisible() ? Run(LookForTitle(cover)) : LookForTitleLater(cover); });
}

// Tries to load the titled cover. The plain one stays until that has come.
Task<> CommonMachineUnit::LookForTitle(QString cover) {
  const QImage picture = co_await PngOrWebplToTexture::LoadTexture(FilePathMgr::GetFullImaegPath(cover));
  // During the wait the tile may have gone or been given another game, whose cover this one must
  // not replace.
  if (!IsAlive() || !TitledCovers(viewData_.GameCover).contains(cover)) co_return;
  picture.isNull() ? LookForTitleLater(cover) : CoverImage->Load(cover);
}

bool CommonMachineUnit::IsCollect() const {
  return PlayerInformation::Instance().IsLogin() && GameCollectData::Instance().IsCollect(viewData_.GameId);
}

void CommonMachineUnit::OnDataChangeEvent() {
  if (!CollectButton) return;
  // A tile without a game id, or one of the API kind, can't be a favourite, whatever its owner
  // asked for.
  const bool isGame = !viewData_.GameId.isEmpty() && viewData_.GameInfoType != RecommendType::API;
  CollectButton->setVisible(isGame && isShowCollectButton_);
  isCollected_.Set(isGame && IsCollect());
}

Task<> CommonMachineUnit::ToggleCollect() {
  if (!LobbyScene::PassesLoginGate([] {})) co_return;
  const QString kind = viewData_.GameInfoType == RecommendType::GAME ? "GAME" : "Default";
  // The wish is the opposite of the state at the tap. The mark itself changes only when the store
  // reports it.
  co_await Favourites::Change(kind, viewData_.GameId, !IsCollect());
}
