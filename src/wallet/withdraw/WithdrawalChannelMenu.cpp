/*
 * Fills the strip of channels, marks the chosen one and tells listeners of the choice. SetData
 * builds a row for each channel and then selects through ClickWithdrawOption, the same path that a
 * tap takes. The bonuses load apart from the channels, and either may come first: SetData reads
 * those already stored, and LoadBonuses updates the rows already there.
 */
#include "wallet/withdraw/WithdrawalChannelMenu.h"

#include "data/DataOrToast.h"
#include "engine/scene/ContentBox.h"
#include "services/wallet/WithdrawService.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/text/Money.h"

namespace {

struct ChannelTile {
  // A copy, so the row doesn't depend on the list that was passed to SetData.
  WithdrawChannel Channel;
  Decimal BonusPercent;
  bool IsSelect = false;
};

class WithdrawOption : public RecordCell<ChannelTile> {
  Part<PictureSlot> payIcon_{this, "PayIcon"};
  Property<QString> name_{this, "name"};
  Property<QString> bonus_{this, "bonus"};
  Property<bool> isSelect_{this, "selected"};

  void Show(const ChannelTile& tile) override {
    const WithdrawChannel& channel = tile.Channel;
    Object()->setObjectName("Channel " + channel.MonetaryInfo.ChannelCode);
    name_.Set(channel.MonetaryInfo.ChannelName);
    bonus_.Set(tile.BonusPercent > 0 ? '+' + Money::Figure(tile.BonusPercent) + '%' : QString());
    isSelect_.Set(tile.IsSelect);
    payIcon_->SetUrl(channel.IconUrl());
  }
};

}  // namespace

REGISTER_COMPONENT(WithdrawOption);
REGISTER_COMPONENT(WithdrawalChannelMenu);

void WithdrawalChannelMenu::OnCreate() {
  Listen(LoopScroller->RowTapped, [this](int index) { ClickWithdrawOption(index); });
}

void WithdrawalChannelMenu::SetData(const std::vector<WithdrawChannel>& channels) {
  CellRows tiles;
  for (const WithdrawChannel& channel : channels)
    tiles.push_back(MakeRow("Option", ChannelTile{channel, channel.BonusPercentIn(maxBonuses_)}));
  LayOutNow(Object());
  LoopScroller->SetData(std::move(tiles));
  // Without channels nothing is raised, and chosenCode_ stays, so the old choice can be found
  // again in a later list.
  if (channels.empty()) return;
  const auto chosen = std::ranges::find(channels, chosenCode_, &WithdrawChannel::OrderCode);
  ClickWithdrawOption(chosen == channels.end() ? 0 : static_cast<int>(chosen - channels.begin()));
}

Task<> WithdrawalChannelMenu::LoadBonuses() {
  const auto load = bonusLoads_.Begin();
  const auto bonuses =
      co_await ValueOrToast("the greatest bonuses", WithdrawService::GetAllWithdrawMaxBonus());
  // A failed or outdated load leaves the earlier bonuses in place.
  if (!load.IsLatest() || !IsAlive() || !bonuses) co_return;
  maxBonuses_ = *bonuses;
  for (int tile = 0; tile < LoopScroller->GetNumberOfCells(); ++tile) {
    auto& record = LoopScroller->RecordAt<ChannelTile>(tile);
    record.BonusPercent = record.Channel.BonusPercentIn(maxBonuses_);
  }
  for (ScrollerCellView* cell : LoopScroller->ActiveCells()) cell->RefreshCellView();
}

void WithdrawalChannelMenu::ClickWithdrawOption(int index) {
  // The selection lives in the records, because the loop below reaches only the active cells. A
  // tile that comes into view later reads its mark from its record.
  for (int tile = 0; tile < LoopScroller->GetNumberOfCells(); ++tile)
    LoopScroller->RecordAt<ChannelTile>(tile).IsSelect = tile == index;
  for (ScrollerCellView* cell : LoopScroller->ActiveCells()) cell->RefreshCellView();
  LoopScroller->JumpTo(index,
                       {.ScrollerOffset = 0.5, .CellOffset = 0.5, .Seconds = 0.25, .Easing = Ease::InOut});
  const WithdrawChannel& channel = LoopScroller->RecordAt<ChannelTile>(index).Channel;
  // The code is stored before the event, so a listener that calls SetData again gets the new
  // choice and not the one before.
  chosenCode_ = channel.OrderCode();
  Chosen.Raise(channel);
}
