/*
 * Turns the records into one cell each, in the order given, and ends the list with a closing cell.
 * MakeRows refers to ProfitLossRecordUnit by its name, so the text there and the registered class
 * must change together.
 */
#include "activities/records/PopProfitLossRecord.h"

#include "shell/popups/DialogManager.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

namespace {

class ProfitLossRecordUnit : public RecordCell<RebackWaterAndProfitLossAwardRecordData> {
  Part<TextItem> TimeText{this, "TimeText"};
  Part<TextItem> RevenueText{this, "RevenueText"};

  void Show(const RebackWaterAndProfitLossAwardRecordData& record) override {
    // A record without a day has 0 ticks and shows a dash in place of a date.
    TimeText->SetText(record.DayDateTicks > 0 ? Moment::Day(record.DayDate()) : "–");
    RevenueText->SetText(record.Amount.ToString());
  }
};

}  // namespace

REGISTER_COMPONENT(ProfitLossRecordUnit);
REGISTER_COMPONENT(PopProfitLossRecord);

void DialogManager::ShowPopProfitLossRecord(const std::vector<RebackWaterAndProfitLossAwardRecordData>& datas,
                                            Action closeAction) {
  Show<PopProfitLossRecord>(PopProfitLossRecordAssetsName, std::move(closeAction), datas);
}

void PopProfitLossRecord::SetData(const std::vector<RebackWaterAndProfitLossAwardRecordData>& datas,
                                  Action closeAction) {
  BindClose(std::move(closeAction));
  // The currency goes into the head, as the cells show bare amounts. A subclass can change the
  // wording through RevenueTitleKey.
  RevenueTitle->SetText(TextOf(RevenueTitleKey(), {{"Currency", Money::Sign()}}));
  // Counts the awards without the closing row, so an empty history gives 0 although the list still
  // has one row.
  count_.Set(static_cast<int>(datas.size()));
  CellRows rows = MakeRows("ProfitLossRecordUnit", datas);
  rows.push_back(MakeRow("ProfitLossRecordEndUnit"));
  Records->SetData(std::move(rows));
}
