/*
 * Counts clicks and, on the one that reaches the threshold, sets the next skin before it reloads.
 */
#include "app/SwitchSkinBtn.h"

#include "app/SkinChangSystem.h"
#include "app/UIGlobal.h"
#include "core/common/BuildConfigData.h"

REGISTER_COMPONENT(SwitchSkinBtn);

void SwitchSkinBtn::OnCreate() {
  if (const QVariant count = Object()->property("clickSwitchCount"); count.isValid())
    ClickSwitchCount = count.toInt();
  clicks_ = MainBtn->Clicked.Subscribe([this] { CountClick(); });
}

void SwitchSkinBtn::CountClick() {
  if (++ClickCount < ClickSwitchCount) return;
  ClickCount = 0;
  const auto& skins = EnumTexts<VersionInfo::Skin>;
  const auto current = static_cast<size_t>(BuildConfigData::BuildConfig().UseSkin);
  // The remainder leads from the last skin back to the first: of three, index 2 gives (2 + 1) % 3
  // = 0.
  SkinChangSystem::SetUseSkin(skins[(current + 1) % skins.size()].Value);
  UIGlobal::ReloadApp();
}
