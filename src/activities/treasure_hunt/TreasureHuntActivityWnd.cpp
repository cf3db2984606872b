// The window of the treasure hunt, a promotion of selected games. They stand in a file on the asset host,
// which the site changes by itself.

#include "core/api/ApiOperation.h"
#include "core/assets/FilePathMgr.h"
#include "data/SiteSettingData.h"
#include "lobby/games/GameLaunch.h"
#include "lobby/games/MachineGroupUnit02.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/lists/PagedList.h"
#include "ui/text/Money.h"

namespace {

using HuntGames = std::vector<GameMachineContent>;

// Items is optional so that a file without the list counts as a failed load, while an empty list
// counts as a promotion without games.
struct TreasureHuntFile {
  std::optional<HuntGames> Items;

  static constexpr auto Fields() { return std::tuple(Field("Items", &TreasureHuntFile::Items)); }
};

// The games in their order. Absent when the file can't be loaded or read.
Task<std::optional<HuntGames>> GetGameContent() {
  // Covers the request as well as the reading of the reply. An exception, an error status and a
  // file without Items all end at the warning below, and the caller gets nullopt.
  try {
    const QString url = FilePathMgr::GetSiteImaegPath("TreasureHuntActivity.json");
    const auto response = co_await ApiOperation::Create(url, true)->Events(false, false)->Get();
    if (!response->IsError && response->Status == 200) {
      // A byte order mark isn't part of JSON, so it is taken out before the text is read.
      auto games = Json::Read<TreasureHuntFile>(response->Body().remove(QChar::ByteOrderMark)).Items;
      if (games) {
        // Games with the same OrderNum keep the order that they have in the file.
        std::ranges::stable_sort(*games, {}, &GameMachineContent::OrderNum);
        co_return games;
      }
    }
  } catch (...) {
    LogError("the treasure hunt's games", std::current_exception());
  }
  Console::Warning("Download Treasure Hunt Activity Games Error");
  co_return std::nullopt;
}

// Cuts the sorted games into rows for the list. The request is ignored, because the file holds all
// the games at once.
Task<PageReply> FetchHuntRows(PageRequest) {
  const auto games = co_await GetGameContent();
  if (!games) co_return std::nullopt;
  std::vector<HuntGames> rows;
  for (const GameMachineContent& game : *games) {
    // Starts a new row when there is none yet or the last one is full. The test for empty must
    // come first, because back() needs an element. If kColumns were 3, seven games would give rows
    // of 3, 3 and 1; no games give no rows.
    if (rows.empty() || rows.back().size() == MachineGroupUnit02::kColumns) rows.emplace_back();
    rows.back().push_back(game);
  }
  // The true marks this page as the last one. The name must match the cell class that is
  // registered below, which takes one HuntGames per row.
  co_return ListPage{MakeRows("TreasureHuntGameGroup", rows), true};
}

// The head of the list, with the banner and the button for the terms. It scrolls away with the
// games.
class TreasureHuntTopUnit : public ScrollerCellViewEX {
  Part<PictureSlot> Banner{this, "Banner"};
  Part<ButtonItem> DetailBtn{this, "DetailBtn"};

  void OnCreate() override {
    Banner->Load(
        FilePathMgr::GetActivityImaegPath("/images/sales-promotion/page-banner/vsgame/h5/common.png"));
    OnTap(DetailBtn, [] { ShowActivityDetail(); });
  }

  static void ShowActivityDetail() {
    // Read at the tap and not when the row is made, so the prompt shows the amount that the
    // settings hold at that moment.
    const QString amount = Money::Figure(SiteSettingData::Instance().TreasureHuntTermsAmount);
    UIGlobal::DialogManager().ShowPopPrompt(
        {.Title = TextOf("RebackWaterWndTermsConditions"),
         .Content = TextOf("TreasureHuntDetailContent", {{"Currency", Money::Sign()}, {"Money", amount}}),
         .ShowComfirmBtn = false,
         .ShowCloseBtn = true,
         .TextAnchor = TextAnchor::MiddleLeft});
  }
};

class TreasureHuntGameGroup : public RecordCell<HuntGames> {
  Part<MachineGroupUnit02> Games{this, "Games"};

  // The last row may have fewer games than there are columns.
  void Show(const HuntGames& games) override {
    Games->SetData(games, [](const GameMachineContent& game) { GameLaunch::Play(game); });
  }
};

class TreasureHuntActivityWnd : public BaseCanvasWnd {
 public:
  void SetData(Action backAction) {
    BindBack(std::move(backAction));
    // The head doesn't depend on the file, so the banner and the terms are there even if the games
    // fail to load.
    LoopScroller->SetHead(MakeRow("TreasureHuntTopUnit"));
    Forget("the treasure hunt", LoopScroller->Load(FetchHuntRows));
  }

 private:
  Part<PagedList> LoopScroller{this, "HuntList"};
};

}  // namespace

REGISTER_COMPONENT(TreasureHuntTopUnit);
REGISTER_COMPONENT(TreasureHuntGameGroup);
REGISTER_COMPONENT(TreasureHuntActivityWnd);

void LobbyScene::LoadTreasureHuntActivityWnd(Action closeAction) {
  ShowWnd<TreasureHuntActivityWnd>(LobbyWindows::TreasureHuntActivityWndAssets, std::move(closeAction));
}
