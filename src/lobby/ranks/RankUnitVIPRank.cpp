/*
 * Turns one record into the VIP ranking panel: the list in order of rank, and below it the
 * player's own row or the deposit invitation.
 */
#include "lobby/ranks/RankUnitVIPRank.h"

#include "shell/lobby/LobbyScene.h"

REGISTER_COMPONENT(RankUnitVIPRank);

void RankUnitVIPRank::OnCreate() {
  RecordCell::OnCreate();
  Keep(GoToRechargeBtn->Clicked.Subscribe([] { LobbyScene::Instance()->OpenDepositWnd(); }));
  Keep(RetryButton->Clicked.Subscribe([this] { Forget("the VIP ranking", Shown().Retry()); }));
}

void RankUnitVIPRank::Show(const RankUnitVIPRankCellViewData& panel) {
  const Ref<VIPRankData>& ranking = panel.VIPRankData;
  auto players = ranking ? ranking->VipRankingVoList : std::vector<VIPRankUnitData>();
  std::ranges::stable_sort(players, {}, &VIPRankUnitData::Rank);
  // A failed load sets both flags, as a missing ranking also leaves the list empty.
  hasFailed_.Set(!ranking);
  isEmpty_.Set(players.empty());

  const Ref<VIPRankUnitData> own = ranking ? ranking->selfRankingVo : nullptr;
  // Without own data both the invitation and the own row stay hidden.
  GoToRechargeArea->setVisible(own && !own->IsRanked);
  RankUnitVIPRankUnitSelf->Object()->SetActive(own && own->IsRanked);
  if (own && own->IsRanked) RankUnitVIPRankUnitSelf->Show(*own);
  RankEX->SetData(MakeRows("RankUnitVIPRankUnit", players));
}
