#pragma once

// ActivityPageWnd is the base of an activity's window, whose template is an ActivityFrame. It fetches the
// activity and shows name, picture, description and the strip of the other activities. The derived window
// only draws its own part:
//
//   class DayFirstRechargeWnd : public ActivityPageWnd {
//     Task<> Draw(Ref<ActivityDetailData> detail) override;
//   };
//   ShowWnd<DayFirstRechargeWnd>(DayFirstRechargeWndAssets, closeAction, promotionsId);

#include "kit/activity/HorizontalActivityMenu.h"
#include "kit/rewards/Claim.h"
#include "services/activity/ActivityDetail.h"
#include "ui/loading/PageFigures.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/web/BaseCanvasUsedWebviewWnd.h"

class ActivityPageWnd : public BaseCanvasUsedWebviewWnd {
 public:
  Part<TextItem> TitleText{this, "TitleText"};
  Part<HorizontalActivityMenu> ActivityMenu{this, "ActivityMenu"};
  Part<PictureSlot> Cover{this, "Cover"};
  Part<TextItem> DescriptionText{this, "DescriptionText"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};

  // Shows the activity with that id. Without an id the window goes back at once. Ends when the activity is
  // drawn, or its failure shown.
  Task<> SetData(QString activityId, Action backAction);
  bool ShowsOffer(const QString& activityId) const override {
    return activityId == activityId_ && figures_.IsReady();
  }

 protected:
  // SetData for an opener that has fetched the activity already. Without `detail` the window goes back at
  // once.
  Task<> SetFetchedData(Ref<ActivityDetailData> detail, Action backAction);

  // Fetches the activity. Null after a failure, which the player has been told.
  virtual Task<Ref<ActivityDetailData>> Fetch();
  // Wraps the request for the page's data. If that is refused because the offer has ended, the page says so
  // and closes.
  template <class T>
  Task<ApiReply<T>> WhileItRuns(Task<ApiReply<T>> question) {
    const ApiReply<T> reply = co_await question;
    // A reply without a code isn't the server's.
    const bool isRefused = reply && !reply->Code.isEmpty() && !reply->IsSuccess();
    hasEnded_ = isRefused && co_await IsOffTheList();
    if (hasEnded_) reply->Message = TextOf("ToastActivityEnds");
    co_return reply;
  }
  // Draws the window's own part, after every load that has brought the activity. There is one at each login
  // and logout and whenever money has moved. What the player has opened, chosen or typed must stay.
  virtual Task<> Draw(Ref<ActivityDetailData> detail) = 0;
  // The description to show: the operator's own text or page, empty for none.
  virtual QString DescriptionOf(const ActivityDetailData& detail) const;
  virtual void ShowCover(const ActivityDetailData& detail);
  // Shows the activity's own picture, else the platform's for that kind.
  void ShowCoverOrBanner(const ActivityDetailData& detail, const QString& kind);

  Task<> Reload();
  // Loads anew after a claim. If it was paid, the page loads without an overlay behind the popup with the
  // amount.
  Task<> ReloadAfter(ClaimOutcome outcome);
  // Opens the deposit window, and loads anew when the player is back. An amount of 0 or less presets none.
  void GoDeposit(const Decimal& amount = -1);
  const QString& ActivityId() const { return activityId_; }

 private:
  Task<bool> IsOffTheList() const;
  void ShowDescription(const QString& description);

  QString activityId_;
  QString description_;
  Ref<ActivityDetailData> handedOver_;
  PageFigures figures_{this};
  bool hasEnded_ = false;
  Property<bool> hasDescription_{this, "hasDescription"};
};
