/*
 * Runs the fold as one number, open_, between 0 (shut) and 1 (open). A click reaches SetExpanded,
 * which starts AnimateAsync unless a fold is running; its steps move open_ and emit FoldChanged,
 * on which the template reads openHeight anew.
 */
#include "ui/layout/CollapsiblePanel.h"

#include "engine/Tween.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(CollapsiblePanel, "CollapsiblePanelItem");

void CollapsiblePanel::componentComplete() {
  QQuickItem::componentComplete();
  if (contentArea_) connect(contentArea_, &QQuickItem::heightChanged, this, &CollapsiblePanel::FoldChanged);
  if (!toggleButton_) return Console::Error(QStringLiteral("请在 Inspector 里赋值 toggleButton！"));
  clicks_ = toggleButton_->Clicked.Subscribe([this] { OnClickButton(); });
}

void CollapsiblePanel::OnClickButton() {
  SetExpanded(!isExpanded_);
  if (const auto callback = callback_) callback();
}

void CollapsiblePanel::SetExpanded(bool expand) {
  if (!isAnimating_) Forget("folding a panel", AnimateAsync(expand));
}

Task<> CollapsiblePanel::AnimateAsync(bool expand) {
  isAnimating_ = true;
  isExpanded_ = expand;
  // openHeight is a share of this height, so the content needs its present size before the first
  // step.
  if (contentArea_) LayOutNow(contentArea_);
  Q_EMIT FoldChanged();
  const auto step = [this, fold = folds_.Begin(), from = open_, expand](double way) {
    if (!fold.IsLatest()) return;
    open_ = std::lerp(from, expand ? 1.0 : 0.0, way);
    // The last step, at 1, lets SetExpanded work again.
    isAnimating_ = way < 1;
    Q_EMIT FoldChanged();
  };
  return Animate(duration_, step, Ease::Linear);
}
