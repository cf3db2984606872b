/*
 * Fetches the referral wheel, picks its style and puts the matching component into RouletteHost.
 * SetData and ForceSwitch both go through Load, which shows the loading state and closes the popup
 * when there is nothing to show. Calls of SpawnOrReplaceAsync may overlap, so loads_ tells after
 * the component has loaded whether a newer one has begun.
 */
#include "agent/referral/PopRecommendRoulettePage.h"

#include "app/UIGlobal.h"
#include "data/PreferenceData.h"
#include "data/SiteSettingData.h"
#include "engine/Console.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"

REGISTER_COMPONENT(PopRecommendRoulettePage);

namespace {

// The names of the wheel's styles, in the order of RecommendWheelRouletteType. A style's template is
// "RecommendWheel_" and its name.
const QStringList kWheelStyleNames = {"Default", "Custom",  "KX7",     "KX9",    "Kx10",
                                      "KX11",    "Style_A", "Style_B", "Style_C"};

}  // namespace

void DialogManager::ShowPopRecommendRoulettePage(Action closeAction) {
  Show<PopRecommendRoulettePage>(PopRecommendRoulettePageAssetsName, std::move(closeAction));
}

// The wheel's own style counts only while the wheel is active. Otherwise the setting is trimmed
// and compared with the names, ignoring case, and with their positions: "kx7" and "2" both give
// the third style. A setting that matches nothing is logged and gives DefaultType.
RecommendWheelRouletteType PopRecommendRoulettePage::WantedType(const RecommendWheel& wheel,
                                                                const QString& siteSetting) {
  if (wheel.IsActive && wheel.WheelStyleSet) return wheel.WheelStyleSet->StyleTemplate;
  const QString wanted = siteSetting.trimmed();
  for (int type = 0; type < kWheelStyleNames.size(); ++type) {
    if (wanted.compare(kWheelStyleNames[type], Qt::CaseInsensitive) == 0 || wanted == QString::number(type))
      return static_cast<RecommendWheelRouletteType>(type);
  }
  Console::Error("[PopRecommendRoulettePage] There is no style \"" + wanted + "\".");
  return DefaultType;
}

void PopRecommendRoulettePage::SetData(Action closeAction) {
  BindClose(std::move(closeAction));
  Run(Load(std::nullopt));
}

void PopRecommendRoulettePage::ForceSwitch(RecommendWheelRouletteType type) {
  Run(Load(type));
}

Task<> PopRecommendRoulettePage::Load(std::optional<RecommendWheelRouletteType> forcedType) {
  LoadingScope loading;
  const bool isShown = co_await SpawnOrReplaceAsync(forcedType);
  loading.End();
  if (!isShown) Close();
}

Task<bool> PopRecommendRoulettePage::SpawnOrReplaceAsync(
    std::optional<RecommendWheelRouletteType> forcedType) {
  const auto load = loads_.Begin();
  const auto wheel = co_await RecommendRouletteComponent::FetchWheel();
  if (!wheel) co_return false;
  const auto type =
      forcedType ? *forcedType : WantedType(*wheel, SiteSettingData::Instance().RecommendWheelType);
  if (current_ && currentType_ == type) co_return true;

  // The type is the index into kWheelStyleNames, so 6 gives "RecommendWheel_Style_A". A new style
  // needs its name at the same position.
  const QString key = "RecommendWheel_" + kWheelStyleNames[static_cast<int>(type)];
  const auto loaded = co_await UIGlobal::LoadComponent<RecommendRouletteComponent>(key, &*RouletteHost, true);
  // A newer call has begun during the wait, so this component is dropped. The result is still
  // true, because false would make Load close the popup under the newer call.
  if (!load.IsLatest()) {
    if (loaded) loaded->Destroy();
    co_return true;
  }
  if (!loaded) {
    Console::Error("[PopRecommendRoulettePage] " + key + " can't be loaded.");
    co_return false;
  }
  // The old wheel is destroyed only after the new one has loaded; the first time there is none.
  // currentType_ must change together with current_, since the check above reads both.
  if (const auto replaced = std::exchange(current_, loaded)) replaced->Destroy();
  currentType_ = type;
  // The wheel's close action closes the whole popup.
  co_await loaded->SetData(wheel, [this] { Close(); });
  AdNotShowToggle->SetData(PreferenceData::IsShowRecommendWheelKey, wheel->ShowAgainSwitch);
  isReady_.Set(true);
  co_return true;
}
