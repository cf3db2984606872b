// Pictures of every skin in a layout that may have it: of the home page, a window and a popup.

#include "core/common/BuildConfigData.h"
#include "support/stage/Screen.h"
#include "sweep/SweepStage.h"

namespace Sweep {
namespace {

using Layout = VersionInfo::Layout;

struct Dressed : SweepStage, testing::WithParamInterface<EnumText<VersionInfo::Skin>> {
  const VersionInfo::Skin Worn = GetParam().Value;
  const int Turn = static_cast<int>(Worn);

  // The layout that shows the skin. Layout_Normal can have the skins of Layout_Mode1, too, so it gets half of
  // them.
  Layout Wearer() const {
    const Layout own = BuildConfigData::LayoutOf(Worn);
    return own == Layout::Layout_Mode1 && Turn % 2 == 0 ? Layout::Layout_Normal : own;
  }

  void Visit(const QString& name) {
    const auto row = std::ranges::find(Screens(), name, &Sweep::Screen::Name);
    ASSERT_NE(row, Screens().end());
    const Opening opening = row->Prepare(*this);
    ASSERT_TRUE(Open(opening) && WaitUntil([&] { return IsOpen(row->Key()); }) && Rests());
    Save(Picture(name));
    ASSERT_TRUE(LeadsHome(opening.Exit));
  }

  QString Picture(const QString& screen) const {
    return QStringLiteral("sweep/layouts/%1-%2-%3")
        .arg(EnumExtensions::GetEnumName(Wearer()), EnumExtensions::GetEnumName(Worn), screen);
  }
};

}  // namespace

TEST_P(Dressed, Looks) {
  const auto& languages = EnumTexts<VersionInfo::Languages>;
  Become(Player::Demo);
  VersionSetup::Version.UseLayout = Wearer();
  Stage::UseSkin(Worn);
  Stage::UseLanguage(languages[1 + Turn % (languages.size() - 1)].Value);
  LoadLobby();
  ASSERT_TRUE(Rests());
  Save(Picture("LobbyHomeWnd"));
  ASSERT_NO_FATAL_FAILURE(Visit("DepositWnd"));
  ASSERT_NO_FATAL_FAILURE(Visit("PopupSignIn"));
}

INSTANTIATE_TEST_SUITE_P(, Dressed, testing::ValuesIn(EnumTexts<VersionInfo::Skin>), [](const auto& each) {
  return EnumExtensions::GetEnumName(each.param.Value).toStdString();
});

}  // namespace Sweep
