/*
 * Fills a folding menu with sample groups and entries, each drawn from a MenuLine by a
 * MenuLineUnit. The data goes in first, then the side panel opens if the page has one, and the
 * first groups unfold last.
 */
#include "engine/scene/TextItem.h"
#include "ui/menus/UIExpand.h"
#include "ui/menus/UIExpandSubContainer.h"
#include "ui/menus/UIExpandUnit.h"
#include "ui/menus/UISidebar.h"

namespace {

// The name is a key that is looked up as a text, while the icon is set as it stands.
struct MenuLine {
  QString TextKey;
  QString Icon;
};

class MenuLineUnit : public RecordUnit<MenuLine> {
  Part<TextItem> NameText{this, "NameText"};
  Part<TextItem> IconImage{this, "IconImage"};

  void Show(const MenuLine& line) override {
    NameText->SetTextKey(line.TextKey);
    IconImage->SetText(line.Icon);
  }
};

// Fills the page's menu, unfolds its first groups and opens its side panel.
class MenusPage : public SceneComponent {
  Part<UIExpand> Menu{this, "Menu"};
  Part<UISidebar> Sidebar{this, "Sidebar", Optional};

  void OnCreate() override {
    const auto entry = [](const char* key, const char* icon) {
      return MakeExpandEntry("Entry", MenuLine{key, icon});
    };
    const auto group = [](const char* key, const char* icon, ExpandEntries entries) {
      return MakeExpandGroup("Header", MenuLine{key, icon}, std::move(entries));
    };
    // The sample covers a group with several entries, one with a long answer, one with nothing in
    // it, and an entry outside any group.
    Menu->SetData({
        group("GameListTrialPlay", "sports_esports",
              {entry("TypeSlots", "casino"), entry("TypeSports", "sports_soccer"),
               entry("TypeLiveCasino", "videocam")}),
        group("DoNotShowAgainToday", "", {MakeExpandEntry("Answer", MenuLine{"ResetPasswordPopContent"})}),
        group("GameListRecommend", "redeem", {entry("Daily", "today")}),
        group("VIPClubWndTitle", "star", {}),
        entry("NewsCenterWndTitle", "notifications"),
    });
    // With a side panel, the groups unfold only when it reports back from opening; without one,
    // nothing needs to be waited for.
    if (Sidebar) Sidebar->OpenView(true, [this](bool) { Unfold(); });
    if (!Sidebar) Unfold();
  }
  void Unfold() {
    // The menu must already have its data, because first(2) requires at least two groups to be
    // there.
    for (auto* entries : Menu->Object()->findChildren<UIExpandSubContainer*>().first(2))
      entries->ExpandView(true);
  }
};

}  // namespace

REGISTER_COMPONENT(MenuLineUnit);
REGISTER_COMPONENT(MenusPage);
