#pragma once

// A page of a carousel. It shows the banner's picture in the player's language.

#include "ui/lists/ScrollerCellViewEX.h"
#include "ui/pictures/PictureSlot.h"

struct CarouselBannerUnitData;

class CarouselBannerCellView : public ScrollerCellViewEX {
 public:
  Part<PictureSlot> BannerImage{this, "BannerImage"};

  // The picture's address. Empty where the site has none in the player's language.
  static QString CoverOf(const CarouselBannerUnitData& banner);

 protected:
  Task<> DynamicLoading(CellRow row, LatestCall::Ticket load) override;
  void DynamicRelease() override { BannerImage->Clear(); }
};
