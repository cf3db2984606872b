/*
 * Shows how far a list has loaded and asks the record's owner for more, either from OnFinish or on
 * a button press. Both ways end in AskForMore, which runs the record's RunLoadingAction and then
 * leaves a CloseLoading callback in the record. The owner runs that callback to have the cell
 * hidden and its progress brought up to date.
 */
#include "ui/lists/NoDataOrMoreCellView.h"

#include <QLocale>

REGISTER_COMPONENT(NoDataOrMoreCellView);

namespace {

QString Shortest(double number) {
  return QString::number(number, 'f', QLocale::FloatingPointShortest);
}

}  // namespace

void NoDataOrMoreCellView::OnCreate() {
  if (MoreButton) clicks_ = MoreButton->Clicked.Subscribe([this] { OnClickMoreButton(); });
}

std::shared_ptr<NoDataOrMoreCellViewData> NoDataOrMoreCellView::Record() const {
  return std::dynamic_pointer_cast<NoDataOrMoreCellViewData>(data);
}

void NoDataOrMoreCellView::SetData(const CellRow& row) {
  ScrollerCellViewEX::SetData(row);
  const auto* const record = GetData<NoDataOrMoreCellViewData>();
  if (!record) return;
  if (MoreButton) MoreButton->SetInteractable(true);
  if (record->IsAutoLoadMore) {
    LoadingMoreObj->setVisible(!record->IsNoMore);
    NoMoreObj->setVisible(record->IsNoMore);
  }
  UpdateProcess(*record);
}

void NoDataOrMoreCellView::UpdateProcess(const NoDataOrMoreCellViewData& record) {
  if (record.IsHidden()) return Object()->SetActive(false);
  const double loaded = record.ProcessIsLoadedNum;
  const double total = record.ProcessTotalNum;
  for (TextItem* text : ProgressTexts.All()) text->SetText(Shortest(loaded) + '/' + Shortest(total));
  // Dividing by the larger number keeps the fill within 1: 20 of 50 gives 0.4, and 30 of 20 gives
  // 1. With nothing loaded there is no division by zero.
  if (ProgressFill) ProgressFill->SetValue(loaded > 0 ? loaded / std::max(total, loaded) : 0);
  if (MoreButton) MoreButton->setVisible(loaded < total);
}

void NoDataOrMoreCellView::OnFinish() {
  const auto record = Record();
  if (record && !record->IsNoMore && !record->IsWaitLoading && record->IsAutoLoadMore) AskForMore();
}

void NoDataOrMoreCellView::OnClickMoreButton() {
  const auto record = Record();
  if (!record) return;
  if (MoreButton) MoreButton->SetInteractable(false);
  // Set before the owner is asked, so that IsHidden already holds when UpdateProcess next sees the
  // record, provided IsUsingClosed is set.
  record->IsClosed = true;
  AskForMore();
}

void NoDataOrMoreCellView::AskForMore() {
  const auto record = Record();
  const auto self = std::static_pointer_cast<NoDataOrMoreCellView>(shared_from_this());
  if (const auto load = record->RunLoadingAction) load();
  // The action may have given this cell another row.
  if (data != record) return;
  // The record holds this callback, so a strong pointer back to the record would keep it alive for
  // good.
  record->CloseLoading = [weakCell = std::weak_ptr(self), weakRecord = std::weak_ptr(record)] {
    const auto cell = weakCell.lock();
    const auto asked = weakRecord.lock();
    if (!cell || !cell->IsAlive() || !asked || cell->data != asked) return;
    cell->Object()->SetActive(false);
    cell->UpdateProcess(*asked);
  };
}

void NoDataOrMoreCellView::DynamicRelease() {
  if (const auto record = Record()) record->CloseLoading = nullptr;
}
