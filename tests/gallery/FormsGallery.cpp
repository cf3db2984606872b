// Fills the gallery's pages of inputs, languages and the calendar.

#include "core/common/LocalTime.h"
#include "data/LobbyGameListData.h"
#include "ui/calendar/Calendar.h"
#include "ui/inputs/InputFieldRuleBubble.h"
#include "ui/inputs/LanguageSelector.h"
#include "ui/inputs/SmsCaptcha.h"

namespace {

// Brings inputs into states that otherwise need a user: being edited, marked as wrong, and with a
// rule that is met.
class InputsGallery : public SceneComponent {
  Part<InputFieldButton> Editing{this, "Editing"};
  Part<InputFieldButton> Wrong{this, "Wrong"};
  Part<InputFieldRuleBubble> Met{this, "Met"};

  void OnCreate() override {
    Editing->ClickButton();
    Wrong->SetFirstFrameImageColor("danger");
    Met->SetState(true);
  }
};
REGISTER_COMPONENT(InputsGallery);

// Shows a phone number, two inputs for SMS codes and two selectors of languages, with the shared
// data that these read prepared beforehand.
class AccountInputsGallery : public SceneComponent {
  Part<InputFieldButton> Phone{this, "Phone"};
  Part<SmsCaptcha> Ready{this, "Ready"};
  Part<SmsCaptcha> Counting{this, "Counting"};
  Part<LanguageSelector> Two{this, "Two"};
  Part<LanguageSelector> Many{this, "Many"};

  void OnCreate() override {
    using enum SmsCaptchaType;
    Phone->SetInputText("9000000001");
    // The use of a code is noted for this number and the register type, with an end 287 seconds
    // ahead. Counting is set up below with the same pair, Ready with another type, so the note
    // must come first.
    SmsCaptchaManager::UseSmsCaptcha("9000000001", Register_SmsVerifyCode,
                                     LocalTime::ToTicks(LocalTime::Now() + std::chrono::seconds(287)));
    Ready->SetData("+91", Phone->InputField.Get(), Generally_SmsVerifyCode, 300);
    Counting->SetData("+91", Phone->InputField.Get(), Register_SmsVerifyCode, 300);
    Counting->SetInputText("204816");

    auto& site = LobbyGameListData::Instance().SiteData;
    // The site's data is shared by the whole program. An empty configuration stands in for it
    // while the selectors are filled, and the real one is put back at the end.
    const auto before = std::exchange(site, PublicConfig());
    site->SupportLanguagesRaw = JsonValue::Object({{"en_US", "English"}, {"pt_BR", "Português"}});
    Two->SetData(RectAlignment::TopRight, {});
    // The order counts: Two has been filled while the site had two languages, and Many follows
    // once it has three.
    site->SupportLanguagesRaw.Set("th_TH", "ไทย");
    Many->SetData(RectAlignment::TopRight, {});
    site = before;
  }
};
REGISTER_COMPONENT(AccountInputsGallery);

class CalendarGallery : public SceneComponent {
  Part<Calendar> Picker{this, "Picker"};

  void OnCreate() override {
    const SiteTime now = LocalTime::Face(LocalTime::Now());
    const std::chrono::days year(365);
    // Days from a year back to a year ahead can be chosen, which takes in the selection from
    // twelve to two days ago.
    Picker->SetData(Calendar::SelectCountMode::Multiple, 0, 0, now - year, now + year, {}, {}, {}, {});
    Picker->SetSelection(now - std::chrono::days(12), now - std::chrono::days(2));
  }
};
REGISTER_COMPONENT(CalendarGallery);

}  // namespace
