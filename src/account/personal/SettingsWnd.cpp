/*
 * Builds one row for each entry of a constant table, so another switch of this kind needs only
 * another entry. A row reads its state through the entry's getter when it is filled, and each tap
 * stores the flipped state through the setter.
 */
#include "account/personal/SettingsWnd.h"

#include "app/sound/BgmAssetsController.h"
#include "data/PreferenceData.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

namespace {

struct SettingType {
  const char* TitleKey;
  const char* Icon;
  bool (*GetValue)();
  void (*SetValue)(bool);
};
constexpr SettingType kSettingTypes[] = {
    {"BackgroundMusic", "music_note", PreferenceData::IsOpenAudio, PreferenceData::SetIsOpenAudio},
    {"SoundEffects", "volume_up", PreferenceData::IsOpenSound, PreferenceData::SetIsOpenSound},
};

class SettingUnit : public UIComponent {
 public:
  Part<TextItem> TitleText{this, "SettingTitle"};
  Part<ButtonItem> SwitchBtn{this, "SwitchBtn"};
  Property<QString> Icon{this, "icon"};
  Property<bool> IsOpen{this, "open"};

  void SetData(const SettingType& type) {
    TitleText->SetTextKey(type.TitleKey);
    Icon.Set(type.Icon);
    IsOpen.Set(type.GetValue());
    // The entry is copied into the handler, which outlives this call.
    OnTap(SwitchBtn, [this, type] {
      IsOpen.Set(!IsOpen.Get());
      type.SetValue(IsOpen.Get());
      // Runs after the setter, so the new value is already stored, and for either switch.
      BgmAssetsController::Instance().FollowMusicSwitch();
    });
  }
};

}  // namespace

REGISTER_COMPONENT(SettingUnit);
REGISTER_COMPONENT(SettingsWnd);

void LobbyScene::OpenSettingsWnd(Action closeAction) {
  ShowWnd<SettingsWnd>(LobbyWindows::SettingsWndAssets, std::move(closeAction));
}

void SettingsWnd::SetData(Action closeAction) {
  BindBack(std::move(closeAction));
  for (const SettingType& type : kSettingTypes)
    Scene::Make<SettingUnit>(*UnitTemplate, ContentRect.Get())->SetData(type);
}
