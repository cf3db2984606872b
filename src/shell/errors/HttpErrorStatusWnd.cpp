/*
 * Opens, fills and closes the page that stands in for the application after a failed request.
 * DialogManager holds it in errorPage_, and what its retry button does is decided there. The page
 * first writes its texts in the language in use, then loads the site's information and a picture
 * independently of each other. Whatever changes the language ends in SetText, which redraws the
 * texts from ErrorStatus and SiteInfoData. A language chosen here is stored at once and makes the
 * next retry reload the application.
 */
#include "shell/errors/HttpErrorStatusWnd.h"

#include "core/api/CDownloadFileManager.h"
#include "core/assets/FilePathMgr.h"
#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "engine/Guard.h"
#include "engine/assets/InstalledFonts.h"
#include "localization/MessageLibrary.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"
#include "shell/prompts/LocalPromptQueue.h"
#include "shell/prompts/PopPrompt.h"
#include "shell/toasts/ToastWnd.h"
#include "ui/text/Moment.h"

REGISTER_COMPONENT(HttpErrorStatusWnd);

namespace {

using Languages = VersionInfo::Languages;

// A code that the enum doesn't know gives None, which callers treat as no usable language.
Languages LanguageOf(const QString& code) {
  return EnumExtensions::GetValueByDescription<Languages>(code, Languages::None);
}

QString CurrentLanguage() {
  const Languages language = VersionSetup::Version.UseLanguage;
  return EnumExtensions::GetEnumDescription(language == Languages::None ? Languages::Lang_en_US : language);
}

// Empty until the site data has been loaded, which may not have happened when this page comes up.
OrderedMap<QString> LanguagesOfSiteData() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  return site ? site->SupportLanguages() : OrderedMap<QString>();
}

}  // namespace

// A further error while the page stands is ignored, so the first status stays on it.
void DialogManager::ShowHttpErrorStatusWnd(int errorStatus) {
  if (HttpErrorStatusWndInstance()) return;
  errorPage_ = Scene::Make<HttpErrorStatusWnd>(QUrl("qrc:/BuiltIn/HttpErrorStatusWnd.qml"), Canvas.Get());
  errorPage_->SetData(errorStatus, [this] { TryAgainAfterError(); });
  if (ToastWnd* const toasts = ToastWndInstance()) toasts->MoveToHead();
}

// Reloads without a lobby or after a change of language. At home with no dialog open, the flag
// flips with each retry: the first reloads, the second only closes the page, the third reloads
// again. In all other cases the page just closes, and the flag stays as it is.
void DialogManager::TryAgainAfterError() {
  static bool hasBegunAnew = false;
  const LobbyScene* const lobby = LobbyScene::Instance();
  const bool isAtHome =
      lobby && lobby->IsCurrentWnd(LobbyWindows::LobbyHomeWndAssets.AssetsName) && DialogBoxCount() == 0;
  // A game in play or a form that is being filled in stays: the player repeats his last step himself. On the
  // home page a new start loses nothing, but one that led here again would lead here for ever.
  const bool hasNewLanguage = errorPage_ && errorPage_->HasNewLanguage;
  if (!lobby || hasNewLanguage || (isAtHome && !std::exchange(hasBegunAnew, !hasBegunAnew)))
    return UIGlobal::ReloadApp();
  CloseHttpErrorStatusWnd();
}

// The open prompts are taken before the page goes and shown again after it. By then errorPage_ is
// empty, so ErrorPagePromptRect() no longer offers them a place on the page.
void DialogManager::CloseHttpErrorStatusWnd() {
  const std::vector<PromptRequest> unanswered = errorPagePrompts_->TakeUnanswered();
  if (const auto page = std::exchange(errorPage_, {})) page->Destroy();
  for (const PromptRequest& request : unanswered) ShowLocalPopPrompt(request);
}

// Closes the page without a tap on retry, unless the player is using it. After a change of
// language it has to stay, because only the reload in TryAgainAfterError() takes that language on.
void DialogManager::LeaveHttpErrorStatusWnd() {
  const HttpErrorStatusWnd* const page = HttpErrorStatusWndInstance();
  const bool isInUse = page && (page->HasNewLanguage || page->LanguageMenuMaskBtn->isVisible());
  if (page && !isInUse && !errorPagePrompts_->Current() && LobbyScene::Instance()) CloseHttpErrorStatusWnd();
}

