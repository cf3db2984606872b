#pragma once

// The page that replaces the application while the platform is down or under maintenance. It works before
// anything else is ready: its texts are built in, and it asks the site's information page for the rest.

#include "core/json/OrderedMap.h"
#include "engine/scene/PictureItem.h"
#include "engine/scene/Property.h"
#include "engine/scene/Scene.h"
#include "services/site/CommonService.h"
#include "shell/errors/LanguageUnit.h"

class HttpErrorStatusWnd : public SceneComponent {
 public:
  Part<TemplateItem> LanguageUnitTemplates{this, "LanguageUnitTemplates"};
  Part<PictureItem> StatusIcon{this, "StatusIcon"};
  Part<TextItem> ErrorStatusTitle{this, "ErrorStatusTitle"};
  Part<TextItem> ErrorStatusText{this, "ErrorStatusText"};
  Part<TextItem> MaintenanceEndTimeText{this, "MaintenanceEndTimeText"};
  Part<ButtonItem> TryAgainBtn{this, "TryAgainBtn"};
  Part<ButtonItem> ContactUsBtn{this, "ContactUsBtn"};
  Part<TextItem> LanguageText{this, "LanguageText"};
  Part<ButtonItem> LanguageBtn{this, "LanguageBtn"};
  Part<ButtonItem> LanguageMenuMaskBtn{this, "LanguageMenuMaskBtn"};
  Part<QQuickItem> ContentRect{this, "ContentRect"};
  Part<QQuickItem> PromptRect{this, "PromptRect"};  // the page makes room for a prompt that stands here

  int ErrorStatus = 0;
  QString SelectLanguage;
  bool HasNewLanguage = false;  // the application takes the new language on with its next start

  // Shows the page's texts at once, and anew when the site's information has arrived.
  void SetData(int errorStatus, std::function<void()> tryAgain);
  void SetText(QString language);

 protected:
  void OnCreate() override;

 private:
  Task<> LoadSiteInfo();
  Task<> LoadStatusPicture();
  // Adds the language's font behind that of the template, because the page's language needn't be the
  // application's.
  void LoadFont(const QString& language);
  // The languages of the menu, as code and display name: those of the information page, else those of the
  // site data.
  OrderedMap<QString> MenuLanguages() const;
  QString DisplayName(const QString& language) const;
  QString EndTime() const;

  void ClickLanguageBtn();
  void ClickSelectLanguageUnit(LanguageUnit& unit);
  void ClickLanguageMenuMaskBtn() { LanguageMenuMaskBtn->setVisible(false); }
  void ClickContactUsBtn();

  Ref<HTTPErrorSiteInfoData> SiteInfoData;
  OrderedMap<QString> SupportLanguages;
  std::vector<std::shared_ptr<LanguageUnit>> Units;
  std::vector<Subscription> taps_;
  Property<int> statusProperty_{this, "status"};
};
