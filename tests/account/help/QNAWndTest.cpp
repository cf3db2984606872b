/*
 * Checks the page of questions with prepared replies: which answer is open after each tap, and
 * what stands there when the list is empty or refused.
 */
#include "account/AccountScreens.h"

namespace {

using FaqPage = AccountScreens;

TEST_F(FaqPage, OneAnswerIsOpenAtATime) {
  Answer(ApiPaths::GetPlayerFaq, R"([{"title":"C","content":"c","orderNum":3},
      {"title":"A","content":"a","orderNum":1},{"title":"B","content":"b","orderNum":1}])");
  Lobby().OpenQNAWnd();
  ASSERT_TRUE(Reaches("QNAWnd") && Reads("QuestionText", "A"));
  // This Tap reaches the last question, C, and Screen.Tap below the first, A. Opening A closes C,
  // and tapping A again closes it too.
  Tap("MainButton");
  EXPECT_TRUE(Reads("AnswerText", "c"));
  Screen.Tap("MainButton");
  EXPECT_TRUE(Reads("AnswerText", "a"));
  Screen.Tap("MainButton");
  EXPECT_TRUE(Reads("AnswerText", ""));
}

TEST_F(FaqPage, SaysWhenItIsEmptyOrHasFailed) {
  Answer(ApiPaths::GetPlayerFaq, "[]");
  Lobby().OpenQNAWnd();
  ASSERT_TRUE(Reaches("QNAWnd") && Shows("Nothing here yet"));
  Tap("BackButton");

  Sandbox.ClearFaults();
  Refuse(ApiPaths::GetPlayerFaq);
  Lobby().OpenQNAWnd();
  ASSERT_TRUE(Reaches("QNAWnd") && Shows("Not now"));
  Sandbox.ClearFaults();
  Tap("RetryButton");
  ASSERT_TRUE(Appears("MainButton"));
  LayOutNow(Screen.Window.contentItem());
  Screen.Tap("MainButton");
  Save("account/faq");
}

}  // namespace
