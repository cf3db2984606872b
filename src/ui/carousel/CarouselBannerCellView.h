#pragma once

// One page of a carousel: the banner's picture in the player's language.

#include "ui/lists/ScrollerCellViewEX.h"
#include "ui/pictures/PictureSlot.h"

class CarouselBannerCellView : public ScrollerCellViewEX {
 public:
  Part<PictureSlot> BannerImage{this, "BannerImage"};

 protected:
  Task<> DynamicLoading(CellRow row, LatestCall::Ticket load) override;
  void DynamicRelease() override { BannerImage->Clear(); }
};
