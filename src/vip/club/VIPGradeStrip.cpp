/*
 * Turns the club's levels into a row of cards and remembers which one is in view. SetCellViewDatas
 * builds a record for each level and hands them to the scroller, whose cells draw them. The snap
 * callback writes the scroller's position back into VIPGradeUnitIndex, which the arrow buttons
 * step from and a refill starts from.
 */
#include "vip/club/VIPGradeStrip.h"

#include "engine/scene/ContentBox.h"
#include "vip/club/VIPClubRules.h"

namespace {

// Place is an index into the levels of this same Club, so the two must be set together.
struct VIPGradeUnitCellViewData {
  Ref<VIPDetailData> Club;
  int Place = 0;
  QVariantList Privileges;
};

class VIPGradeUnit : public RecordCell<VIPGradeUnitCellViewData> {
  Part<VIPMedal> medal_{this, "Medal"};
  Part<TextItem> levelText_{this, "VIPLevelText"};
  Part<TextItem> rangText_{this, "VIPRangText"};
  Property<int> place_{this, "place"};
  Property<QVariant> privileges_{this, "privileges"};

  void Show(const VIPGradeUnitCellViewData& card) override {
    const VIPLevels& levels = card.Club->VIPInfoDatas;
    const VIPInfoData& level = levels[card.Place];
    medal_->Show(levels, level.Id);
    levelText_->SetText(NameOfMedal(levels, level.Id));
    rangText_->SetText(level.StrVIPRang);
    place_.Set(card.Place);
    privileges_.Set(card.Privileges);
  }
};

}  // namespace

REGISTER_COMPONENT(VIPGradeUnit);
REGISTER_COMPONENT(VIPGradeStrip);

void VIPGradeStrip::OnCreate() {
  OnTap(GradeLeftBtn, [this] { Step(-1); });
  OnTap(GradeRightBtn, [this] { Step(1); });
  GradeScrollerEX->ActOnJumpsSnap([this](int index, int) { VIPGradeUnitIndex.Set(index); });
}

void VIPGradeStrip::SetCellViewDatas(const Ref<VIPDetailData>& club, int ownPlace) {
  const int count = static_cast<int>(club->VIPInfoDatas.size());
  CellRows cards;
  qsizetype most = 0;
  for (int place = 0; place < count; ++place) {
    QVariantList rows;
    for (const auto& [art, titleKey, value] : VIPClubRules::PrivilegesOf(club->VIPInfoDatas, place))
      rows.append(QVariantMap{{"art", art}, {"title", TextOf(titleKey)}, {"value", value}});
    most = std::max(most, rows.size());
    cards.push_back(MakeRow("VIPGradeUnit", VIPGradeUnitCellViewData{club, place, rows}));
  }
  // This has to run before ownPlace_ is overwritten below. If the own place is unchanged, the card
  // in view stays: own 2 and view 4 give 4, or 3 if only four levels remain. A changed own place
  // wins, and -1 becomes 0.
  const int index =
      std::clamp(ownPlace == ownPlace_.Get() ? VIPGradeUnitIndex.Get() : ownPlace, 0, count - 1);
  count_.Set(count);
  ownPlace_.Set(ownPlace);
  mostPrivileges_.Set(static_cast<int>(most));

  LayOutNow(Object()->parentItem());
  GradeScrollerEX->SetData(std::move(cards));
  // The jump needs the new cards, so it follows SetData.
  GradeScrollerEX->JumpTo(index);
  VIPGradeUnitIndex.Set(index);
}