// The scene object can be gone while errorPage_ still holds the component, hence the second test.
HttpErrorStatusWnd* DialogManager::HttpErrorStatusWndInstance() const {
  return errorPage_ && errorPage_->IsAlive() ? errorPage_.get() : nullptr;
}

QQuickItem* DialogManager::ErrorPagePromptRect() const {
  const HttpErrorStatusWnd* const page = HttpErrorStatusWndInstance();
  return page ? page->PromptRect.Get() : nullptr;
}

void HttpErrorStatusWnd::OnCreate() {
  taps_.push_back(LanguageBtn->Clicked.Subscribe([this] { ClickLanguageBtn(); }));
  taps_.push_back(LanguageMenuMaskBtn->Clicked.Subscribe([this] { ClickLanguageMenuMaskBtn(); }));
  taps_.push_back(ContactUsBtn->Clicked.Subscribe([this] { ClickContactUsBtn(); }));
  CustomerServiceController::HideWithoutPage(*ContactUsBtn);
}

// The retry action is connected here and not in OnCreate(), as it comes with the call. ErrorStatus
// must be set before SetText(), which builds its text keys from it.
void HttpErrorStatusWnd::SetData(int errorStatus, std::function<void()> tryAgain) {
  taps_.push_back(TryAgainBtn->Clicked.Subscribe(std::move(tryAgain)));
  ErrorStatus = errorStatus;
  statusProperty_.Set(errorStatus);
  SetText({});
  Forget("the error page's site information", LoadSiteInfo());
  Forget("the error page's picture", LoadStatusPicture());
}

Task<> HttpErrorStatusWnd::LoadSiteInfo() {
  try {
    SiteInfoData = co_await CommonService::GetHTTPErrorSiteInfoAsync();
  } catch (const std::exception&) {
    // A site that is down may well fail here too.
    co_return LogError("the error page's site information", std::current_exception());
  }
  // The page may have been closed during the wait.
  if (!SiteInfoData || !IsAlive()) co_return;
  SupportLanguages = SiteInfoData->SupportLanguages();
  // A language chosen during the request is already the current one, so it survives if the site
  // supports it. An empty main language makes SetText() fall back to the current one.
  SetText(SupportLanguages.Contains(CurrentLanguage()) ? CurrentLanguage() : SiteInfoData->MainLanguage);
}

Task<> HttpErrorStatusWnd::LoadStatusPicture() {
  const QString status = QString::number(ErrorStatus);
  const QStringList sources = {FilePathMgr::GetHttpErrorImagePath(status),
                               FilePathMgr::GetTemplatesImagePath(status)};
  // The first source that yields a picture wins. A failed load leaves the picture null and leads
  // on to the next source; if both fail, the icon stays as it was.
  for (const QString& source : sources) {
    QImage picture;
    try {
      picture = co_await CDownloadFileManager::LoadTextureAsync(source);
    } catch (const std::exception& error) {
      Console::Debug(QString::fromUtf8(error.what()));
    }
    if (!IsAlive()) co_return;
    if (!picture.isNull()) co_return StatusIcon->SetImage(picture);
  }
}

void HttpErrorStatusWnd::LoadFont(const QString& language) {
  // A local copy works out the font, so that the application's own version settings stay
  // untouched.
  VersionInfo version;
  version.UseLanguage = LanguageOf(language);
  version.SetUseFont();
  const QString family = InstalledFonts::Family(EnumExtensions::GetEnumDescription(version.UseFont));
  if (family.isEmpty()) return;
  for (const auto* text : {&ErrorStatusTitle, &ErrorStatusText, &LanguageText}) {
    QFont font = (*text)->font();
    // family() gives the first family only, so a second change of language replaces the font added
    // before instead of piling up another.
    font.setFamilies({font.family(), family});
    (*text)->setFont(font);
  }
}

