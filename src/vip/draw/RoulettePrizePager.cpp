/*
 * Shows the draw's prizes as pages, one for each medal, with that medal's name and icon beside
 * them. SetData and SetGameNames each store their part and call Fill, which rebuilds all the pages
 * from both, so the two may come in either order. ShowVipName keeps the page index and the heading
 * in step, whether a refill or the player turned the page.
 */
#include "vip/draw/RoulettePrizePager.h"

#include "kit/wheel/WheelPrizes.h"
#include "vip/draw/RouletteTexts.h"

namespace {

struct RouletteItemInfoPageData {
  int Page = 0;
  QVariantList Lines;
};

class RouletteItemInfoPage : public RecordCell<RouletteItemInfoPageData> {
  Property<int> page_{this, "page"};
  Property<QVariantList> lines_{this, "lines"};

  void Show(const RouletteItemInfoPageData& record) override {
    lines_.Set(record.Lines);
    page_.Set(record.Page);
  }
};

QVariantList PrizeLinesOf(const PrizeDescData& medal, const std::vector<RouletteGameAPIData>& games) {
  QVariantList lines;
  for (const RouletteBonusItemData& item : medal.BonusItemDatas) {
    // The check goes by the item's exact name, not its type, and drops the item on sites that
    // aren't live sites.
    if (item.Name == "Live" && !WheelPrizes::IsLiveSite()) continue;
    const RouletteTexts::PrizeLine line = RouletteTexts::LineOf(item, games);
    lines << QVariantMap{{"name", line.Name},
                         {"content", line.Content},
                         {"icon", item.Icon},
                         {"art", WheelPrizes::ArtOf(item.Type)}};
  }
  return lines;
}

}  // namespace

REGISTER_COMPONENT(RouletteItemInfoPage);
REGISTER_COMPONENT(RoulettePrizePager);

void RoulettePrizePager::OnCreate() {
  OnTap(LeftBtn, [this] { Pages->JumpToDataIndex(prizeDescIndex_.Get() - 1); });
  OnTap(RightBtn, [this] { Pages->JumpToDataIndex(prizeDescIndex_.Get() + 1); });
  Pages->ActOnJumpsSnap([this](int page, int) { ShowVipName(page); });
}

void RoulettePrizePager::SetData(const std::vector<PrizeDescData>& descDatas, const QString& medal) {
  if (descDatas.empty()) return;
  descDatas_ = descDatas;
  const int last = static_cast<int>(descDatas_.size()) - 1;
  // The new medal is stored and compared with the old one in one step. For the same medal the page
  // stays, within the new range: page 4 becomes 2 if only three pages are left.
  if (std::exchange(medal_, medal) == medal) return Fill(std::min(prizeDescIndex_.Get(), last));
  const auto own = std::ranges::find(descDatas_, medal, &PrizeDescData::MedalId);
  // A medal that isn't in the list opens the first page.
  Fill(own == descDatas_.end() ? 0 : static_cast<int>(own - descDatas_.begin()));
}

void RoulettePrizePager::SetGameNames(const std::vector<RouletteGameAPIData>& games) {
  rouletteGameAPIs_ = games;
  // Before the first prizes arrive there is no page to fill, so the names are just kept for the
  // later Fill.
  if (!descDatas_.empty()) Fill(prizeDescIndex_.Get());
}

void RoulettePrizePager::Fill(int page) {
  CellRows rows;
  for (const PrizeDescData& medal : descDatas_)
    rows.push_back(MakeRow(
        "RouletteItemInfoPage",
        RouletteItemInfoPageData{static_cast<int>(rows.size()), PrizeLinesOf(medal, rouletteGameAPIs_)}));
  pageCount_.Set(static_cast<int>(rows.size()));
  Pages->SetData(std::move(rows));
  Pages->JumpTo(page);
  // The heading is set here directly and doesn't depend on the scroller reporting the jump.
  ShowVipName(page);
}

void RoulettePrizePager::ShowVipName(int page) {
  // The index must lie within descDatas_, since at() throws otherwise. Both callers of Fill see to
  // it that the list isn't empty.
  const PrizeDescData& medal = descDatas_.at(page);
  prizeDescIndex_.Set(page);
  VipNameText->SetText(medal.VIPRange);
  VipIcon->Load(medal.Icon);
}
