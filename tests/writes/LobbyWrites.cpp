/*
 * Loses the replies to writes of the lobby, the games, the news and the registration. These are
 * TEST_F tests without a parameter, so LoseAnswer takes only its plain course: one send, a closed
 * connection, then a look at the screen and the request counts. Each call must therefore set
 * MayBeRepeated or state Says; an empty Says means that no particular text is required.
 */
#include "account/login/LoginFixture.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "engine/scene/ButtonItem.h"
#include "lobby/HomeFixture.h"
#include "services/news/NewsCenterService.h"
#include "support/fixtures/GameFixture.h"
#include "writes/LostAnswer.h"

namespace {

using HomeWrites = HomeFixture;
using GameWrites = GameFixture;
using MessageWrites = PlayFixture;

// The fixture for writes that the client sends after a registration, without an order of the player.
struct WelcomeWrites : LoginFixture {
  // The form is filled in before LoseAnswer sets the fault, and the fault names only the given
  // path, so the registration itself goes through. The callback also waits for the hub to close,
  // as the write under test follows the registration without a tap of its own.
  void LoseDuringRegistration(const QString& path) {
    Open(LoginOperation::Register, "PopRegister");
    Type("MailPhoneField", "9111111111");
    TypeNewPassword("abc123");
    Tap("RealPhoneNumberToggle");
    // Taps a fixed point in the toggle's own coordinates, turned into scene coordinates, instead
    // of going by the name alone.
    Screen.Finger.Tap(Screen.Find("AgreeToggle")->mapToScene({12, 22}));
    LoseAnswer(*this, {path, {ApiPaths::GetAmountInfo}, {}}, [&] {
      Tap("SubmitButton");
      EXPECT_TRUE(Closes(kHub));
    });
  }
};

}  // namespace

TEST_F(GameWrites, GameLink) {
  LogIn();
  for (const auto& [path, isTrial] :
       {std::pair(ApiPaths::GameLink, false), {ApiPaths::TrialGameLink, true}}) {
    LoseAnswer(*this, {.Path = path, .Says = "again", .MayBeRepeated = true},
               [&] { Lobby().OpenPlayGameWnd("A game", "11", "1001", isTrial); });
  }
}

TEST_F(GameWrites, MoneyMovesBetweenTheGameAndTheWallet) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  // The game itself asks for this transfer, so no text is required of the client. It must come
  // before BackButton, which leaves the game and sends FetchBalance.
  LoseAnswer(*this, {.Path = ApiPaths::ThirdPartyWalletToDeposit, .Says = {}},
             [&] { Push("recharge_add", "500"); });
  LoseAnswer(*this, {ApiPaths::FetchBalance, {ApiPaths::GetAmountInfo}, {}}, [&] {
    Tap("BackButton");
    EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  });
}

TEST_F(HomeWrites, GameCollectAdd) {
  LogInAsNewPlayer();
  CommonMachineUnit& tile = Group(0).ListGroup->Tile(0);
  const auto tapHeart = [&] { TapOnPage(tile.CollectButton.Get()); };
  LoseAnswer(*this, {.Path = ApiPaths::GameCollectAdd, .Says = "again", .MayBeRepeated = true}, tapHeart);
  // The fault on GameCollectAdd must go first, because this tap has to succeed: the same heart
  // sends a removal only once the tile is collected. Waiting until the button is no longer busy
  // keeps the next tap from coming too early.
  Sandbox.ClearFaults();
  tapHeart();
  ASSERT_TRUE(WaitUntil([&] { return !tile.CollectButton->IsBusy() && tile.IsCollect(); }));
  LoseAnswer(*this, {.Path = ApiPaths::GameCollectRemove, .Says = "again", .MayBeRepeated = true}, tapHeart);
}

TEST_F(MessageWrites, ReadNews) {
  LogIn();
  Sandbox.Control("POST", "message", JsonValue::Object({{"title", "A new table"}, {"popup", true}}));
  // The messages are fetched beforehand, so the callback does nothing but open the popup, and that
  // alone sends ReadNews.
  const auto messages = Await(NewsCenterService::GetNewCenterPopupDetail())->Data;
  LoseAnswer(*this, {.Path = ApiPaths::ReadNews, .Says = {}, .MayBeRepeated = true},
             [&] { Dialogs().ShowPopupNewsCenter(messages, 0); });
}

TEST_F(MessageWrites, ReadAllNews) {
  LogIn();
  Lobby().OpenNewsCenterWnd();
  ASSERT_TRUE(Reaches("NewsCenterWnd") && Shows("Mark all read"));
  LoseAnswer(*this, {ApiPaths::ReadAllNews, {ApiPaths::GetNewsCenterList}, {}, true},
             [&] { Tap("AllReadButton"); });
}

TEST_F(WelcomeWrites, GetRegisterBonusUrl) {
  LoseDuringRegistration(ApiPaths::GetRegisterBonusUrl);
}

TEST_F(WelcomeWrites, GetLoginBonusUrl) {
  // The activity is switched on before the registration starts, so that its bonus is there to be
  // claimed.
  Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", "login-bonus"}, {"on", true}}));
  LoseDuringRegistration(ApiPaths::GetLoginBonusUrl);
}

TEST_F(WelcomeWrites, RegisterWheelSpinUrl) {
  Dialogs().ShowPopupRegisterWheel();
  ASSERT_TRUE(Opens(DialogManager::PopupRegisterWheelAssetsName) &&
              WaitUntil([&] { return Screen.Find("Wheel"); }));
  // The guest spins by hand here, with no registration. As the spin may be repeated, the client
  // has to offer another try.
  LoseAnswer(*this, {.Path = ApiPaths::RegisterWheelSpinUrl, .Says = "again", .MayBeRepeated = true},
             [&] { Tap("DrawBtn"); });
}

TEST_F(WelcomeWrites, RegisterWheelSpinUrlByItself) {
  Sandbox.Control("PUT", "register-wheel", JsonValue::Object({{"isGoblin", true}}));
  // Activity data cached before the setting changed would hide it, so the cache is emptied and the
  // data loaded again before registering.
  CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
  Await(ActivityData::Instance().GetActivityInfo());
  LoseDuringRegistration(ApiPaths::RegisterWheelSpinUrl);
}

TEST_F(WelcomeWrites, RegisterWheelRedeemUrl) {
  Sandbox.Control("PUT", "register-wheel", JsonValue::Object({{"isGoblin", true}}));
  CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
  Await(ActivityData::Instance().GetActivityInfo());
  // Same preparation as for the spin, but the spin gets its reply and the redemption after it
  // loses its own.
  LoseDuringRegistration(ApiPaths::RegisterWheelRedeemUrl);
}

TEST_F(WelcomeWrites, GetRecommendRouletteRedeemUrl) {
  Dialogs().ShowPopRecommendRoulettePage();
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("HubButton"); }));
  Tap("HubButton");
  // The redemption after the registration depends on the spin made as a guest, so its result must
  // be stored before the popups are cleared.
  ASSERT_TRUE(WaitUntil([] { return bool(PreferenceData::GetGuestRecommendWheelSpinResult()); }));
  Dialogs().ClearAllPopupDialog();
  LoseDuringRegistration(ApiPaths::GetRecommendRouletteRedeemUrl);
}
