// Gives each captcha popup of a gallery page a captcha from the sandbox, of the kind that its "type" names. A
// popup without a type goes on loading.

#include "core/api/ApiSettings.h"
#include "support/Wait.h"
#include "support/servers/SandboxProcess.h"
#include "ui/captcha/VerificationUnit.h"

namespace {

class CaptchaGallery : public SceneComponent {
  PartList<VerificationUnit> Popups{this, "Popup"};

  void OnCreate() override {
    const SandboxProcess sandbox;
    Globals::ApiSettings().SetBaseURL(sandbox.Url());
    for (VerificationUnit* popup : Popups.All()) {
      const QString type = popup->Object()->property("type").toString();
      if (type.isEmpty()) continue;
      sandbox.Control("PUT", "captcha", JsonValue::Object({{"type", type}}));
      popup->SetData({}, {}, {});
      if (!WaitUntil([popup] { return !popup->Loading->isVisible(); }))
        throw std::runtime_error("the sandbox gave no captcha");
    }
  }
  void OnDestroy() override { Globals::ApiSettings() = ApiSettings(); }
};
REGISTER_COMPONENT(CaptchaGallery);

}  // namespace
