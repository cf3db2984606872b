/*
 * Takes a cell through its use by a list: Join ties it to the list, Loading hands it the row whose
 * slow parts are to be loaded, and Release empties it. Each load holds a ticket from loads_, so
 * one that ends late doesn't hide the indicator of a newer one. With dynamic size, a shown cell
 * that grows has the list resize.
 */
#include "ui/lists/ScrollerCellViewEX.h"

#include <private/qquickanchors_p.h>
#include <private/qquickitem_p.h>

#include "ui/lists/ScrollerEX.h"

REGISTER_COMPONENT(ScrollerCellViewEX);

void ScrollerCellViewEX::Join(ScrollerEX& list) {
  // scrollerEX is null until the first Join, so the repeated calls from the list connect these
  // signals only once.
  if (!scrollerEX && list.IsEnableDynamicSize) {
    for (const auto changed : {&QQuickItem::implicitWidthChanged, &QQuickItem::implicitHeightChanged})
      QObject::connect(Object(), changed, Object(), [this] { GrowRow(); });
  }
  scrollerEX = &list;
  if (taps_ || !TriggerZone) return;
  taps_ = TriggerZone->Clicked.Subscribe([this] {
    if (Active) scrollerEX->RowTapped.Raise(DataIndex);
  });
}

bool ScrollerCellViewEX::HasData() const {
  if (!data) Console::Error(QStringLiteral("GetData - data is null."));
  return data != nullptr;
}

double ScrollerCellViewEX::DynamicCalculatorSize() {
  LayOutNow(Object());
  return scrollerEX->Along(QSizeF(Object()->implicitWidth(), Object()->implicitHeight()));
}

void ScrollerCellViewEX::SetDynamicCalculatorSize() {
  if (data) data->CellSize = DynamicCalculatorSize();
}

void ScrollerCellViewEX::GrowRow() {
  // Rows grow but don't shrink: with a CellSize of 80, a measured 60 or 80 ends here and 100 goes
  // on to the resize.
  if (!IsAlive() || !Active || !data || DynamicCalculatorSize() <= data->CellSize) return;
  SetDynamicCalculatorSize();
  scrollerEX->Resize(true, scrollerEX->GetNumberOfCells());
}

void ScrollerCellViewEX::Loading(const CellRow& row) {
  waitLoading_ = row;
  // A disabled cell keeps the row in waitLoading_ until OnEnable takes it out, so it is loaded
  // once.
  if (IsEnabled()) ScrollerCellViewEX::OnEnable();
}

void ScrollerCellViewEX::OnEnable() {
  if (waitLoading_) Forget("loading a cell", RunLoading(std::exchange(waitLoading_, nullptr)));
}

Task<> ScrollerCellViewEX::RunLoading(CellRow row) {
  const LatestCall::Ticket load = loads_.Begin();
  Task<> loading = DynamicLoading(std::move(row), load);
  ShowLoading(!loading.IsDone());
  // A guard, so that the indicator also goes when the load throws.
  const auto hide = qScopeGuard([this, load] {
    if (load.IsLatest()) ShowLoading(false);
  });
  co_await loading;
}

Task<> ScrollerCellViewEX::DynamicLoading(CellRow row, LatestCall::Ticket) {
  data = std::move(row);
  co_return;
}

void ScrollerCellViewEX::ShowLoading(bool shown) {
  if (shown && !LoadingComponent && !madeLoading_ && CloneLoadingComponent) {
    madeLoading_ = Scene::Instantiate(*CloneLoadingComponent, Object());
    QQuickItemPrivate::get(madeLoading_)->anchors()->setFill(Object());
  }
  if (QQuickItem* const indicator = LoadingComponent ? LoadingComponent.Get() : madeLoading_.data())
    indicator->setVisible(shown);
}

void ScrollerCellViewEX::Release() {
  DynamicRelease();
  IsShowSelectEffect(false);
  data = nullptr;
  waitLoading_ = nullptr;
}

void ScrollerCellViewEX::WillRecycle() {
  loads_.Drop();
  ShowLoading(false);
}
