/*
 * Makes a tab for each name and keeps one of them selected. Clicks and the first selection both go
 * through HandleTabSelected, which updates the tabs, scrolls to the chosen one and then calls
 * back.
 */
#include "ui/widgets/UITabGroupController.h"

#include "engine/scene/ScrollViewItem.h"

REGISTER_COMPONENT(UITabGroupController);

namespace {

constexpr double kTabGlideSeconds = 0.2;

}  // namespace

void UITabGroupController::SetData(const QStringList& tabs, Callback callback) {
  callback_ = std::move(callback);
  for (const auto& tab : std::exchange(tabButtons_, {})) tab->Destroy();
  for (int index = 0; index < tabs.size(); ++index) {
    const auto& tab = tabButtons_.emplace_back(Scene::Make<UITabButton>(*TabTemplate, ButtonsRoot.Get()));
    tab->SetData(index, tabs[index], [this](UITabButton& clicked) { HandleTabSelected(clicked); });
  }
  // The first selection reads the tabs' places to scroll, so they are laid out before it.
  LayOutNow(ButtonsRoot.Get());
  if (!tabButtons_.empty()) HandleTabSelected(*tabButtons_.front());
}

void UITabGroupController::HandleTabSelected(UITabButton& clicked) {
  for (const auto& tab : tabButtons_) tab->UpdateVisual(tab.get() == &clicked);
  BringToMiddle(*clicked.Object());
  // A copy is called, because the callback may replace callback_ through SetData.
  if (const Callback callback = callback_) callback(clicked.TabIndex, clicked.Text());
}

void UITabGroupController::BringToMiddle(const QQuickItem& tab) {
  ScrollViewItem* const strip = ScrollViewItem::Around(&tab);
  // A scroll view that lies around the whole bar is left alone; only one inside the bar is moved.
  if (!strip || !Object()->isAncestorOf(strip)) return;
  const double middle = tab.mapToItem(strip->Content(), {tab.width() / 2, 0}).x();
  // A tab whose middle is at 500 in a strip 300 wide gives 350, which puts it in the centre.
  strip->ScrollTo({middle - strip->InnerSize().width() / 2, 0}, kTabGlideSeconds);
}
