// The popup that lists the player's past draws.

#include "data/PlayerInformation.h"
#include "kit/wheel/WheelPrizes.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/lists/PagedList.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"
#include "vip/draw/RouletteTexts.h"

namespace {

// A draw without a positive value gets an empty price. Counted rewards are written as a bare
// figure, the others as money.
QString PriceOfDraw(const DrawInfoData& draw) {
  if (draw.Valuable <= 0) return {};
  return IsCounted(draw.RewardType) ? Money::Figure(draw.Valuable) : Money::Text(draw.Valuable);
}

class RouletteRecordUnit : public RecordCell<DrawInfoData> {
  Part<TextItem> rouletteTimeText_{this, "RouletteTimeText"};
  Part<TextItem> vipLevelText_{this, "VipLevelText"};
  Part<TextItem> awardTypeText_{this, "AwardTypeText"};
  Part<TextItem> priceText_{this, "PriceAmount"};
  Property<QString> art_{this, "art"};

  void Show(const DrawInfoData& draw) override {
    rouletteTimeText_->SetText(Moment::Day(draw.LotteryTime()));
    vipLevelText_->SetText(draw.Level);
    awardTypeText_->SetText(RouletteTexts::NameOf(draw.RewardType, draw.BonusName));
    priceText_->SetText(PriceOfDraw(draw));
    art_.Set(WheelPrizes::ArtOf(draw.RewardType));
  }
};

// Fetches one page of draws for the list. The second value of a ListPage tells that no further
// page follows. Without a login no request is sent, and the list gets an empty final page.
Task<PageReply> FetchDrawRecords(PageRequest page) {
  if (!PlayerInformation::Instance().IsLogin()) co_return ListPage{{}, true};
  const auto reply = co_await ActivityService::DrawRecordAsync(page.PageNo, page.PageSize);
  // A refused reply gives no page at all, which the list can tell apart from the empty page
  // returned for a reply without data.
  if (!UserNotices::Accepted(reply)) co_return std::nullopt;
  if (!reply->Data) co_return ListPage();
  const Ref<Paging>& paging = reply->Data->Page;
  // The pages so far cover PageNo times PageSize draws. With 35 draws and 20 to a page, page 1
  // covers 20 and more follow, while page 2 covers 40 and is the last. Without paging details, the
  // page counts as the last.
  co_return ListPage{MakeRows("Draw", reply->Data->DrawInfoDatas),
                     !paging || page.PageNo * page.PageSize >= paging->TotalCount};
}

class PopRouletteRecord : public BasePopup {
 public:
  Part<PagedList> ScrollerView{this, "Draws"};

  void SetData(Action closeAction) {
    BindClose(std::move(closeAction));
    // The popup doesn't wait for the draws: SetData returns while they may still be loading.
    Forget("the past draws", ScrollerView->Load(FetchDrawRecords));
  }
};

}  // namespace

REGISTER_COMPONENT(RouletteRecordUnit);
REGISTER_COMPONENT(PopRouletteRecord);

void DialogManager::ShowPopRouletteRecord(Action closeAction) {
  Show<PopRouletteRecord>(PopRouletteRecordAssetsName, std::move(closeAction));
}
