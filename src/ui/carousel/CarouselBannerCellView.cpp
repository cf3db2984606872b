/*
 * Finds a banner's cover for the current language and loads it into the page's picture slot. The
 * loading goes on by itself after DynamicLoading has returned.
 */
#include "ui/carousel/CarouselBannerCellView.h"

#include "core/common/EnumExtensions.h"
#include "core/common/VersionInfo.h"
#include "services/site/AdvertisementModels.h"

namespace {

// Pages further along the strip start a little later.
constexpr int kDelayPerPageMilliseconds = 50;

}  // namespace

QString CarouselBannerCellView::CoverOf(const CarouselBannerUnitData& banner) {
  const I18NUnitData* const texts = banner.I18NData.GetDataByLang(
      EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage), {});
  return texts ? texts->Cover : QString();
}

Task<> CarouselBannerCellView::DynamicLoading(CellRow row, LatestCall::Ticket) {
  const QString url = CoverOf(dynamic_cast<RecordRow<CarouselBannerUnitData>&>(*row).Record);
  // Takes the address by copy, since it may be called after this coroutine has ended. An empty
  // address gives no warning.
  const auto warn = [url](bool isShown) {
    if (!isShown && !url.isEmpty())
      Console::Warning("[Warn] " + url + " Api IsSuccess. but texutre data is null");
  };
  // Index 0 waits 50 milliseconds, index 3 waits 200.
  BannerImage->Load(url, {.DelayMilliseconds = (DataIndex + 1) * kDelayPerPageMilliseconds, .Done = warn});
  co_return;
}

REGISTER_COMPONENT(CarouselBannerCellView);
