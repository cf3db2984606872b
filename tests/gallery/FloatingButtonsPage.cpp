/*
 * Puts groups of floating buttons into their various states: open with mixed content, with
 * pictures from the network, collapsed, and with a single button. Each group gets its data first,
 * because the later calls act on the buttons made from it. The sandbox is a member and so keeps
 * serving the pictures while the page is open.
 */
#include "localization/MessageLibrary.h"
#include "support/Wait.h"
#include "support/servers/SandboxProcess.h"
#include "ui/floating/UICollapseButtonDraggable.h"
#include "ui/floating/UICollapseButtonDraggableChild.h"

namespace {

// Fills the page's groups of floating buttons with pictures from a sandbox.
class FloatingButtonsPage : public SceneComponent {
  Part<UICollapseButtonDraggable> Hanging{this, "Hanging"};
  Part<UICollapseButtonDraggable> Rising{this, "Rising"};
  Part<UICollapseButtonDraggable> Collapsed{this, "Collapsed"};
  Part<UICollapseButtonDraggable> Single{this, "Single"};

  void OnCreate() override {
    const auto text = [](const char* key) { return MessageLibrary::GetTextString(key); };
    // The end lies thirty hours ahead, so the count-down has more than a day to show.
    const int64_t tomorrow = (Clock::Instance().Now() + std::chrono::hours(30)).time_since_epoch().count();
    const UIButtonDraggableData gifts{
        .NameText = text("GameListRecommend"), .ReddotText = "3", .IconName = "redeem"};
    const UIButtonDraggableData bonus{
        .ContentText = "R$ 1.288,50", .IconName = "monetization_on", .Countdown = tomorrow};
    const UIButtonDraggableData news{.NameText = text("NewsCenterWndTitle"),
                                     .ReddotText = "99+",
                                     .IconName = "mail",
                                     .IsNoCollapse = true};
    const QString host = sandbox_.Url() + "/demo/";
    Hanging->SetData({gifts, bonus, news, {.NameText = text("JackpotWndTitle"), .IconName = "star"}});
    // The last button, the star, has no badge text and gets the bare dot.
    Hanging->UnitList.back()->SetReddot(true);
    Rising->SetData(
        {{.GifImageUrl = host + "gift.gif"}, {.ImgUrl = host + "gift.webp"}, {.ImgUrl = host + "none.png"}});
    // The news may not collapse and the gifts may, so this group shows both kinds in its collapsed
    // state.
    Collapsed->SetData({gifts, news});
    Collapsed->Collapse(true);
    Collapsed->SetReddot(true);
    Single->SetData({bonus});
    // A button may show its picture through either item, so both must have left the loading state.
    // A failed picture does not hold up the wait.
    WaitUntil([&] {
      return std::ranges::none_of(Rising->UnitList, [](const auto& unit) {
        return unit->Icon->GetStatus() == PictureSlot::Loading ||
               unit->GifIcon->NowState() == GifImage::PlayState::Loading;
      });
    });
    Hanging->StandOut(true);
    for (const auto* group : {&Rising, &Collapsed, &Single}) (*group)->Wake();
  }

  SandboxProcess sandbox_;
};

}  // namespace

REGISTER_COMPONENT(FloatingButtonsPage);
