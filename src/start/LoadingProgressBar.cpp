#include "start/LoadingProgressBar.h"

#include "core/api/ApiSettings.h"
#include "data/LobbyGameListData.h"
#include "start/BuiltInText.h"

REGISTER_COMPONENT(LoadingProgressBar);

namespace {

constexpr float kFarFromTarget = 20;

// A text with the site's name in it. Empty while the name is unknown: half a greeting is worse than none.
QString WithGameName(const char* key) {
  const QString& name = LobbyGameListData::Instance().GameName;
  return name.isEmpty() ? QString() : BuiltInText(key).replace("{GameName}", name + " APP");
}

}  // namespace

void LoadingProgressBar::SetRange(float max, float min) {
  max_ = max;
  if (min >= 0 && min >= currentValue_) {
    currentValue_ = min;
    SetSliderBar(min);
  }
  if (currentValue_ >= max_) return frames_.End();
  if (!frames_ && IsAlive()) frames_ = Clock::Instance().EachFrame([this](double) { Climb(); });
}

void LoadingProgressBar::SetWaitFrame(int value) {
  waitFrame_ = std::max(value, 1);
}

void LoadingProgressBar::Pause() {
  SetRange(currentValue_, -1);
}

void LoadingProgressBar::Climb() {
  if (framesPassed_++ < waitFrame_) return;
  framesPassed_ = 0;
  currentValue_ += max_ - currentValue_ > kFarFromTarget ? 2 : 1;
  SetSliderBar(std::min(max_, currentValue_));
  if (currentValue_ >= max_) frames_.End();
}

void LoadingProgressBar::SetSliderBar(float percent) {
  Progress->SetValue(percent / 100);
  PercentageText->SetText(QStringLiteral("%1%").arg(percent));
}

void LoadingProgressBar::SetLoadState(const QString& state) {
  loadState_ = state;
  LoadStateText->SetText(state);
}

void LoadingProgressBar::RefreshLoadStateAndDownloadSize(const QString& size) {
  if (size.isEmpty()) return;
  LoadStateText->SetText((loadState_.endsWith('.') ? loadState_.chopped(1) : loadState_) + ':' + size);
}

void LoadingProgressBar::SetRemindText() {
  RemindText->SetText(WithGameName("LoadingStartuppageText") + "\n V" +
                      QCoreApplication::applicationVersion());
  LogoText->SetText(WithGameName("LogoText"));
  LoadStateText->SetText(BuiltInText("LoadingSystemAssets") + "...");
}

void LoadingProgressBar::RefreshVersion() {
  const ApiSettings& line = Globals::ApiSettings();
  VersionText->SetText(
      QStringLiteral("VER:%1-%2_%3").arg(QCoreApplication::applicationVersion(), line.Hostname(), line.Ip()));
}
