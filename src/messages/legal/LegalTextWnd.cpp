#include "messages/legal/LegalTextWnd.h"

#include <QRegularExpression>

#include "data/LobbyGameListData.h"
#include "messages/legal/RichTextChunks.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "shell/popups/OutsidePage.h"
#include "ui/text/HrefText.h"
#include "ui/text/HtmlToRichText.h"

class LegalTextChunk : public UIComponent {
 public:
  Part<HrefText> Text{this, "ChunkText"};

 private:
  void OnCreate() override {
    Listen(Text->OnHrefClick, [](const QString& address) { OutsidePage::OpenOrHandOver(address); });
  }
};

REGISTER_COMPONENT(LegalTextChunk);
REGISTER_COMPONENT(PrivacyPolicyWnd);
REGISTER_COMPONENT(TermsOfUseWnd);

void LobbyScene::OpenPrivacyPolicyWnd(Action closeAction) {
  ShowWnd<PrivacyPolicyWnd>(LobbyWindows::PrivacyPolicyWndAssets, std::move(closeAction));
}

void LobbyScene::OpenTermsOfUseWnd(Action closeAction) {
  ShowWnd<TermsOfUseWnd>(LobbyWindows::TermsOfUseWndAssets, std::move(closeAction));
}

void DialogManager::ShowPrivacyPolicy(Action closeAction) {
  Show<PrivacyPolicyWnd>(PrivacyPolicyAssetsName, std::move(closeAction));
}

void DialogManager::ShowTermsOfUse(Action closeAction) {
  Show<TermsOfUseWnd>(TermsOfUseAssetsName, std::move(closeAction));
}

void LegalTextWnd::OnCreate() {
  OnTap(MaskBtn, &LegalTextWnd::ClickCloseBtn);
  OnTap(CloseBtn, &LegalTextWnd::ClickCloseBtn);
}

void LegalTextWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  const QString name = LobbyGameListData::Instance().GameName;
  TitleText->SetText(TextOf(titleKey_, {{"name", name}}));
  // The terms may hold markup, the site's name doesn't.
  const QString plainName = QString(name).replace('<', "&lt;");
  ShowRichText(HtmlToRichText::WithLinks(TextOf(contentKey_, {{"name", plainName}})));
}

void LegalTextWnd::ShowRichText(const QString& input) {
  static const QRegularExpression kBreakAtStart("^(<[^>]*>)*\\K\n");
  static const QRegularExpression kBreakAtEnd("\n(?=(<[^>]*>)*\\z)");
  contentTexts_.Clear();
  QString lines;
  const auto showLines = [&] {
    // Each text begins on a new line anyway, so the line breaks at its ends go.
    if (!lines.isEmpty()) contentTexts_.Add().Text->SetText(lines.remove(kBreakAtStart).remove(kBreakAtEnd));
    lines.clear();
  };
  // The text is cut behind a tag, so that each line needs one at its end.
  const QString cuttable = QString(input).replace('\n', "</a>\n");
  for (const QString& chunk : RichTextChunks::SmartSplitRichText(cuttable, MaxCharsPerText)) {
    // Chunks join in one text until a cut falls between two lines: a new text within a line would tear it.
    if (lines.contains(kBreakAtEnd) || chunk.contains(kBreakAtStart)) showLines();
    lines += chunk;
  }
  showLines();
}
