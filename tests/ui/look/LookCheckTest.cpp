/*
 * Gives small QML scenes to the look checker and compares the rules that it reports. A fault is a
 * text that begins with its rule and a colon, and the fixture reduces the faults of a scene to
 * those first words. The tests go from scenes with one fault each, through harmless ones that come
 * close to a fault, to a saved screen that is also judged in the opposite skin.
 */
#include "support/look/LookCheck.h"

#include <gtest/gtest-spi.h>

#include "engine/scene/SceneManager.h"
#include "engine/scene/TextItem.h"
#include "localization/MessageLibrary.h"
#include "support/stage/Screen.h"
#include "support/stage/Stage.h"

namespace {

struct LookCheckTest : testing::Test, Stage {
  // The former scene is unloaded first, or its items would be judged along with the new ones.
  void Show(const QByteArray& qml) {
    SceneManager::UnloadScene();
    Make("SceneObject { anchors.fill: parent\n" + qml + "\n}");
  }
  std::string RulesBrokenBy(const QByteArray& qml) {
    Show(qml);
    QStringList rules;
    // Keeps what stands before the first colon, so "contrast: Label Prize" becomes "contrast". Two
    // faults of one rule give the word twice, and a scene without faults gives an empty string.
    for (const QString& fault : LookFaultsOf(Window)) rules << fault.section(':', 0, 0);
    return rules.join(' ').toStdString();
  }
};

}  // namespace

TEST_F(LookCheckTest, EachRuleFindsItsFaultUnlessTheItemMeansIt) {
  // Each scene must break its rule exactly once and no other rule, since the whole joined string
  // is compared.
  const std::pair<QByteArray, QByteArray> cases[] = {
      {"cut", R"(Item { width: 40; height: 30; clip: true; Label { text: "Withdrawal" } })"},
      {"cut", R"(Label { width: 60; wrapMode: Text.Wrap; maximumLineCount: 1; text: "One two three four" })"},
      {"cut", R"(Label { width: 2; text: "Withdrawal" })"},
      {"cut", R"(ScrollView { width: 40; height: 90; Label { text: "Withdrawal" } })"},
      {"outside", R"(Label { x: 360; text: "Withdrawal" })"},
      {"outside", R"(Label { y: 900; text: "Withdrawal" })"},
      {"outside", R"(Card { width: 50; height: 40; Label { text: "Withdrawal" } })"},
      {"outside", R"(Card { width: 150; height: 40; Label { y: 60; text: "Withdrawal" } })"},
      {"outside",
       R"(Item { width: 50; height: 40; Card { anchors.fill: parent } Label { text: "Withdrawal" } })"},
      {"amount", R"(Label { width: 60; text: "1,234,567.50" })"},
      {"amount", R"(Label { width: 70; text: "Your balance: ₹ 500" })"},
      {"amount", R"(Label { objectName: "BalanceText"; width: 40; text: "123456789" })"},
      {"overlap", R"(Label { text: "Withdrawal" } Label { x: 50; y: 4; text: "Deposit" })"},
      {"words", R"(Label { text: "Up to <b>20%</b> extra" })"},
      {"words", R"(Label { text: "You won 300Coins" })"},
      {"words", R"(Label { text: "300 Gold Coins coins" })"},
      {"words", R"(Label { text: "Pay with swiftPay" })"},
      {"words", R"(Label { text: "Valid until -" })"},
      {"words", R"(Label { text: "Valid until 01/01/1970" })"},
      {"words", R"(Label { text: "Chests with bonuses and , worth ₹ 5" })"},
      {"words", R"(Label { text: "₹" } Label { x: 20; text: "₹ 200" })"},
      {"touch", "ButtonItem { width: 100; height: 40 }"},
      {"touch", "TextField { width: 200; height: 30 }"},
      {"contrast", R"(Label { text: "Faint"; color: Skin.line })"},
      {"contrast", R"(Label { text: "Unseen"; color: Skin.background })"},
      {"contrast", R"(Label { text: "Dimmed"; opacity: 0.3 })"},
      {"contrast", R"(Label { text: "Small"; color: "#707070" })"},
      {"contrast", R"(Label { textFormat: Text.StyledText; text: "a <font color='#222222'>b</font>" })"},
      {"contrast", R"(Icon { name: "close"; color: Skin.line })"},
      {"contrast",
       R"(UIGradient { width: 90; height: 30; color1: "white"; color2: "yellow" } Label { text: "Win" })"},
  };
  for (const auto& [rule, qml] : cases) {
    EXPECT_EQ(RulesBrokenBy(qml), rule.toStdString()) << qml.data();
    // Show pastes the text into the body of the root SceneObject, so the exemption becomes a
    // property of the root and has to cover the items inside it. The line break keeps the two
    // declarations apart.
    EXPECT_EQ(RulesBrokenBy("property string lookExempt: '" + rule + "'\n" + qml), "") << qml.data();
  }
}

TEST_F(LookCheckTest, RaisesNoFalseAlarm) {
  // Several scenes are counterparts of faulty ones above. A width of 60 is a fault for the sum
  // 1,234,567.50 but not for the name of a game, and the grey #707070 is too faint at the usual
  // size but passes at 24 pixels. The label at x 380 isn't judged because its opacity is 0, and
  // the one in Skin.line lies under an overlay.
  for (
      const char* qml : {
          R"(Label { text: "₹ 200 ~ 50,000 · 2nd place · 1.5K · -" })",
          R"(Label { text: "name@demo https://invite.example/?c=D1x" })",
          R"(Label { textFormat: Text.StyledText; text: "Up to <b>20%</b> &amp; more" })",
          R"(Label { width: 60; text: "A long name of a game" })",
          R"(Label { width: 90; text: "₹ 5.00 for each new friend" })",
          R"(Label { width: 60; text: "20270105123456789" })",
          R"(Label { text: "Large"; font.pixelSize: 24; color: "#707070" })",
          R"(Column { Label { text: "जमा करें" } Label { text: "ฝากเงิน" } })",
          R"(Label { width: 300; text: "Left" } Label { width: 300; text: "Right"; horizontalAlignment: Text.AlignRight })",
          R"(ScrollView { width: 200; height: 28; Column { Repeater { model: 60; Label { text: "Row" } } } })",
          R"(Label { text: "Under"; color: Skin.line } ButtonItem { width: 9; height: 9 }
              Rectangle { anchors.fill: parent; color: Skin.overlay } Label { text: "Over" })",
          R"(Rectangle { width: 90; height: 30; color: "white" } Label { text: "Beside"; color: "black" })",
          R"(Label { text: "Hidden"; x: 380; opacity: 0 })",
          R"(Button { text: "Disabled"; interactable: false })",
      }) {
    EXPECT_EQ(RulesBrokenBy(qml), "") << qml;
  }
}

