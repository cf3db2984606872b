#pragma once

// The carousel above the games, which fetches its own banners: Carousel { component: "AdCarouselBanner" }

#include "ui/carousel/CarouselController.h"

class AdCarouselBanner : public CarouselController {
 public:
  // A failure leaves the carousel as it is.
  void RefreshData() override;

 private:
  Task<> GetGameTopCarouselList();
};
