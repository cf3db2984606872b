/*
 * Wires what the login popup's pages share: typed text goes from the fields into the page's
 * values, and after each change the page is asked whether it can be submitted. The submit button
 * and Enter lead to the same Submit, with errors caught around it. A page must be joined to its
 * popup before it submits or closes, since both go through a weak pointer to it.
 */
#include "account/login/LoginPage.h"

#include "account/login/LoginRules.h"
#include "data/DataOrLog.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "engine/scene/ContentBox.h"
#include "services/account/SiteHelp.h"
#include "services/site/AdvertisementModels.h"
#include "shell/routing/JumpSpecifiedPage.h"

namespace {

constexpr int kBannerPatienceMilliseconds = 2000;

Task<Ref<CarouselBannerData>> FetchBanners() {
  return DataOrLog("the banners of the login popup", AccountService::GetLoginPopUpCttCarouselAsync());
}

}  // namespace

void LoginPage::OnCreate() {
  KeyboardUIAdjuster::OnCreate();
  OnTap(CloseButton, [this] { Close(); });
  OnTap(SubmitButton, [this] {
    Hub()->NoteSending();
    return LogFailure(Submit());
  });
  SubmitButton->SetInteractable(false);
  if (!Carousel) return;
  // Closes the popup, or the page that the banner opens would lie behind it.
  Listen(Carousel->BannerTapped, [this](const CarouselBannerUnitData& banner) {
    if (JumpSpecifiedPage::LeadsSomewhere(JumpSpecifiedPage::JumpPageData::Of(banner))) LeaveForBanner();
  });
}

void LoginPage::Join(const std::shared_ptr<PopLoginAndRegister>& hub) {
  hub_ = hub;
  CloseAction = [this] { Hub()->Close(); };
}

std::shared_ptr<PopLoginAndRegister> LoginPage::Hub() const {
  if (auto hub = hub_.lock()) return hub;
  throw ObjectGone("the login popup is gone");
}

void LoginPage::BindField(InputFieldButton& field, QString& value, Action changed) {
  TextFieldItem* const input = field.InputField.Get();
  Listen(input->ValueChanged, [this, input, &value, changed](const QString&) {
    // Reads the field and not the signal's text, which BindPassword may have taken back by now.
    value = input->Text();
    if (changed) changed();
    SetSubmitButtonEnable();
  });
  SubmitByEnter(field);
}

void LoginPage::SubmitByEnter(const InputFieldButton& field) {
  Listen(field.InputField->Submitted, [this](const QString&) {
    if (!CanSubmit()) return TellWhatIsMissing();
    SubmitButton->Click();
  });
}

void LoginPage::BindPassword(InputFieldButton& field, QString& password, Action changed) {
  TextFieldItem* const input = field.InputField.Get();
  // Registered ahead of BindField, so a refused text is replaced by the last accepted one: abc!
  // goes back to abc. Empty text fails CheckPassword too, but has to pass or the field couldn't be
  // cleared.
  Listen(input->ValueChanged, [input, &password](const QString& text) {
    if (!text.isEmpty() && !LoginRules::CheckPassword(text)) input->SetText(password);
  });
  BindField(field, password, std::move(changed));
}

// Needs a page with a carousel, which is an optional part.
Task<> LoginPage::GetLoginPopUpCttCarouselAsync(QString placement) {
  // Missing banners must not keep the player from logging in, so a failure isn't told.
  const auto fetched = co_await ResultWithin(kBannerPatienceMilliseconds, Quietly(FetchBanners));
  CarouselBannerData banners = fetched ? *fetched : CarouselBannerData();
  std::erase_if(banners.List,
                [&](const auto& banner) { return banner.Placement != placement || !banner.Status; });
  Carousel->SetData(banners);
}

void LoginPage::PlaceLanguageMenu() const {
  const QQuickItem* const selector = LanguageSelector->Object();
  // Laid out first, because the menu's place is computed from the selector's lower left corner.
  LayOutNow(Object());
  LanguageSelector->SetData(RectAlignment::TopLeft, selector->mapToItem(Object(), {0, selector->height()}));
}

Task<> LoginPage::LogFailure(Task<> routine) {
  try {
    co_await routine;
  } catch (const ObjectGone&) {
    // A popup that has gone is no failure to report, so this passes on to the caller.
    throw;
  } catch (...) {
    LogError("the login popup", std::current_exception());
    UserNotices::ToastRefusal({});
  }
}
