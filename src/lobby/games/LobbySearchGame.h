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

  // Called after every page and every clearing. False means that a notice stands in place of results.
  std::function<void(bool isShow)> EndEditAction;
  Action CancelSearchAction;

  // Shows the search, ready for typing.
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

  // The player who searches. When another one comes, the home page stays, but the search ends.
  std::optional<PlayerSession::Owner> searcher_;
  QString searchKey_;
  int pageNo_ = 1;  // the next page to ask for
  std::vector<GameMachineContent> gameDatas_;
  LatestCall requests_;
  // "idle", "loading", "more", "end", "none" or "failed"
  Property<QString> stage_{this, "stage"};
};
