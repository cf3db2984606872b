/*
 * Shows carousels with many banners, with one, with pictures that are still loading and with a
 * picture that does not exist. The sandbox supplies the real banners, and its address must be set
 * before they are requested. The other banners are made here with a cover of their own. Filling
 * ends once the pictures have left the loading state, apart from the slow one.
 */
#include "core/api/ApiSettings.h"
#include "core/common/VersionInfo.h"
#include "services/site/AdvertisementService.h"
#include "support/Wait.h"
#include "support/servers/SandboxProcess.h"
#include "ui/carousel/CarouselController.h"
#include "ui/pictures/PictureSlot.h"

namespace {

// Fills the page's carousels with the sandbox's banners.
class CarouselsPage : public SceneComponent {
  Part<CarouselController> Several{this, "Several"};
  Part<CarouselController> Single{this, "Single"};
  Part<CarouselController> Loading{this, "Loading"};
  Part<CarouselController> Missing{this, "Missing"};

  void OnCreate() override {
    Globals::ApiSettings().SetBaseURL(sandbox_.Url());
    sandbox_.AddFault(JsonValue::Object({{"path", "/resources/common/slow.png"}, {"delay", 60'000}}));
    const CarouselBannerData page = *Await(AdvertisementService::GetBannerListAsync())->Data;
    Several->SetData(page);
    // The sandbox must have at least three banners, or at() throws.
    Single->SetData({.List = {page.List.at(2)}});
    Loading->SetData({.List = {WithCover("/slow.png"), WithCover("/slow.png")}});
    Missing->SetData({.List = {WithCover("/none.png")}});
    const auto pictures = Object()->findChildren<PictureSlot*>();
    WaitUntil([&] {
      return std::ranges::none_of(pictures, [](const PictureSlot* slot) {
        return slot->GetStatus() == PictureSlot::Loading && slot->Url() != "/slow.png";
      });
    });
  }
  // The settings are global, so they must not keep the address of a sandbox that ends with this
  // page.
  void OnDestroy() override { Globals::ApiSettings() = ApiSettings(); }

  static CarouselBannerUnitData WithCover(const QString& cover) {
    const QString language = EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage);
    CarouselBannerUnitData banner{.UseStatus = "using"};
    // The cover is filed under the language in use, since banners carry their pictures per
    // language.
    banner.I18NData.ImportDataByJson(QString(R"([{"language":"%1","cover":"%2"}])").arg(language, cover));
    return banner;
  }

  SandboxProcess sandbox_;
};

}  // namespace

REGISTER_COMPONENT(CarouselsPage);
