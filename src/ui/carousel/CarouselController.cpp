/*
 * Shows banners as a strip of pages that turns by itself, by drag or by its points. SetData
 * filters the banners, fills the strip and starts the timer; each turn goes through MoveTo, which
 * lights the point and starts the timer anew. Presses and releases are heard from the whole
 * window, so that a touch stops the timer and a release starts it again. The selected index is
 * shared by timer, points and drag, and changes as soon as a move begins.
 */
#include "ui/carousel/CarouselController.h"

#include "engine/Attempt.h"
#include "engine/scene/PointerRouter.h"
#include "engine/scene/Sight.h"
#include "services/site/AdvertisementService.h"
#include "ui/carousel/CarouseBannerSnap.h"
#include "ui/carousel/CarouselBannerCellView.h"

namespace {

constexpr double kMoveSeconds = 0.6;
constexpr int kSettledMilliseconds = 1500;

}  // namespace

void CarouselController::OnCreate() {
  IsAutoPlay = Object()->property("autoPlay").toBool();
  IsAutoShowCarouselPointToggleGroup = Object()->property("autoShowPoints").toBool();
  // The configured value is kept because SetData switches the loop off for fewer than two banners
  // and must be able to restore it.
  saveEnableLoop_ = BannerScroller->Loop;
  snap_ = new CarouseBannerSnap(BannerScroller.Get());
  snap_->ActOnDragSnap = [this](const PointerEvent& event, int, int) { OnDrag(event); };
  snap_->ActOnEndDrag = [this](int index) { OnEndDrag(index); };
  BannerScroller->SetSnap(snap_);
  taps_ = BannerScroller->RowTapped.Subscribe([this](int index) { Open(index); });
  // Comes last, since the banners need the strip and its snap to be set up.
  RefreshData();
}

void CarouselController::OnEnable() {
  ScrollerCellViewEX::OnEnable();
  presses_ = PointerRouter::AnyPress().Subscribe([this](const PointerEvent& event) { OnPress(event); });
  releases_ = PointerRouter::AnyRelease().Subscribe([this](const PointerEvent& event) { OnRelease(event); });
  ContinueAutoPlayNext();
}

void CarouselController::OnDisable() {
  presses_.End();
  releases_.End();
  // A release is no longer heard from here on. A touch left standing would keep the timer from
  // starting when the carousel is enabled again.
  isTouch_ = false;
  StopNext();
}

void CarouselController::OnDestroy() {
  ScrollerCellViewEX::OnDestroy();
  requests_.Drop();
  settled_.Cancel();
  taps_.End();
  if (!BannerScroller) return;
  // Both callbacks hold this object, so they are taken from the snap before the object goes.
  snap_->ActOnDragSnap = nullptr;
  snap_->ActOnEndDrag = nullptr;
}

// Banners

Task<> CarouselController::GetBannerList() {
  const auto ticket = requests_.Begin();
  try {
    const auto reply = co_await Quietly(AdvertisementService::GetBannerListAsync);
    // An overtaken or failed request ends here, and the banners already shown stay.
    if (!ticket.IsLatest() || !reply || !reply->IsSuccess()) co_return;
    if (!reply->Data) co_return Console::Error("[Fail] GetBannerListAsync Data is null.");
    SetData(*reply->Data);
  } catch (const std::exception& error) {
    Console::Error("[Exception] Msg : " + QString::fromUtf8(error.what()));
  }
}

void CarouselController::SetData(const CarouselBannerData& page) {
  CellRows rows;
  for (const CarouselBannerUnitData& banner : page.List) {
    // A banner without a cover in the player's language is left out, so that it makes no blank
    // page.
    const bool isShown =
        banner.UseStatus == QLatin1String("using") && !CarouselBannerCellView::CoverOf(banner).isEmpty();
    if (isShown) rows.push_back(MakeRow("Banner", banner));
  }
  const bool isEmpty = rows.empty();
  // The count is set first, since it gives the strip its height.
  countProperty_.Set(static_cast<int>(rows.size()));
  BannerScroller->Loop = saveEnableLoop_ && rows.size() >= 2;
  // Until the timer below fires, no neighbours are loaded ahead.
  BannerScroller->SetLookAhead(0);
  BannerScroller->SetData(std::move(rows));
  settled_ = Clock::Instance().After(kSettledMilliseconds, [this] { PrepareNeighbours(); });
  selectIndex_ = 0;
  ShowPoints();
  // Activates the object only if a lack of banners had hidden it. If it is inactive for another
  // reason, new banners don't bring it back.
  if (std::exchange(isHiddenForLackOfBanners_, isEmpty) || isEmpty) Object()->SetActive(!isEmpty);
  ContinueAutoPlayNext();
}

// Loads the pictures of the neighbouring pages before they slide in, but after those that a new screen shows.
void CarouselController::PrepareNeighbours() {
  // One more than the gap between pages, so that the range reaches just into the neighbouring
  // page.
  BannerScroller->SetLookAhead(BannerScroller->Spacing + 1);
}

