#include "messages/legal/LegalTextWnd.h"

#include <QRegularExpression>

#include "data/LobbyGameListData.h"
#include "localization/RichText.h"
#include "messages/legal/RichTextChunks.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"

class LegalTextChunk : public SceneComponent {
 public:
  Part<TextItem> Text{this, "ChunkText"};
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
  const TextData site = {{"name", LobbyGameListData::Instance().GameName}};
  TitleText->SetText(TextOf(titleKey_, site));
  ShowRichText(TextOf(contentKey_, site));
}

void LegalTextWnd::ShowRichText(const QString& input) {
  // A cut breaks the line already, so it takes the place of a break beside it.
  static const QRegularExpression kBreakAtCut(QStringLiteral(R"(^(?:<[^>]*>)*\K\n|\n(?=(?:<[^>]*>)*\z))"));
  contentTexts_.Clear();
  for (QString chunk : RichTextChunks::SmartSplitRichText(input, MaxCharsPerText))
    RichText::Show(*contentTexts_.Add().Text, chunk.remove(kBreakAtCut));
}
