#pragma once

// The player's coupons, which he can use here, and his cash vouchers where the site has them.

#include "ui/BaseCanvasWnd.h"
#include "ui/lists/PagedList.h"
#include "ui/widgets/UITabGroupController.h"

struct CouponRecord;

class CouponWnd : public BaseCanvasWnd {
 public:
  Part<UITabGroupController> Tabs{this, "Tabs"};
  Part<QQuickItem> CashVoucherPoint{this, "CashVoucherPoint"};
  Part<ButtonItem> SortBtn{this, "SortBtn"};
  Part<PagedList> Items{this, "Items"};

  void SetData(Action backAction);
  void ClickCloseBtn() override;

 private:
  Task<> OfferCashVouchers();
  void ReloadData();
  Task<PageReply> FetchCoupons(PageRequest page);
  Task<PageReply> FetchVouchers(bool isUsed, PageRequest page);
  void ClickSortBtn();
  Task<> SendRewardItems(std::shared_ptr<CouponRecord> coupon);

  bool isUsed_ = false;
  Property<bool> showsVouchers_{this, "showsVouchers"};
  Property<bool> isCashVoucherActive_{this, "hasVouchers"};
};
