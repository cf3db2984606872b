/*
 * Fetches the banners and their interval for the carousel and hands them to the base class, which
 * shows and turns them. Only the latest request may change the carousel.
 */
#include "ui/carousel/AdCarouselBanner.h"

#include "engine/Attempt.h"
#include "services/site/AdvertisementService.h"

namespace {

constexpr int kIntervalOfUnreadableText = 5;

int ReadInterval(const QString& text) {
  bool isNumber = false;
  const int seconds = text.toInt(&isNumber);
  // "8" gives 8. A null text gives 0 without an error, which makes the carousel use its default
  // interval; "abc" and an empty but non-null text are reported and give 5.
  if (isNumber || text.isNull()) return seconds;
  Console::Error("[Exception] GetGameTopCarouselList - Msg: the interval is no number: " + text);
  return kIntervalOfUnreadableText;
}

}  // namespace

void AdCarouselBanner::RefreshData() {
  Forget("fetching banners", GetGameTopCarouselList());
}

Task<> AdCarouselBanner::GetGameTopCarouselList() {
  const auto ticket = requests_.Begin();
  try {
    const auto reply = co_await Quietly(AdvertisementService::GetGameTopCarouselList);
    if (!ticket.IsLatest() || !reply || !reply->IsSuccess()) co_return;
    if (!reply->Data) co_return Console::Error("[Fail] GetGameTopCarouselList Data is null.");
    // Set before SetData, which starts the timer with it.
    IntervalTime = ReadInterval(reply->Data->IntervalTime);
    const Ref<CarouselBannerData> page = reply->Data->CarouselBannerData;
    // A reply without a page counts as an empty list and hides the carousel.
    SetData(page ? *page : CarouselBannerData());
  } catch (const std::exception& error) {
    Console::Error("[Exception] Msg : " + QString::fromUtf8(error.what()));
  }
}

REGISTER_COMPONENT(AdCarouselBanner);
