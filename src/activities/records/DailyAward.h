#pragma once

#include "data/LobbyGameListData.h"
#include "services/activity/offers/BetBonusData.h"
#include "ui/UIComponent.h"

// The award's status, as the templates of daily awards name it: "due", "received" or "none".
inline QString AwardStatusOf(const Ref<BetBonusData>& award) {
  if (!award || award->ReceiveStatus == ReceiveStatus::NoData) return "none";
  return award->ReceiveStatus == ReceiveStatus::Received ? "received" : "due";
}

// The text that names the clock by which the day of a daily award ends.
inline QString AwardTimeText() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  return TextOf("TermsLocalTime", {{"TimeGMT", site ? site->TimeZone : QString()}});
}
