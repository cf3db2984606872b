/*
 * Checks the window for changing a nickname and picture, from the tap on the profile page to the
 * name shown afterwards, and at the end a popup for a frozen award. Requests are refused, broken
 * or answered with a chosen body to see how the window tells success, failure and doubt apart. A
 * fault has to be set before the tap or call that sends the request it is meant for.
 */
#include "account/AccountScreens.h"
#include "data/Balance.h"
#include "services/account/AccountService.h"

namespace {

struct ProfilePopup : AccountScreens {
  void Open() {
    Lobby().OpenPersonalWnd();
    ASSERT_TRUE(Reaches("PersonalWnd"));
    Tap("EditNameButton");
    ASSERT_TRUE(Opens("EditNameWnd"));
  }
  static PlayerInfoData Player() { return *PlayerInformation::Instance().PlayerData(); }
};

TEST_F(ProfilePopup, ANewNameLastsAndIsRewardedOnce) {
  LogInAsNewPlayer();
  Open();
  const QString icon = Player().ProfileIcon;
  // One character over the limit: of the 51 typed, 50 are saved.
  Type("NameField", QString(51, 'x'));
  Tap("ConfirmButton");
  ASSERT_TRUE(Closes("EditNameWnd") && Opens(DialogManager::PopupActivityBonusAssetsName));
  EXPECT_TRUE(WaitUntil([] { return Player().Nickname == QString(50, 'x'); }));
  EXPECT_EQ(Player().ProfileIcon, icon);
  EXPECT_TRUE(Reads("AmountText", Money::Text(5)));
  Dialogs().ClearAllPopupDialog();

  Open();
  Type("NameField", "Asha");
  // The tap gives the field the focus, so that Return submits from there.
  Tap("NameField");
  Screen.Keys.Press(Qt::Key_Return);
  EXPECT_TRUE(Shows("Done") && Reads("PlayerNameText", "Asha"));
  // The count still includes the first save, so 1 means that the second name claimed nothing.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::PlayerBonusRewardUrl), 1);
}

TEST_F(ProfilePopup, ANewPictureAloneClaimsNothing) {
  LogIn();
  Open();
  const QString icon = Player().ProfileIcon;
  Tap("AvatarChoice");
  Save("account/profile");
  Tap("ConfirmButton");
  EXPECT_TRUE(Shows("Done"));
  EXPECT_TRUE(WaitUntil([&] { return Player().ProfileIcon != icon; }));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::PlayerBonusRewardUrl), 0);

  Cramp();
  Open();
  ASSERT_TRUE(Appears("AvatarChoice"));
  Save("account/profile-small");
}

TEST_F(ProfilePopup, ANameThatIsSavedBeforeTheProfileHasComeKeepsThePicture) {
  // The login succeeds but brings no profile, so the window opens without knowing the current
  // picture.
  Refuse(ApiPaths::GetPlayerInfo);
  Await(AccountService::NormalLogin("9000000001", "demo1234"));
  Dialogs().ShowEditNameWnd({});
  Type("NameField", "Asha");
  Sandbox.ClearFaults();
  Tap("ConfirmButton");
  ASSERT_TRUE(Closes("EditNameWnd"));
  EXPECT_FALSE(Player().ProfileIcon.isEmpty());
  // The saved request must carry the picture too, or a change of name would lose it.
  ExpectRequest("POST " + ApiPaths::EditProfileUrl, {Player().ProfileIcon});
}

TEST_F(ProfilePopup, ALostAnswerIsReadFromTheProfile) {
  LogIn();
  Open();
  Type("NameField", "Asha");
  Break(ApiPaths::EditProfileUrl, "close");
  Tap("ConfirmButton");
  ASSERT_TRUE(Closes("EditNameWnd"));
  EXPECT_TRUE(Reads("PlayerNameText", "Asha"));
  Dialogs().ClearAllPopupDialog();

  Open();
  Type("NameField", "Ravi");
  // Now the profile can't be read either, so nothing can settle whether the save worked: the
  // window stays open and says so.
  Refuse(ApiPaths::GetPlayerInfo);
  Tap("ConfirmButton");
  EXPECT_TRUE(Shows("may have gone through"));
  EXPECT_TRUE(Dialogs().CheckOpenDialogWnd("EditNameWnd"));
}

TEST_F(ProfilePopup, ANewNameStaysWhenTheProfileThatIsReadNextIsOlder) {
  LogIn();
  Break(ApiPaths::GetPlayerInfo, "late", 9000);
  Await(RefreshBalance());
  Open();
  Type("NameField", "Asha");
  Tap("ConfirmButton");
  ASSERT_TRUE(Closes("EditNameWnd"));
  Await(RefreshBalance());
  // Read at once and not waited for, since the refresh just awaited must not have put the old name
  // back.
  EXPECT_EQ(Reads("PlayerNameText"), "Asha");
}

TEST_F(ProfilePopup, WhatIsEmptyOrRefusedStaysOpen) {
  LogIn();
  Refuse(ApiPaths::GetProfileIconPathUrl);
  // The request gets through but the answer is a plain false, which must count as a refusal.
  Answer(ApiPaths::EditProfileUrl, "false");
  Open();
  Type("NameField", "");
  Tap("ConfirmButton");
  EXPECT_TRUE(Shows("can't be left empty"));
  Type("NameField", "Asha");
  Tap("ConfirmButton");
  EXPECT_TRUE(Shows("went wrong"));
  EXPECT_TRUE(Dialogs().CheckOpenDialogWnd("EditNameWnd"));
  EXPECT_NE(Reads("PlayerNameText"), "Asha");
}

TEST_F(ProfilePopup, TheFirstFrozenAwardLeadsToTheBonusWallet) {
  LogIn();
  int closings = 0;
  Dialogs().ShowPopFirseGetFreezeBonusAward({.BonusNumber = Decimal(25) / 2}, [&] { ++closings; });
  ASSERT_TRUE(Opens(DialogManager::PopFirseGetFreezeBonusAwardAssetsName));
  EXPECT_EQ(Reads("AwardText"), Money::Sign() + " 12.5");
  // The effect must be missing at first and come in later, so this check has to run right after
  // the opening.
  EXPECT_FALSE(Screen.Find("CoinEffect"));
  EXPECT_TRUE(Appears("CoinEffect"));
  Save("account/first-freeze-award");
  Tap("CustomerBtn");
  EXPECT_TRUE(Reaches("FreezeBonusWnd"));
  EXPECT_EQ(closings, 1);
}

}  // namespace
