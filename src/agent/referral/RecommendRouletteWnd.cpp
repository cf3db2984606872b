/*
 * Opens the wheel in a window of its own, which fetches the data, passes its own Close to the
 * component and turns ready once the wheel is drawn.
 */
#include "agent/referral/RecommendRouletteWnd.h"

#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"

REGISTER_COMPONENT(RecommendRouletteWnd);

void LobbyScene::OpenRecommendRouletteWnd(Action closeAction) {
  ShowWnd<RecommendRouletteWnd>(LobbyWindows::RecommendRouletteWndAssets, std::move(closeAction));
}

Task<> RecommendRouletteWnd::SetData(Action closeAction) {
  BindBack(std::move(closeAction));
  LoadingScope loading;
  const auto wheel = co_await RecommendRouletteComponent::FetchWheel();
  if (!wheel) {
    // Ended by hand, so that loading is over before Close runs.
    loading.End();
    co_return Close();
  }
  co_await Roulette->SetData(wheel, [this] { Close(); });
  isReady_.Set(true);
}
