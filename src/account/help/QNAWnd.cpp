/*
 * Fetches the questions and answers on opening or retry and makes an item for each. The status
 * property follows the fetch. Items pass their taps to the window, which sets what is open.
 */
#include "account/help/QNAWnd.h"

#include "engine/Guard.h"
#include "services/account/SiteHelp.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/text/HtmlToRichText.h"

class QNAItem : public UIComponent {
 public:
  Part<ButtonItem> MainButton{this, "MainButton"};
  Part<TextItem> TitleText{this, "QuestionText"};
  Part<TextItem> ContentText{this, "AnswerText"};
  Property<bool> IsOpen{this, "open"};

  void SetData(const FaqData& faq, Action clickAction) {
    TitleText->SetText(HtmlToRichText::ToPlainText(faq.Title));
    ContentText->SetText(HtmlToRichText::ToPlainText(faq.Content));
    OnTap(MainButton, std::move(clickAction));
  }
};

REGISTER_COMPONENT(QNAItem);
REGISTER_COMPONENT(QNAWnd);

void LobbyScene::OpenQNAWnd(Action closeAction) {
  ShowWnd<QNAWnd>(LobbyWindows::QNAWndAssets, std::move(closeAction));
}

void QNAWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  OnTap(RetryBtn, &QNAWnd::Load);
  Run(Load());
}

Task<> QNAWnd::Load() {
  status_.Set("loading");
  std::optional<std::vector<FaqData>> faqs;
  try {
    const auto reply = co_await AccountService::GetFaq();
    if (UserNotices::Accepted(reply)) faqs = reply->Data;
  } catch (...) {
    LogError("the questions and answers", std::current_exception());
  }
  // Leaves before an item is made, so a retry after a failure doesn't list a question twice.
  if (!faqs) co_return status_.Set("failed");

  // Stable, so questions with the same number stay in the order of the reply.
  std::ranges::stable_sort(*faqs, {}, &FaqData::OrderNum);
  for (const FaqData& faq : *faqs) {
    QNAItem* const item =
        QNAItems.emplace_back(Scene::Make<QNAItem>(*QNAItemTemplate, ItemsParent.Get())).get();
    item->SetData(faq, [this, item] { ClickQNAItemBtn(*item); });
  }
  status_.Set(faqs->empty() ? "empty" : "shown");
}

void QNAWnd::ClickQNAItemBtn(const QNAItem& tapped) {
  // With the second item open, a tap on the third closes the second, and a tap on the second
  // leaves none open.
  for (const auto& item : QNAItems) item->IsOpen.Set(item.get() == &tapped && !tapped.IsOpen.Get());
}
