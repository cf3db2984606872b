// The popup with the details of one win, and the way into its game.

#include "lobby/games/CommonMachineUnit.h"
#include "lobby/games/GameLaunch.h"
#include "lobby/home/RecentWin.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"

namespace {

class PopupRecentWin : public BasePopup {
 public:
  // Fills the popup from one win. The texts come ready written from
  // LobbyRecentWinUnitCellViewData::Of, so nothing is formatted here, and TimeText gets an empty
  // text if the win has no bet time.
  void SetData(const LobbyRecentWinUnitCellViewData& win, Action closeAction) {
    BindClose(std::move(closeAction));
    PlayerIconImage->Load(win.PlayerImageUrl);
    PlayerNameText->SetText(win.PlayerName);
    TimeText->SetText(win.BetTime);
    ProfitText->SetText(win.ProfitAmt);
    BetAmountText->SetText(win.BetAmt);
    WinRateText->SetText(win.WinRate);
    CommonMachineUnit::LoadCover(*GameIconImage, win.Game.GameCover);
    GameNameText->SetText(win.Game.GameName);
    ManufacturerNameText->SetText(win.Game.ApiName);
    // The tap comes after this call has returned, when the reference to win may no longer hold, so
    // the lambda keeps its own copy of the game.
    OnTap(PlayButton, [this, game = win.Game] {
      const GameMachineContent played = game;  // the captured game goes with the popup
      Close();
      // Runs after Close, so it takes the local copy and touches neither the popup nor its parts.
      GameLaunch::Play(played);
    });
  }

 private:
  Part<PictureSlot> PlayerIconImage{this, "PlayerIconImage"};
  Part<TextItem> PlayerNameText{this, "PlayerNameText"};
  Part<TextItem> TimeText{this, "TimeText"};
  Part<TextItem> ProfitText{this, "ProfitAmount"};
  Part<TextItem> BetAmountText{this, "BetAmountText"};
  Part<TextItem> WinRateText{this, "WinRateText"};
  Part<PictureSlot> GameIconImage{this, "GameIconImage"};
  Part<TextItem> GameNameText{this, "GameNameText"};
  Part<TextItem> ManufacturerNameText{this, "ManufacturerNameText"};
  Part<ButtonItem> PlayButton{this, "PlayButton"};
};

}  // namespace

REGISTER_COMPONENT(PopupRecentWin);

// PopupRecentWin is visible in this file alone, so other code, such as the strip, opens it through
// this method.
void DialogManager::ShowPopupRecentWin(const LobbyRecentWinUnitCellViewData& data, Action closeAction) {
  Show<PopupRecentWin>(PopupRecentWinAssetsName, std::move(closeAction), data);
}
