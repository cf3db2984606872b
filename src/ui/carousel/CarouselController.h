#pragma once

// A strip of banners, one a page, with a row of points below it; in a template it is a Carousel. It pages on
// by itself while it can be seen and nobody touches it. It can be the row of a list.

#include "engine/Clock.h"
#include "engine/scene/Property.h"
#include "ui/carousel/CarouselPointCellView.h"
#include "ui/lists/ScrollerEX.h"

class CarouseBannerSnap;
struct CarouselBannerData;
struct CarouselBannerUnitData;

class CarouselController : public ScrollerCellViewEX {
 public:
  static constexpr double kDefaultIntervalTime = 3.2;

  Part<ScrollerEX> BannerScroller{this, "BannerScroller"};
  Part<QQuickItem> CarouselPointToggleGroup{this, "CarouselPointToggleGroup"};
  Part<TemplateItem> PointTemplate{this, "PointTemplate"};

  // The pause between two pages in seconds. At 0 or less the default applies.
  double IntervalTime = kDefaultIntervalTime;
  // A finger that goes no further along the strip still taps.
  double MoveShift = 30;
  // The template sets the first values of the next two.
  bool IsAutoPlay = true;
  bool IsAutoShowCarouselPointToggleGroup = true;

  Event<const CarouselBannerUnitData&> BannerTapped;
  // Raised by every carousel. The link router listens to it.
  static Event<const CarouselBannerUnitData&>& AnyBannerTapped();

  // Shows the banners that are in use and have a picture for the player, from the first. Without any the
  // carousel hides itself.
  void SetData(const CarouselBannerData& page);
  using ScrollerCellViewEX::SetData;
  // Fetches the lobby's banners. A failure leaves the carousel as it is.
  Task<> GetBannerList();
  // Runs when the carousel is created.
  virtual void RefreshData() {}

  void PlayNext(bool isAutoPlay);
  void StopNext() { autoPlay_.Cancel(); }
  // Begins a whole interval anew.
  void ContinueAutoPlayNext();

  int SelectIndex() const { return selectIndex_; }

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

  // Whoever fetches banners takes a ticket.
  LatestCall requests_;

 private:
  void PrepareNeighbours();
  int Count() const { return BannerScroller->GetNumberOfCells(); }
  bool IsWaitMoveStop() const { return isAutoMove_ && BannerScroller->IsScrolling(); }
  void ShowPoints();
  void LightPoint(int index);
  void MoveTo(int index);
  void OnPress(const PointerEvent& event);
  void OnRelease(const PointerEvent& event);
  void OnDrag(const PointerEvent& event);
  void OnEndDrag(int index);
  void Open(int index);

  CarouseBannerSnap* snap_ = nullptr;
  std::vector<std::shared_ptr<CarouselPointCellView>> points_;
  int selectIndex_ = 0;
  bool saveEnableLoop_ = true;
  bool isHiddenForLackOfBanners_ = false;
  // The strip's latest move was the timer's.
  bool isAutoMove_ = false;
  bool isTouch_ = false;
  bool isDrag_ = false;
  bool isTap_ = false;
  ClockTimer autoPlay_;
  ClockTimer settled_;
  Subscription taps_;
  Subscription presses_;
  Subscription releases_;
  Property<int> countProperty_{this, "count"};
};
