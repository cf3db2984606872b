// The popup that tells what the player has just received, one entry to a page.

#include "kit/rewards/Claim.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"

namespace {

// Pages through its own copy of the received entries. SetData binds the buttons and shows the
// first entry, and UpdateView redraws the texts and buttons for the index it is given. Both the
// confirm and the check button leave through ClickCloseBtn, which also refreshes after the claim.
class PopReceiveWnd : public BasePopup {
 public:
  Part<TextItem> TitleText{this, "RewardTitle"};
  Part<TextItem> ContentText{this, "ContentText"};
  Part<TextItem> ReceiveWndText{this, "ReceiveWndText"};
  Part<TextItem> TermsText{this, "TermsText"};
  Part<QQuickItem> PageObj{this, "PageObj"};
  Part<TextItem> PageText{this, "PageText"};
  Part<ButtonItem> LeftButton{this, "LeftButton"};
  Part<ButtonItem> RightButton{this, "RightButton"};
  Part<ButtonItem> CheckButton{this, "ReceiveWndCheckButton"};
  Part<ButtonItem> ConfirmButton{this, "ReceiveWndConfirmButton"};

  void SetData(const std::vector<ReceiveData>& receiveDataList, Action closeAction) {
    BindClose(std::move(closeAction));
    // An empty list has no page to show. Leaving here also keeps the clamp in UpdateView valid,
    // since its range needs at least one entry.
    if (receiveDataList.empty()) return Close();
    entries_ = receiveDataList;
    OnTap(ConfirmButton, &PopReceiveWnd::ClickCloseBtn);
    OnTap(CheckButton, [this] {
      // Holds the popup past Close, because entries_ is still read after it.
      const auto self = shared_from_this();
      ClickCloseBtn();
      entries_[pageIndex_].CheckAction();
    });
    OnTap(LeftButton, [this] { UpdateView(pageIndex_ - 1); });
    OnTap(RightButton, [this] { UpdateView(pageIndex_ + 1); });
    PageObj->setVisible(entries_.size() > 1);
    UpdateView(0);
  }

  void ClickCloseBtn() override {
    Close();
    RefreshAfterClaim();
  }

 private:
  void UpdateView(int pageIndex) {
    const int count = static_cast<int>(entries_.size());
    // With 3 entries the index stays within 0 to 2. On the last one the page text is "3 / 3" and
    // RightButton is off.
    pageIndex_ = std::clamp(pageIndex, 0, count - 1);
    const ReceiveData& entry = entries_[pageIndex_];
    TitleText->SetText(entry.TitleText.isEmpty() ? TextOf("PopReceiveWndTitle") : entry.TitleText);
    ContentText->SetText(entry.ContentText);
    TermsText->SetText(entry.TermsText);
    // Hidden for an entry without an action, so that a tap can't call an empty function.
    CheckButton->setVisible(static_cast<bool>(entry.CheckAction));
    ReceiveWndText->SetText(entry.ReceiveWndText);
    PageText->SetText(QString("%1 / %2").arg(pageIndex_ + 1).arg(count));
    LeftButton->SetInteractable(pageIndex_ > 0);
    RightButton->SetInteractable(pageIndex_ < count - 1);
  }

  std::vector<ReceiveData> entries_;
  int pageIndex_ = 0;
};

}  // namespace

REGISTER_COMPONENT(PopReceiveWnd);

void DialogManager::ShowPopReceiveWnd(const std::vector<ReceiveData>& receiveDatas, Action closeAction) {
  // The lambda holds a copy of the list, so it doesn't depend on the caller's vector if it runs
  // later.
  ShowReward(std::move(closeAction), [=, this](Action close) {
    Show<PopReceiveWnd>(PopReceiveWndAssetsName, std::move(close), receiveDatas);
  });
}
