#include "start/ThemePick.h"

#include "app/SkinChangSystem.h"
#include "core/common/BuildConfigData.h"
#include "data/LobbyGameListData.h"
#include "engine/Console.h"

namespace {

bool IsAdmitted(VersionInfo::Skin skin) {
  return BuildConfigData::LayoutOf(skin) == VersionSetup::Version.UseLayout;
}

VersionInfo::Skin FirstAdmitted() {
  for (const auto& member : EnumTexts<VersionInfo::Skin>) {
    if (IsAdmitted(member.Value)) return member.Value;
  }
  throw std::runtime_error("the layout admits no skin");
}

}  // namespace

void SetAPISwitchThemeStyle() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  if (!site || site->ThemeStyle.isEmpty()) return;
  try {
    const VersionInfo::Skin asked =
        EnumExtensions::GetValueByDescription<VersionInfo::Skin>(site->ThemeStyle);
    if (IsAdmitted(asked)) {
      SkinChangSystem::SetUseSkin(asked);
    } else if (!IsAdmitted(VersionSetup::Version.UseSkin)) {
      SkinChangSystem::SetUseSkin(FirstAdmitted());
    }
  } catch (const std::exception& error) {
    Console::Warning(QStringLiteral("[ThemeStyle] 找不到對應的 Skin，輸入值: %1, 錯誤: %2")
                         .arg(site->ThemeStyle, QString::fromUtf8(error.what())));
  }
}
