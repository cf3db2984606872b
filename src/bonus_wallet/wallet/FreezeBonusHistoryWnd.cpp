/*
 * Lists the past bonus cards under two tabs, one for finished and one for expired cards. Choosing
 * a tab stores its status and loads the list anew through FetchPastCards, which gets each page and
 * drops the cards that can't be drawn.
 */
#include "bonus_wallet/wallet/FreezeBonusHistoryWnd.h"

#include "bonus_wallet/cards/CardFace.h"
#include "bonus_wallet/wallet/CardPages.h"
#include "data/DataOrToast.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

REGISTER_COMPONENT(FreezeBonusHistoryWnd);

namespace {

Task<PageReply> FetchPastCards(AuditBonusCardStatus status, PageRequest page) {
  const auto record = co_await DataOrToast(
      "the past bonus cards",
      ActivityService::GetAuditBonusCardsAsync(page.PageNo, page.PageSize, AuditBonusSendWay::All, status));
  if (!record) co_return std::nullopt;
  std::vector<BonusCardData> cards;
  std::ranges::copy_if(record->Datas, std::back_inserter(cards), CardFace::Draws);
  // The end is judged by the server's paging, not by the cards left after the filter, so a page
  // that lost all its cards doesn't end the list early. With 20 a page and 35 in total, page 2 is
  // the last, as 40 >= 35.
  co_return ListPage{MakeRows("Card", cards), IsLastPage(record->Paging, page)};
}

}  // namespace

void LobbyScene::OpenFreezeBonusHistoryWnd(Action closeAction) {
  ShowWnd<FreezeBonusHistoryWnd>(LobbyWindows::FreezeBonusHistoryWndAssets, std::move(closeAction));
}

void FreezeBonusHistoryWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  Tabs->SetData({TextOf("FreezeBonusTagCompleted"), TextOf("FreezeBonusTagExpired")},
                [this](int index, const QString&) {
                  ClickSelectTag(index == 0 ? AuditBonusCardStatus::Finish : AuditBonusCardStatus::Expire);
                });
}

void FreezeBonusHistoryWnd::ClickSelectTag(AuditBonusCardStatus status) {
  // Empty at first, so the first choice always loads; the same tab again doesn't.
  if (std::exchange(selectStatus_, status) == status) return;
  Forget("the past bonus cards", Cards->Load(std::bind_front(FetchPastCards, status)));
}
