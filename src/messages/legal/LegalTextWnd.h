#pragma once

// The base of the privacy policy and of the terms of use. Each shows as a window of the lobby, and as a popup
// above the registration.

#include "ui/BaseCanvasWnd.h"
#include "ui/lists/UnitGroup.h"

class LegalTextChunk;

class LegalTextWnd : public BaseCanvasWnd {
 public:
  static constexpr int MaxCharsPerText = 500;

  Part<TextItem> TitleText{this, "TitleText"};
  Part<ButtonItem> MaskBtn{this, "BackgroundButton", Optional};
  Part<ButtonItem> CloseBtn{this, "CloseButton", Optional};

  void SetData(Action backAction);

 protected:
  LegalTextWnd(QString titleKey, QString contentKey)
      : titleKey_(std::move(titleKey)), contentKey_(std::move(contentKey)) {}

  void OnCreate() override;

 private:
  void ShowRichText(const QString& input);

  QString titleKey_;
  QString contentKey_;
  UnitGroup<LegalTextChunk> contentTexts_{this, "ChunkTemplate"};
};

struct PrivacyPolicyWnd : LegalTextWnd {
  PrivacyPolicyWnd() : LegalTextWnd("PrivacyPolicyTitle", "PrivacyPolicyContent") {}
};

struct TermsOfUseWnd : LegalTextWnd {
  TermsOfUseWnd() : LegalTextWnd("TermsOfUseTermsTitle", "TermsOfUseTermsContent") {}
};
