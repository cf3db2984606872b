/*
 * Checks that mistakes in QML, texts, icons and routines fail a test that runs on a stage. Each
 * case is a blunder together with words that its message must contain, and it runs twice: once to
 * see the failure, once with the mistake expected.
 */
#include <gtest/gtest-spi.h>

#include "engine/Guard.h"
#include "localization/MessageLibrary.h"
#include "support/stage/Stage.h"

namespace {

Task<> FailAtOnce() {
  throw std::runtime_error("broken on purpose");
  // Never reached, but it makes the function a coroutine. Without it, the exception would be
  // thrown at the call itself instead of inside the routine.
  co_return;
}

std::function<void(Stage&)> Showing(const QByteArray& qml) {
  return [qml](Stage& stage) { stage.Make("SceneObject { " + qml + " }"); };
}

std::function<void(Stage&)> Filling(const QString& text) {
  return [text](Stage&) {
    MessageLibrary::Instance().AddLibrary("MistakesTestText", text);
    // Only Min gets a value, so "{Min} to {Max}" leaves Max without one.
    MessageLibrary::GetTextString("MistakesTestText", {{"Min", 1}});
  };
}

}  // namespace

TEST(MistakesTest, EachKindFailsATestOnAStageUnlessItIsExpected) {
  const std::pair<const char*, std::function<void(Stage&)>> cases[] = {
      {"nowhere is not defined", Showing("Item { width: nowhere.width }")},
      {"DepositPageTitel", Showing(R"(Label { textKey: "DepositPageTitel" })")},
      {"undefined", Showing("Label { color: Skin.acent }")},
      {"acent", [](Stage&) { MessageLibrary::GetColor("acent"); }},
      {"check_cirle", Showing(R"(Icon { name: "check_cirle" })")},
      {"clos_e", Showing(R"(Icon { name: "close"; Component.onCompleted: name = "clos_e" })")},
      {"Max", Filling("{Min} to {Max}")},
      {"NoSuchText", Filling("{Min} {#NoSuchText}")},
      {"a handler: broken", [](Stage&) { Guarded("a handler", [] { throw std::runtime_error("broken"); }); }},
      {"a routine: broken", [](Stage&) { Forget("a routine", FailAtOnce()); }},
      {"nobody awaited", [](Stage&) { (void)FailAtOnce(); }},
  };
  for (const auto& [words, blunder] : cases) {
    // The stage is made and destroyed inside the macro, so failures that it reports at its end are
    // caught too.
    EXPECT_NONFATAL_FAILURE(
        {
          Stage stage;
          blunder(stage);
        },
        words);
    Stage stage;
    stage.Mistakes.Expect(words);
    blunder(stage);
  }
}

TEST(MistakesTest, AnExpectedOneHasToCome) {
  // The temporary stage dies at the end of this statement, still inside the macro, and by then the
  // expected mistake hasn't come.
  EXPECT_NONFATAL_FAILURE(Stage().Mistakes.Expect("never said"), "never said");
}
