#pragma once

// The window for inviting friends: what the player has earned, what each friend brings, and the ways to pass
// the link on. Nothing in the client opens it.

#include "kit/activity/ActivityPageWnd.h"
#include "kit/activity/RewardHero.h"
#include "kit/referral/ReferralLink.h"

class RecommendWnd : public ActivityPageWnd {
 public:
  RewardHero Hero{this};
  Part<ButtonItem> DocumentalBtn{this, "DocumentalBtn"};
  Part<TextItem> InvitedGetRewardTitle{this, "InvitedGetRewardTitle"};
  Part<ButtonItem> RecommendBtn{this, "RecommendBtn"};
  Part<ButtonItem> WhatsappBtn{this, "WhatsappBtn"};
  Part<ButtonItem> FacebookBtn{this, "FacebookBtn"};
  Part<ButtonItem> MessageBtn{this, "MessageBtn"};
  Part<ButtonItem> CopyLinkBtn{this, "CopyLinkBtn"};

 protected:
  void OnCreate() override;
  Task<> Draw(Ref<ActivityDetailData> detail) override;
  QString DescriptionOf(const ActivityDetailData&) const override { return {}; }
  void ShowCover(const ActivityDetailData& detail) override { Cover->Load(detail.ActivityPopImage); }

 private:
  void ShareOn(SocialMediaType network);
  void CopyLink(const QString& toastKey);

  Property<QString> shareUrl_{this, "shareUrl"};
  Property<QVariantList> steps_{this, "steps"};
};
