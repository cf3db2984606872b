#include "data/PreferenceData.h"
#include "data/news/NewsCenterData.h"
#include "journeys/Journey.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/UILoading.h"
#include "ui/menus/UISidebar.h"

namespace {

struct WithMessages : Journey {
  void ReachHome() {
    Launch();
    ExpectLobby();
    UIGlobal::DialogManager().ClearAllPopupDialog();
  }
  static int Unread() { return NewsCenterData::Instance().TotalUnreadNum(); }
};

}  // namespace

JOURNEY_OF(WithMessages, Messages, APushPopsUpAndClosingItLowersTheCount) {
  ReachHome();
  Sandbox.Control("POST", "message", JsonValue::Object({{"title", "A quiet one"}, {"popup", false}}));
  Await("the first count", [] { return Unread() == 1; });
  Sandbox.Control("POST", "message", JsonValue::Object({{"title", "Good news"}, {"popup", true}}));
  Await("the popup", [&] { return Find("Pages") && Shows("Good news"); });
  Save("news-pushed");
  // Whether the push's own count or the report of the reading came first is chance.
  NewsCenterData::Instance().SetTotalUnreadNum(2);
  Tap("CloseButton");
  Await("the lowered count", [&] { return !Find("Pages") && Unread() == 1; });

  Tap("SidebarButton");
  Await("the side menu", [&] {
    const auto* const menu = qobject_cast<UISidebar*>(Find("Sidebar"));
    return menu && menu->Openness() == 1;
  });
  EXPECT_EQ(Find("NewsTipNum")->property("count"), "1");
  Save("side-menu");
  Tap("SidebarNewsButton");
  Tap("AllReadButton");
  Await("that all is read", [] { return Unread() == 0; });
}

JOURNEY_OF(WithMessages, Messages, TheLanguageChangesFromItsMenuAndIsStored) {
  ReachHome();
  Tap("MenuAccount");
  Tap("LanguageBtn");
  Await("the menu", [&] { return Find("pt_BR"); });
  Save("language-menu");
  Tap("pt_BR");
  AwaitText("Início");
  EXPECT_EQ(PreferenceData::GetUseLanguage(), VersionInfo::Languages::Lang_pt_BR);
}
