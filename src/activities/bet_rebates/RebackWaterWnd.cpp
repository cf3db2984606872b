// The rebate's page as a window of its own.

#include "activities/bet_rebates/RebackWaterPage.h"
#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/SwipeBackGesture.h"

namespace {

class RebackWaterWnd : public BaseCanvasWnd {
 public:
  Task<> SetData(QString activityId, Action backAction) {
    // The back button goes back one level, the swipe out of the window.
    BindBack(std::move(backAction), Swipe::NotTaken);
    if (SwipeBackGesture* const gesture = SwipeBackGesture::Current())
      gesture->PushSwipeRightToLeft(*this, [this] { Close(); });
    if (const auto listed = ActivityData::Instance().GetActivityDataByIdFromList(activityId))
      HeaderText->SetText(listed->ActivityName);
    return MainPage->SetData(std::move(activityId), [this] { Close(); });
  }

  void ClickCloseBtn() override { MainPage->StepBack(); }

 private:
  Part<TextItem> HeaderText{this, "TitleText"};
  Part<RebackWaterPage> MainPage{this, "MainPage"};
};

}  // namespace

REGISTER_COMPONENT(RebackWaterWnd);

void LobbyScene::OpenRebackWaterWnd(const QString& promotionsId, Action closeAction) {
  ShowWnd<RebackWaterWnd>(LobbyWindows::RebackWaterWndAssets, std::move(closeAction), promotionsId);
}
