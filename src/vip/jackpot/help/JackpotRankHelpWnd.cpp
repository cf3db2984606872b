/*
 * Opens the ranking's help window and fills it from one request. SetData binds the buttons and
 * hands over to Init, which does the loading and which the retry button calls again. Init marks
 * success or failure, then sets the picture, the description, the day and a row for each prize.
 */
#include "vip/jackpot/help/JackpotRankHelpWnd.h"

#include "services/jackpot/JackpotService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"
#include "vip/jackpot/PageRecord.h"

namespace {

class JackpotRankHelpItem : public UIComponent {
 public:
  // The rank is written twice: rank 3 goes to the icon as a bare "3", and into the text through
  // its template.
  void SetData(const PrizeRanking& data) {
    const QString place = QString::number(data.Rank);
    Place.Set(place);
    RankText->SetText(TextOf("JackpotRankHelpWndPosition", {{"Number", place}}));
    BonusText->SetText(Money::Text(data.ReceiveBonus));
  }

 private:
  Property<QString> Place{this, "RankIcon", "place"};
  Part<TextItem> RankText{this, "NameText"};
  Part<TextItem> BonusText{this, "MoneyText"};
};

}  // namespace

REGISTER_COMPONENT(JackpotRankHelpItem);
REGISTER_COMPONENT(JackpotRankHelpWnd);

void LobbyScene::OpenJackpotRankHelpWnd(Action closeAction) {
  ShowWnd<JackpotRankHelpWnd>(LobbyWindows::JackpotRankHelpWndAssets, std::move(closeAction));
}

Task<> JackpotRankHelpWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  OnTap(RetryBtn, &JackpotRankHelpWnd::Init);
  return Init();
}

Task<> JackpotRankHelpWnd::Init() {
  const LoadingScope loading;
  const auto reply = co_await PageRecord("the ranking's help", JackpotService::GetJackpotRankHelp());
  const auto help = reply.value_or(nullptr);
  // Set on both outcomes, so that a retry that succeeds takes the failure away again.
  hasFailed_.Set(!help);
  if (!help) co_return;

  const ExtJsonDetailData more = help->ExtJson();
  CoverImage->Load(more.ActivityPopImage);
  if (more.HasActivityDescription) SetWebView(more.ActivityDescription, kPageFontSize);
  // A timestamp of zero or less counts as no date, and the text is left as it was.
  if (help->PublishDateTimestamp > 0) TimeText->SetText(Moment::Day(help->PublistDate()));
  SheetObj->setVisible(!help->PrizeRanking.empty());
  for (const PrizeRanking& prize : help->PrizeRanking)
    Scene::Make<JackpotRankHelpItem>(*ItemTemplate, ItemParent.Get())->SetData(prize);
}
