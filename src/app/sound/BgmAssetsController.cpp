#include "app/sound/BgmAssetsController.h"

#include "core/common/EnumExtensions.h"
#include "data/PreferenceData.h"
#include "engine/audio/AudioOutput.h"
#include "engine/scene/SceneManager.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "services/APIService.h"

namespace {

constexpr QLatin1String kUrlPath{"/resources/common/audio/"};

AudioOutput* OutputForEffects() {
  return PreferenceData::IsOpenSound() ? AudioOutput::Instance() : nullptr;
}

}  // namespace

void BgmAssetsController::PlayAudio(std::optional<BgmType> type) {
  wanted_ = type;
  FollowMusicSwitch();
}

void BgmAssetsController::FollowMusicSwitch() {
  const QWindow* const window = SceneManager::Window();
  const bool isHeard =
      PreferenceData::IsOpenAudio() && !(window && window->visibility() == QWindow::Minimized);
  const std::optional<BgmType> due = isHeard ? wanted_ : std::nullopt;
  if (due == playing_ || !AudioOutput::Instance()) return;
  playing_ = due;
  const QByteArray clip = due ? GetClipByPath(*due == BgmType::loading ? "loading" : "lobby") : QByteArray();
  AudioOutput::Instance()->PlayMusic(clip, PreferenceData::GetMusicVolume());
}

QByteArray BgmAssetsController::GetClipByPath(const QString& name) {
  if (const auto known = AudioDict.find(name); known != AudioDict.end()) return known->second;
  const QString path = Paths::Shipped() + "/bgm/" + name + ".mp3";
  const auto clip = AtomicFile::Read(path);
  if (!clip) Console::Warning("File does not exist: " + path);
  return AudioDict[name] = clip.value_or(QByteArray());
}

Task<> BgmAssetsController::InitSeAssets() {
  std::vector<Task<>> both;
  const QString language = EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage);
  for (const auto& [type, name] :
       {std::pair(SeType::great, "great_"), std::pair(SeType::jackpot, "jackpot_")}) {
    if (!AudioOutput::Instance()) break;
    const QString path = kUrlPath + QLatin1String(name) + language + ".mp3";
    const auto running = downloads_.find(type);
    if (running == downloads_.end() || running->second.first != path || running->second.second.IsDone())
      downloads_.insert_or_assign(type, std::pair(path, DonloadSE(path, type)));
    both.push_back(downloads_.at(type).second);
  }
  return WhenAll(std::move(both));
}

Task<> BgmAssetsController::DonloadSE(QString urlPath, SeType type) {
  try {
    // The request goes without the hooks, so that the player isn't told of a failure.
    const auto operation = ApiOperation::Create(urlPath)->Events(false, false)->DebugMode(false);
    APIService::AddCommonRequestHeader(*operation);
    const Ref<ApiResponse> response = co_await operation->Get();
    if (!response) co_return;
    if (response->IsError)
      co_return Console::Error("error when loading audio bgm.mp3 " + response->ErrorMessage);
    if (downloads_.at(type).first == urlPath) SeDict[type] = response->BodyUtf8();
  } catch (...) {
    Console::Error(QStringLiteral("DonloadSE - urlPath: %1, Msg: %2")
                       .arg(urlPath, DescribeError(std::current_exception())));
  }
}

void BgmAssetsController::PlaySe(SeType type) const {
  const auto clip = SeDict.find(type);
  if (AudioOutput* const output = OutputForEffects(); output && clip != SeDict.end())
    output->PlayOnce(clip->second, PreferenceData::GetSoundVolume());
}

void BgmAssetsController::PlayClick() {
  if (AudioOutput* const output = OutputForEffects())
    output->PlayOnce(GetClipByPath("click"), PreferenceData::GetSoundVolume());
}
