#pragma once

// The home page's search for a game by its name, page by page.

#include "engine/LatestCall.h"
#include "engine/scene/TextFieldItem.h"
#include "lobby/games/MachineGroupUnit02.h"
#include "services/PlayerSession.h"
#include "ui/inputs/InputFieldClearButton.h"

class LobbySearchGame : public UIComponent {
 public:
  static constexpr int PAGE_SIZE = 21;

  Part<TextFieldItem> SearchInputField{this, "SearchInputField"};
  Part<InputFieldClearButton> ClearSearchInputBtn{this, "ClearSearchInput"};
  Part<ButtonItem> CancelSearchBtn{this, "CancelSearchButton"};
  Part<MachineGroupUnit02> SearchGameGroup{this, "Games"};
  Part<ButtonItem> LoadMoreBtn{this, "SearchMoreButton"};
  Part<ButtonItem> RetryBtn{this, "SearchRetryButton"};

  // After every page and every clearing; false while a notice stands in place of results.
  std::function<void(bool isShow)> EndEditAction;
  Action CancelSearchAction;

  // Ready for typing.
  void Show();

 protected:
  void OnCreate() override;

 private:
  void InputFieldEndEdit(const QString& text);
  void Initial();
  void Clear();
  void Cancel();
  Task<> MakeGameDataList();
  void Enter(const char* stage);

  // The page stays when another player comes, his search doesn't.
  std::optional<PlayerSession::Owner> searcher_;
  QString searchKey_;
  int pageNo_ = 1;  // the next to ask for
  std::vector<GameMachineContent> gameDatas_;
  LatestCall requests_;
  // "idle", "loading", "more", "end", "none" or "failed"
  Property<QString> stage_{this, "stage"};
};