// Points

void CarouselController::ShowPoints() {
  // Points are reused: going from five banners to three hides two, and going on to six adds only
  // one. The index is captured by value, so each point keeps its own page.
  for (int index = std::ssize(points_); index < Count(); ++index) {
    points_.push_back(Scene::Make<CarouselPointCellView>(*PointTemplate, CarouselPointToggleGroup.Get()));
    points_.back()->SetAction([this, index] {
      if (!IsWaitMoveStop()) MoveTo(index);
    });
  }
  for (int index = 0; index < std::ssize(points_); ++index)
    points_[index]->Object()->SetActive(index < Count());
  if (IsAutoShowCarouselPointToggleGroup) CarouselPointToggleGroup->setVisible(Count() > 1);
  LightPoint(selectIndex_);
}

void CarouselController::LightPoint(int lit) {
  for (int index = 0; index < std::ssize(points_); ++index) points_[index]->SetIsOn(index == lit);
}

// Paging

void CarouselController::PlayNext(bool isAutoPlay) {
  IsAutoPlay = isAutoPlay;
  // With false this only stops the timer, as the call below ends any running one before it looks
  // at the flag.
  ContinueAutoPlayNext();
}

void CarouselController::ContinueAutoPlayNext() {
  StopNext();
  // Callers may call this at any time: it starts a timer only if nothing speaks against it. A
  // single banner has nowhere to turn to.
  if (!IsAutoPlay || !IsEnabled() || isTouch_ || Count() < 2) return;
  const double seconds = IntervalTime > 0 ? IntervalTime : kDefaultIntervalTime;
  autoPlay_ = Clock::Instance().After(qRound64(seconds * 1000), [this] {
    // Out of sight the page stays, and only the wait begins again.
    if (!IsInSight(*Object())) return ContinueAutoPlayNext();
    // After the last of five banners, (4 + 1) % 5 leads back to index 0. MoveTo starts the next
    // wait, which keeps the pages turning.
    MoveTo((selectIndex_ + 1) % Count());
    // Set after MoveTo, which clears it.
    isAutoMove_ = true;
  });
}

void CarouselController::MoveTo(int index) {
  isAutoMove_ = false;
  selectIndex_ = index;
  LightPoint(index);
  BannerScroller->JumpTo(index, {.UseSpacing = false,
                                 .Seconds = kMoveSeconds,
                                 .Easing = Ease::InOut,
                                 .Direction = LoopJumpDirection::Forward});
  ContinueAutoPlayNext();
}

// The finger

void CarouselController::OnPress(const PointerEvent& event) {
  // The touch before may have been cancelled without a release.
  if (std::exchange(isTouch_, false)) ContinueAutoPlayNext();
  isDrag_ = isTap_ = false;
  isTouch_ = Object()->isAncestorOf(event.PressedItem);
  if (!isTouch_) return;
  StopNext();
  // A drag may bring a neighbour into view before the settling time is over, so the pictures are
  // requested at the touch.
  PrepareNeighbours();
}

// Tells a tap from a drag before the strip hears of the release. A drag that is handed on or cancelled ends
// without a release, and is no tap.
void CarouselController::OnRelease(const PointerEvent& event) {
  // The way is measured along the strip only. A drag that went beyond MoveShift and came back is
  // still no tap, because isDrag_ stays set until the next press.
  isTap_ = isTouch_ && !isDrag_ && std::abs(BannerScroller->Along(event.Moved())) <= MoveShift;
  if (std::exchange(isTouch_, false)) ContinueAutoPlayNext();
}

void CarouselController::OnDrag(const PointerEvent& event) {
  if (std::abs(BannerScroller->Along(event.Moved())) > MoveShift) isDrag_ = true;
  // Lights the point of the nearest page while the finger moves; the selected index changes only
  // when the drag ends.
  LightPoint(snap_->NearestDataIndex());
}

void CarouselController::OnEndDrag(int index) {
  isAutoMove_ = false;
  selectIndex_ = index;
  LightPoint(index);
  ContinueAutoPlayNext();
  // A press that wobbles within MoveShift can reach the strip as a drag, yet it is meant as a tap
  // and opens the page here.
  if (isTap_) Open(index);
}

void CarouselController::Open(int index) {
  // A copy: a listener may set other banners.
  const auto banner = BannerScroller->RecordAt<CarouselBannerUnitData>(index);
  BannerTapped.Raise(banner);
  AnyBannerTapped().Raise(banner);
}

Event<const CarouselBannerUnitData&>& CarouselController::AnyBannerTapped() {
  // Created at the first call and shared by all carousels, so a listener hears of taps without
  // knowing the carousel.
  static Event<const CarouselBannerUnitData&> tapped;
  return tapped;
}

REGISTER_COMPONENT(CarouselController);
