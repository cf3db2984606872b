// Journeys in which a player changes the language on the error page and in the menu, while texts are shown.

#include <QDir>
#include <QImage>

#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "engine/storage/Paths.h"
#include "journeys/account/OnTheAccountTab.h"
#include "support/stage/SourceAssets.h"

namespace {

using enum VersionInfo::Languages;
using Languages = VersionInfo::Languages;
using EnumExtensions::GetEnumDescription;

// The number of pixels in which two equal screens may differ. Another language changes hundreds.
constexpr int kSlightDifference = 20;

// Counts the pixels whose grey differs by more than 50 of 255. An image that couldn't be read has
// no size, so the assertion ends the function before a pixel outside it is asked for.
void ExpectAlike(const QImage& changed, const QImage& fresh) {
  ASSERT_EQ(changed.size(), fresh.size());
  int different = 0;
  for (int y = 0; y < fresh.height(); ++y) {
    for (int x = 0; x < fresh.width(); ++x)
      different += std::abs(qGray(fresh.pixel(x, y)) - qGray(changed.pixel(x, y))) > 50;
  }
  EXPECT_LE(different, kSlightDifference);
}

struct Linguist : OnTheAccountTab {
  void StartIn(Languages language) {
    // The data folder is set before the language, so that the preference belongs to this journey's
    // installation, and both come before Launch().
    Paths::SetData(Player.Path("data"));
    PreferenceData::SetUseLanguage(language);
    Launch();
    ExpectLobby();
  }

  void ChangeOnTheErrorPage(Languages language) {
    Break(QString(ApiPaths::GetAmountInfo), "statuses", JsonValue::Array({500, 500, 500}));
    AskForBalance();
    AwaitItem("TryAgainBtn");
    // The faults go before the player tries again, or the new start could run into them.
    Sandbox.ClearFaults();
    Tap("LanguageBtn");
    Tap(GetEnumDescription(language));
    Save("error-page-" + GetEnumDescription(language));
    BeginAnewBy([this] { Tap("TryAgainBtn"); });
  }

  void ChangeInTheMenu(Languages language) {
    OpenTab();
    Choose("LanguageListBtn");
    const auto offered = LobbyGameListData::Instance().SiteData->SupportLanguages();
    // The menu shows the name that the site gives the language, so the site must offer it.
    const QString name = *offered.Find(GetEnumDescription(language));
    AwaitText(name);
    BeginAnewBy([&] { ScrollAndTap(FindText(name)); });
  }

  void BeginAnewBy(const std::function<void()>& change) {
    const LobbyScene* const before = LobbyScene::Instance();
    change();
    // The wait also ends while there is no lobby at all, since null differs from the old one.
    // ExpectLobby() then waits for the new home page.
    Await("a new start", [&] { return LobbyScene::Instance() != before; });
    ExpectLobby();
  }

  void PlayChanges() {
    // Saving an image creates no folder. All languages share this one, so any of them serves to
    // find it.
    QDir().mkpath(QFileInfo(PathOf(Lang_en_US)).path());
    // The picture for this language isn't taken now but after the menu has changed back to it, so
    // that it too shows the result of a change.
    StartIn(Lang_hi_IN);
    for (const Languages language : {Lang_th_TH, Lang_BN_BD}) {
      ChangeOnTheErrorPage(language);
      MenuBar().save(PathOf(language));
    }
    for (const Languages language : {Lang_ID_ID, Lang_hi_IN, Lang_pt_BR, Lang_en_US}) {
      ChangeInTheMenu(language);
      MenuBar().save(PathOf(language));
    }
  }

  void PlayFreshStart(Languages language) {
    StartIn(language);
    ExpectAlike(QImage(PathOf(language)), MenuBar());
  }

 private:
  // A picture of the menu bar, where nothing moves.
  QImage MenuBar() {
    // The strip has the window's full width, and the top and height of the account entry.
    const QQuickItem& entry = *Find("MenuAccount");
    const QRect place(0, int(entry.mapToScene({}).y()), Window().width(), int(entry.height()));
    return Window().grabWindow().copy(place);
  }

  static QString PathOf(Languages language) {
    return SourcePath("build/screens/journeys/window/menu-" + GetEnumDescription(language) + ".png");
  }
};

TEST(LanguageJourney, AfterAChangeTheLobbyLooksAsAfterAFreshStart) {
  if (!Journey::IsInAWindow()) GTEST_SKIP() << "drawn in memory, letters can't go wrong";
  // This part must come first, because it saves the pictures that the fresh starts compare with.
  // It runs through all changes in one process, while each fresh start gets its own, named after
  // its language.
  Journey::InOwnProcess([] { Linguist().PlayChanges(); }, "changes");
  for (const Languages language : {Lang_hi_IN, Lang_th_TH, Lang_BN_BD}) {
    Journey::InOwnProcess([language] { Linguist().PlayFreshStart(language); },
                          GetEnumDescription(language).toUtf8());
  }
}

}  // namespace