TEST_F(LookCheckTest, ASavedScreenIsJudgedInTheOppositeSkinTooAndLeftAsItWas) {
  // The three labels get their colours in different ways: by key, from code further down, and by a
  // binding to the skin. Marked has no text until the library supplies it.
  Show(R"(Label { objectName: "Keyed"; colorKey: "com1"; text: "By key" }
          Label { objectName: "Marked"; y: 30 }
          Label { objectName: "Prize"; x: 20; y: 60; color: Skin.gold; text: "Jackpot" })");
  MessageLibrary::Instance().AddLibrary("LookCheckTestText", "Win <color={money}>5</color>");
  MessageLibrary::SetTextString(Find<TextItem>("Marked"), "LookCheckTestText");
  Find<TextItem>("Marked")->SetColor(MessageLibrary::GetColor("danger"));
  const QImage before = Window.grabWindow();
  // The expected words begin with the end of the file name, look/gold-on-the-page.light.png, so
  // the fault must come from the light skin and be the first one listed there. The 20 is the x of
  // Prize. The macro accepts exactly one failure, so the other labels must not cause a second one.
  EXPECT_NONFATAL_FAILURE(SaveScreen(Window, "look/gold-on-the-page"),
                          "page.light.png:\n  contrast: Label Prize \"Jackpot\" (20, ");
  // Equal pictures show that the skin is switched back after the judging, together with the
  // colours that were set by key or from code.
  EXPECT_EQ(Window.grabWindow(), before);

  // With Prize hidden, the same screen has to be saved without a failure, which also covers the
  // label coloured from code in both skins.
  Find("Prize")->setVisible(false);
  SaveScreen(Window, "look/colours-from-code");
}
