/*
 * Gives tabs, a tag, progress bars, a panel and two scrollers fixed sample data and brings them
 * into the states to be shown. Data comes before selection and jumps, which need the tabs and rows
 * to exist.
 */
#include "localization/MessageLibrary.h"
#include "support/samples/NumberCell.h"
#include "ui/layout/CollapsiblePanel.h"
#include "ui/lists/NoDataOrMoreCellView.h"
#include "ui/widgets/SelectTag.h"
#include "ui/widgets/UIProgressBar.h"
#include "ui/widgets/UITabGroupController.h"

namespace {

QStringList Texts(QStringList keys) {
  // The list is a copy, so it can be changed in place. A key without a text stays and shows
  // itself.
  for (QString& key : keys) key = MessageLibrary::GetChangeRTFColorString(key).value_or(key);
  return keys;
}

class TabsAndPanelsPage : public SceneComponent {
  Part<UITabGroupController> FewTabs{this, "FewTabs"};
  Part<UITabGroupController> ManyTabs{this, "ManyTabs"};
  Part<SelectTag> FailedTag{this, "FailedTag"};
  PartList<UIProgressBar> Bars{this, "Bar"};
  Part<CollapsiblePanel> OpenPanel{this, "OpenPanel"};
  Part<ScrollerEX> Pager{this, "Pager"};
  Part<ScrollerEX> MoreRows{this, "MoreRows"};

  void OnCreate() override {
    FewTabs->SetData(Texts({"DepositPageTitle", "PerRebateWndGetCashbackBtn"}), {});
    ManyTabs->SetData(Texts({"DepositPageTitle", "ListLoadMore", "ListRetry", "ListNoMore", "ListNoData"}),
                      {});
    // Index 2 is the third tab, ListRetry, selected through the tab group's own handler.
    ManyTabs->HandleTabSelected(*ManyTabs->TabButtons()[2]);
    FailedTag->SetData({}, {}, {}, false, true).Image->Load({});
    int percent = 0;
    for (UIProgressBar* bar : Bars.All()) {
      bar->SetData(QStringLiteral("%1 / 100").arg(percent), percent / 100.0);
      // Three bars show 0, 50 and 100 percent; a fourth would go beyond the full length.
      percent += 50;
    }
    OpenPanel->SetExpanded(true);
    Pager->SetData(NumberCell::Rows(3, 1));
    Pager->JumpToDataIndex(1);

    const auto more = std::make_shared<NoDataOrMoreCellViewData>("More");
    // With automatic loading off and 20 of 100 rows loaded, the cell has more to offer but does
    // not fetch it by itself.
    more->IsAutoLoadMore = false;
    more->ProcessIsLoadedNum = 20;
    more->ProcessTotalNum = 100;
    MoreRows->SetData({more});
  }
};

}  // namespace

REGISTER_COMPONENT(TabsAndPanelsPage);
