/*
 * Shared workings of the poster popups: it loads a poster, flips the toggle and opens an activity.
 * The derived classes decide what a tap on the poster does and read the toggle through IsToggleOn.
 */
#include "lobby/entry/FullPageAd.h"

#include "shell/lobby/LobbyScene.h"

void FullPageAd::OnCreate() {
  OnTap(AdImageButton, &FullPageAd::ClickAdImage);
  OnTap(AdNotShowToggle, [this] { isToggleOn_.Set(!isToggleOn_.Get()); });
}

void FullPageAd::ShowPoster(const QString& url, const QString& name) {
  if (url.isEmpty()) Console::Warning(QStringLiteral("[Warning] PopADFullPage - adImageRrl is null"));
  name_.Set(name);
  AdImage->Load(url);
  // A popup can show several posters in turn, so each starts at the top.
  ScrollView->ScrollTo({});
}

void FullPageAd::OpenActivity(ActivityType type, const QString& activityId) {
  LobbyScene& lobby = *LobbyScene::Instance();
  if (type != ActivityType::None && !activityId.isEmpty()) return lobby.OpenActivityPage(type, activityId);
  lobby.CloseLobbyHomeWnd();
  lobby.OpenActivityWnd();
}
