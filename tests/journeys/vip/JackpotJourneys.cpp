/*
 * Plays the jackpot page with a logged-in player: one test joins a draw and finds it in the
 * history, the other exchanges coins for a bonus and works it off. Both begin with Arrive, which
 * opens the page with a draw that is still an hour from its end. The page shows what the player
 * sees, while the sandbox's ledger confirms the coins and the money.
 */
#include "engine/scene/ContentBox.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TextItem.h"
#include "journeys/Journey.h"
#include "services/account/RedeemCodes.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/player/Keyboard.h"
#include "support/servers/SandboxLogin.h"
#include "ui/loading/UILoading.h"
#include "vip/jackpot/JackpotWnd.h"

namespace {

struct AtTheJackpot : Journey {
  void Arrive() {
    Launch();
    ExpectLobby();
    bool isGreeted = false;
    // Subscribed before the login, so that the change can't be missed.
    const auto login = PlayerInformation::Instance().LoginStateChange.Subscribe([&] { isGreeted = true; });
    LogInAt(Sandbox);
    Await("the login's end", [&] { return isGreeted; });
    // An hour is long enough that the draw doesn't end in the middle of a test. The first test
    // shortens it later.
    EndDrawIn(3600);
    UIGlobal::DialogManager().ClearAllPopupDialog();
    Choose("JackpotBanner");
  }
  void EndDrawIn(int seconds) {
    Sandbox.Control("POST", "jackpot-draw", JsonValue::Object({{"type", "HOUR"}, {"inSeconds", seconds}}));
  }
  // Enters the text key by key through the window, so the field must be activated first to receive
  // it.
  void TypeInto(const QString& name, const QString& text) {
    Await(name, [&] { return Find(name); });
    qobject_cast<TextFieldItem*>(Find(name))->Activate();
    Keyboard(Find(name)->window()).Type(text);
  }
  // Looks the item up again at each try, as it may not be there yet while the page loads.
  void AwaitFigure(const QString& name, const QString& figure) {
    Await(name + ' ' + figure, [&] { return Find(name) && Find(name)->property("figure") == figure; });
  }
  QString Coins() { return Sandbox.Control("GET", "ledger")["coins"].ToDecimal().Trimmed().ToString(); }
};

}  // namespace

JOURNEY_OF(AtTheJackpot, Jackpot, ADrawIsJoinedEndsAndIsInTheHistory) {
  Arrive();
  Choose("JoinButton");
  TypeInto("JoinCurrencyInput", "12.5");
  Choose("SubmitButton");
  AwaitFigure("MyStake", "12.5");
  // The player starts with 1,250 coins: 1,250 - 12.5 = 1,237.5, and the gift below adds 100.
  AwaitText("1,237.5");
  EXPECT_EQ(Coins(), "1237.5");
  Forget("a gift", AccountService::SubmitRedeemCode("GIFTBOX"));
  AwaitText("1,337.5");
  // Read before the draw ends, because the page then moves on to the next one.
  const QString prize = qobject_cast<TextItem*>(Find("PrizeAmount"))->Text();

  EndDrawIn(5);
  // The page learns the draw's new end only by a reload. At that end its count-down must load by itself.
  Await("the page", [] { return !UILoading::Current()->IsShow(); });
  Forget("a reload", LobbyScene::Instance()->GetLobbyComponent<JackpotWnd>("JackpotWnd")->InitBase(false));
  // A stake of 0 shows that the page has gone on to a new draw.
  AwaitFigure("MyStake", "0");
  Choose("HistoryButton");
  Await("the winners", [&] { return Find("PoolMoneyText") && Find("NameText"); });
  EXPECT_TRUE(prize.startsWith(qobject_cast<TextItem*>(Find("PoolMoneyText"))->Text()));
  Save("jackpot-history");
}

JOURNEY_OF(AtTheJackpot, Jackpot, CoinsAreExchangedWorkedOffAndReleasedOnce) {
  Arrive();
  Choose("RedeemOfferButton");
  TypeInto("MoneyInputField", "200");
  // 200 coins buy ₹ 102, which must be staked three times: 3 x 102 = 306. The coins fall from
  // 1,250 to 1,050.
  AwaitText("₹ 102");
  Choose("SubmitButton");
  Await("the task", [&] { return Find("TaskProgress") && !Find("MoneyInputField"); });
  EXPECT_TRUE(Shows("0/306"));
  EXPECT_EQ(Coins(), "1050");
  Save("jackpot-task");

  // The player's money, frozen or not. The sum stays the same if the bet also unlocks a card of the bonus
  // wallet.
  const auto worth = [&] {
    const JsonValue ledger = Sandbox.Control("GET", "ledger");
    return ledger["balance"].ToDecimal() + ledger["frozen"].ToDecimal();
  };
  // A popup that is still loading counts as announced, so a false result means that none is open
  // or on its way.
  const auto isAnnounced = [] {
    DialogManager& dialogs = UIGlobal::DialogManager();
    const QString key = DialogManager::PopupActivityBonusAssetsName;
    return dialogs.IsDialogLoading(key) || dialogs.CheckOpenDialogWnd(key);
  };
  const Decimal before = worth();
  // The stake fills the whole task at once. The win equals it, so the bet itself leaves the
  // player's money unchanged and only the released 102 is added.
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 306}, {"win", 306}}));
  Await("the release", [&] { return isAnnounced() && Find("ConfirmBtn"); });
  EXPECT_EQ(worth(), before + 102);
  Save("jackpot-released");
  EXPECT_TRUE(Shows("₹ 102"));
  Choose("ConfirmBtn");
  Await("the offer",
        [&] { return Find("RedeemOffer") && !isAnnounced() && !UILoading::Current()->IsShow(); });

  // Leaves the page and opens it again, to see that the release isn't announced a second time.
  LobbyScene::Instance()->BackToLobbyHomeWnd();
  Await("the home page", [&] { return Find("JackpotBanner") && !Find("HomeSkeleton"); });
  Choose("JackpotBanner");
  Await("the offer again", [&] { return Find("RedeemOffer") && !UILoading::Current()->IsShow(); });
  // If the bet has also unlocked a card of the bonus wallet, a popup tells of that.
  Await("what is announced, if anything", [&] { return !isAnnounced() || Find("ConfirmBtn"); });
  EXPECT_FALSE(Shows("₹ 102"));
}
