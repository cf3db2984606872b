/*
 * Shows the live notifications as pages with a row of dots. SetData adds a dot and a page
 * together, so that both have the same index, then fills the pager and jumps to the wanted page.
 * Snaps of the pager go to SelectPoint, which marks the dot and scrolls towards it. The links
 * themselves are followed by the base class.
 */
#include "messages/notifications/PopPushNotification.h"

#include "messages/news/NewsTexts.h"
#include "messages/notifications/Notifications.h"
#include "shell/popups/DialogManager.h"

// Stands outside the unnamed namespace, because the header declares it for UnitGroup.
class NotificationPagePoint : public UIComponent {
 public:
  void SetData(Action clickAction) { OnTap(unitBtn_, std::move(clickAction)); }
  void UpdateUI(bool isSelect) { isSelected_.Set(isSelect); }

 private:
  Part<ButtonItem> unitBtn_{this, "PointButton"};
  Property<bool> isSelected_{this, "selected"};
};

namespace {

constexpr double kPointGlideSeconds = 0.5;

struct NotificationPageCellViewData {
  PushNotificationData Data;
  std::function<void(PushNotificationData)> ClickAction;
};

class NotificationPage : public RecordCell<NotificationPageCellViewData> {
 protected:
  void OnCreate() override {
    Keep(confirmBtn_->Clicked.Subscribe([this] {
      // The page is copied, because the link closes the popup.
      const NotificationPageCellViewData page = Shown();
      page.ClickAction(page.Data);
    }));
  }
  void Show(const NotificationPageCellViewData& page) override {
    text_->SetText(NewsTexts::Readable(page.Data.Content));
    // A page without text gets no button, even when it has a link.
    hasLink_.Set(!page.Data.Content.isEmpty() && page.Data.LinkType != PushNotificationLinkType::None);
  }

 private:
  Part<TextItem> text_{this, "ContentText"};
  Part<ButtonItem> confirmBtn_{this, "LinkButton"};
  Property<bool> hasLink_{this, "hasLink"};
};

}  // namespace

REGISTER_COMPONENT(NotificationPagePoint);
REGISTER_COMPONENT(NotificationPage);
REGISTER_COMPONENT(PopPushNotification);

void DialogManager::ShowPopPushNotification(const std::vector<PushNotificationData>& datas, int index,
                                            Action closeAction) {
  Show<PopPushNotification>(PopPushNotificationAssetsName, std::move(closeAction), datas, index);
}

void PopPushNotification::SetData(const std::vector<PushNotificationData>& datas, int index,
                                  Action backAction) {
  BindClose(std::move(backAction));
  if (datas.empty()) return Close();

  CellRows pages;
  for (const PushNotificationData& notification : Notifications::LiveOf(datas)) {
    // The size before the page is added is its index: 0 for the first live notification.
    points_.Add().SetData([this, page = static_cast<int>(pages.size())] { PageEX->JumpToDataIndex(page); });
    const auto clickLink = [this](const PushNotificationData& tapped) { Run(ClickLink(tapped)); };
    pages.push_back(MakeRow("NotificationPage", NotificationPageCellViewData{notification, clickLink}));
  }
  const int count = static_cast<int>(pages.size());
  pageCount_.Set(count);
  // Without live notifications the popup stays open with no pages. SelectPoint needs at least one
  // dot, so the pager isn't wired.
  if (count == 0) return;

  PageEX->GetSnap()->IsDisableDragging = count < 2;
  PageEX->SetInteractive(count > 1);
  // Set before the rows and the jump, so that any snap they cause already reaches SelectPoint.
  PageEX->ActOnJumpsSnap([this](int page, int) { SelectPoint(page); });
  PageEX->SetData(std::move(pages));
  // With three pages, an index of 5 or -1 opens page 0.
  PageEX->JumpToDataIndex(index >= 0 && index < count ? index : 0);
  LoadActivities();
}

void PopPushNotification::SelectPoint(int index) {
  int page = 0;
  for (const auto& point : points_) point->UpdateUI(page++ == index);
  const double pointWidth = (*points_.begin())->Object()->width();
  // Centres the dot: for index 3, dots 20 wide and a view 100 wide, 3.5 * 20 - 50 scrolls to 20.
  MenuScroller->ScrollTo({(index + 0.5) * pointWidth - MenuScroller->width() / 2, 0}, kPointGlideSeconds,
                         Ease::InOut);
}
