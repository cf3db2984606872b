/*
 * Fills notices, count-downs and two texts with links or converted HTML, using the program's own
 * translations so that each language shows its real lengths.
 */
#include "localization/MessageLibrary.h"
#include "ui/text/CountdownText.h"
#include "ui/text/HrefText.h"
#include "ui/text/HtmlToRichText.h"
#include "ui/widgets/NoticeController.h"

using namespace std::chrono_literals;

namespace {

// Gives the page's notices, count-downs and links something to show.
class TextsPage : public SceneComponent {
  Part<NoticeController> Notices{this, "Notices"};
  PartList<CountdownText> Countdowns{this, "Countdown"};
  Part<HrefText> Links{this, "Links"};
  Part<HrefText> Html{this, "Html"};

  void OnCreate() override {
    const auto text = [](const char* key) { return MessageLibrary::GetTextString(key); };
    Notices->SetData({text("ResetPasswordPopContent"), text("GameRecentPlay")});
    // Each count-down carries its length in the page as "seconds"; 90 would end a minute and a
    // half from now.
    for (CountdownText* countdown : Countdowns.All())
      countdown->Start(Clock::Instance().Now() + countdown->property("seconds").toInt() * 1s);
    // The part after href is a plain name, not an address.
    Links->SetText(QStringLiteral("%1 <a href=Service>%2</a> · <a href=Password>%3</a>")
                       .arg(text("ResetPasswordPopContent"), text("ContactUsBtnText"),
                            text("SecurityCenterPasswordBtn")));
    // The sample mixes inline styles, nested tags, an escaped < and list items without closing
    // tags, so the converter has to cope with all of these.
    Html->SetText(HtmlToRichText::ConvertHtmlToRichText(
        QStringLiteral("<span style='font-size:20px;color:rgb(90,200,250)'><b>%1</b></span>"
                       "<ul><li>%2 &lt; 100<li><i>%3</i></ul>")
            .arg(text("Notice"), text("DepositPageTitle"), text("DoNotShowAgainToday")),
        13));
  }
};

}  // namespace

REGISTER_COMPONENT(TextsPage);
