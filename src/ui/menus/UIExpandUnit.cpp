/*
 * Binds a unit to its entry and gathers refresh requests into one UpdateView, by a timer of 0 ms
 * that each new request restarts.
 */
#include "ui/menus/UIExpandUnit.h"

#include "engine/Console.h"

REGISTER_COMPONENT(UIExpandUnit);

UIExpandUnit& UIExpandUnit::SetBindData(ExpandEntry data) {
  bindData_ = std::move(data);
  changes_.End();
  if (bindData_) changes_ = bindData_->RefreshWanted.Subscribe([this] { RefreshSoon(); });
  // An entry that was flagged before it was bound raises no further event, so it is checked here.
  RefreshSoon();
  return *this;
}

void UIExpandUnit::RefreshSoon() {
  refresh_.Cancel();
  if (!bindData_ || !bindData_->IsViewRefresh()) return;
  refresh_ = Clock::Instance().After(0, [this] {
    if (!bindData_->IsViewRefresh()) return;
    const auto kept = shared_from_this();
    // Cleared first, so that a change made within UpdateView asks for another refresh.
    bindData_->SetIsViewRefresh(false);
    UpdateView();
  });
}

void UIExpandUnit::WarnWithoutData() const {
  if (!bindData_) Console::Warning(QStringLiteral("[Fail] InitializeView - BindData is null."));
}