void HttpErrorStatusWnd::SetText(QString language) {
  if (language.isEmpty()) language = CurrentLanguage();
  SelectLanguage = language;
  const auto text = [&](const QString& key) {
    return MessageLibrary::Instance().GetDefaultLibraryString(key, language);
  };
  const QString status = QString::number(ErrorStatus);
  // Status 503 looks up "503_Title" for the title and "503" for the text. If the title is empty,
  // the bare number stands in for it.
  const QString title = text(status + QStringLiteral("_Title"));
  ErrorStatusTitle->SetText(title.isEmpty() ? status : title);
  ErrorStatusText->SetText(text(status));
  TryAgainBtn->SetCaption(text("TryAgainBtnText"));
  ContactUsBtn->SetCaption(text("ContactUsBtnText"));
  const QString endTime = EndTime();
  MaintenanceEndTimeText->SetText(endTime.isEmpty() ? QString() : text("MaintenanceEndTime") + endTime);
  // Without a known display name the label keeps its former text.
  if (const QString name = DisplayName(language); !name.isEmpty()) LanguageText->SetText(name);
  LanguageBtn->setVisible(!MenuLanguages().empty());
  LoadFont(language);
  // A prompt that is already open follows the page's language.
  if (PopPrompt* const prompt = UIGlobal::DialogManager().LocalPopPromptInstance())
    prompt->SetLanguage(LanguageOf(language));
}

QString HttpErrorStatusWnd::EndTime() const {
  constexpr int64_t kEndOfYear9999 = 253'402'300'799;
  const int64_t seconds = SiteInfoData ? SiteInfoData->EndTimeTimestamp : 0;
  // Missing site information counts as 0 and ends here too, which is why SiteInfoData can be used
  // below without another test.
  if (seconds <= 0 || seconds > kEndOfYear9999) return {};
  const UtcTime end{std::chrono::seconds(seconds)};
  return Moment::Text(LobbyGameListData::ToZone(end, SiteInfoData->TimeZone));
}

OrderedMap<QString> HttpErrorStatusWnd::MenuLanguages() const {
  return SupportLanguages.empty() ? LanguagesOfSiteData() : SupportLanguages;
}

// Searches both lists, although the menu shows just one, so a language missing from the
// information page can still get its name from the site data.
QString HttpErrorStatusWnd::DisplayName(const QString& language) const {
  for (const auto& names : {SupportLanguages, LanguagesOfSiteData()}) {
    if (const QString* const name = names.Find(language)) return *name;
  }
  return {};
}

// Builds the menu anew at each opening, since the list may have changed when the site's
// information arrived.
void HttpErrorStatusWnd::ClickLanguageBtn() {
  for (const auto& unit : std::exchange(Units, {})) unit->Destroy();
  LanguageMenuMaskBtn->setVisible(true);
  for (const auto& [code, name] : MenuLanguages()) {
    // Choosing such an entry would store None as the player's language.
    if (LanguageOf(code) == Languages::None) continue;
    const auto unit = Scene::Make<LanguageUnit>(*LanguageUnitTemplates, ContentRect.Get());
    unit->SetData(name, code, code == SelectLanguage,
                  [this](LanguageUnit& tapped) { ClickSelectLanguageUnit(tapped); });
    // A unit without a name or code destroys itself in SetData() and isn't kept.
    if (unit->IsAlive()) Units.push_back(unit);
  }
}

// Changes the language of this page. The rest of the application follows with the next start.
void HttpErrorStatusWnd::ClickSelectLanguageUnit(LanguageUnit& unit) {
  // A tap on the language already selected only closes the menu. HasNewLanguage, once set, remains
  // so even if the player goes back to the first language.
  LanguageMenuMaskBtn->setVisible(false);
  if (unit.IsSelect) return;
  for (const auto& each : Units) each->SelectLanguage(each.get() == &unit);
  HasNewLanguage = true;
  VersionSetup::Version.UseLanguage = LanguageOf(unit.Language);
  PreferenceData::SetUseLanguage(VersionSetup::Version.UseLanguage);
  PreferenceData::SetPlayerSelectsLanguage(unit.Language);
  SetText(unit.Language);
}

void HttpErrorStatusWnd::ClickContactUsBtn() {
  CustomerServiceController::OpenPopup(LanguageOf(SelectLanguage), Object());
}
