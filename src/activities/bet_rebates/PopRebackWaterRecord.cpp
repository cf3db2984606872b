// The popup that lists the rebates day by day.

#include "activities/records/PopProfitLossRecord.h"
#include "shell/popups/DialogManager.h"

namespace {

// Takes its list and its handling of the records from PopProfitLossRecord and changes only the key
// of the revenue title, so a change there shows up here too.
class PopRebackWaterRecord : public PopProfitLossRecord {
  const char* RevenueTitleKey() const override { return "RebackWaterWndRevenue"; }
};

}  // namespace

REGISTER_COMPONENT(PopRebackWaterRecord);

void DialogManager::ShowPopRebackWaterRecord(
    const std::vector<RebackWaterAndProfitLossAwardRecordData>& datas, Action closeAction) {
  Show<PopRebackWaterRecord>(PopRebackWaterRecordAssetsName, std::move(closeAction), datas);
}
