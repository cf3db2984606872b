/*
 * Checks how toasts fade, queue, drop repeats and translate server messages. Time is under the
 * control of the tests: they post texts, step the clock by exact amounts and compare the lines
 * that are visible at that moment. The amounts passed therefore add up over a test, and changing
 * one shifts all the checks after it.
 */
#include <QScopedValueRollback>

#include "data/UserNotices.h"
#include "shell/toasts/ToastWnd.h"
#include "support/fixtures/DialogFixture.h"
#include "support/watch/ConsoleLines.h"

struct ToastTest : DialogFixture {
  ToastTest() {
    Await(Dialogs().LoadToastWndAsync());
    // From here on the clock moves only when a test steps it, so fades can be checked at exact
    // moments.
    Clock::Instance().SetManual(UtcTime());
  }

  // Steps in frames of 10 ms, so that animations run through their stages instead of jumping. An
  // amount between two frames is rounded up: 15 would run two frames.
  static void Pass(int milliseconds) {
    for (int passed = 0; passed < milliseconds; passed += 10) {
      Clock::Instance().StepFrame(0.01);
    }
  }
  // The texts of the toast's lines, without those that have faded out.
  QStringList Lines() const {
    QStringList lines;
    for (const QQuickItem* line : Find("VerticalGroup")->childItems()) {
      if (line->isVisible() && line->opacity() > 0) lines << line->findChild<TextItem*>("ToastText")->Text();
    }
    return lines;
  }
  // Leaves the given number of lines, at 52 each, plus 10 to spare below the toast window's
  // offset. For 3 lines that is 3 * 52 + 10 = 166 of the area's height.
  void MakeRoomFor(int lines) {
    Dialogs().ToastWndInstance()->SetToastWndHeight(Find("UnitGroupRect")->height() - (lines * 52 + 10));
  }
};

TEST_F(ToastTest, FadesInStaysAndGoesWithoutTakingPressesOrFrames) {
  UserNotices::Toast("Not saved");
  Pass(100);
  EXPECT_LT(Find("ToastUnit")->opacity(), 1);
  EXPECT_FALSE(Find("ExclamationMark"));
  Pass(320);
  EXPECT_EQ(Find("ToastUnit")->opacity(), 1);
  // A toast that merely stands there must not keep the clock asking for frames; only the fades
  // may.
  EXPECT_FALSE(Clock::Instance().WantsFrames());

  // The prompt lies below the toast, and its close action leaves a note. The tap on the toast must
  // fall through to it.
  Dialogs().ShowLocalPopPrompt({.CloseAction = Note("reached"), .ShowCloseBtn = true});
  Tap("ToastUnit");
  EXPECT_EQ(Notes, QStringList{"reached"});

  // The passes now add up to 1990 ms, where the toast is still at full opacity. The next 430 lead
  // to 2420 ms, where it has faded out and been removed.
  Pass(1570);
  EXPECT_EQ(Find("ToastUnit")->opacity(), 1);
  Pass(430);
  EXPECT_FALSE(Find("ToastUnit"));
  EXPECT_FALSE(Clock::Instance().WantsFrames());
}

TEST_F(ToastTest, DropsTheEmptyTheTimelessAndAnUnwantedRepeat) {
  Dialogs().ShowToast("");
  Dialogs().ShowToast("never", 0);
  // While this window is open, a toast that comes in is dropped and not kept for later.
  Dialogs().ShowHttpErrorStatusWnd(500);
  Dialogs().ShowToast("told by the page");
  Dialogs().CloseHttpErrorStatusWnd();
  Dialogs().ShowToast("a");
  Dialogs().ShowToast("a");
  // The second "a" is dropped as a repeat, while the third argument lets this one through. After
  // "b" the last "a" no longer repeats its predecessor, which gives a, a, b, a.
  Dialogs().ShowToast("a", 2, true);
  Dialogs().ShowToast("b");
  Dialogs().ShowToast("a");
  Pass(600);
  EXPECT_EQ(Lines(), (QStringList{"a", "a", "b", "a"}));
  Pass(2400);
  // By now 3000 ms have passed and the earlier lines are gone. The fourth argument adds the
  // exclamation mark.
  Dialogs().ShowToast("a", 2, false, true);
  Pass(100);
  EXPECT_EQ(Lines(), QStringList{"a"});
  EXPECT_TRUE(Find("ExclamationMark"));

  // An equal text that comes while the first one is fading is shown.
  Pass(2000);
  Dialogs().ShowToast("a");
  Pass(500);
  EXPECT_EQ(Lines(), QStringList{"a"});
}

TEST_F(ToastTest, AServersChineseIsForThoseWhoReadIt) {
  const ConsoleLines log;
  const QString common = "Something went wrong. Please try again.";
  // The part before the bar is a key that is translated, the part after it is the server's own
  // text. An English reader sees the translation, and the Chinese goes to the log.
  Dialogs().ShowToast("CommonErrorMessage|系统繁忙");
  // Translates to the same words, so it needs the permission to repeat. It has no part after the
  // bar, hence the single log entry below.
  Dialogs().ShowToast("CommonErrorMessage", 2, true);
  Pass(300);
  EXPECT_EQ(Lines(), (QStringList{common, common}));
  EXPECT_EQ(log.All().filter("API Error"), QStringList{"API Error ： 系统繁忙"});

  Pass(3000);
  // Puts the former language back at the end of the scope, even if an assertion leaves the test
  // early.
  const QScopedValueRollback reader(VersionSetup::Version.UseLanguage, VersionInfo::Languages::Lang_zh_CN);
  Dialogs().ShowToast("CommonErrorMessage|系统繁忙");
  Pass(300);
  EXPECT_EQ(Lines(), QStringList{"系统繁忙"});
}

TEST_F(ToastTest, WhatDoesNotFitWaitsUntilAllLinesHaveGone) {
  MakeRoomFor(3);
  for (const char* text : {"1", "2", "3", "4", "5"}) Dialogs().ShowToast(text);
  Pass(150);
  // Lines enter one after the other, so at 150 ms the third is not visible yet although there is
  // room for it.
  EXPECT_EQ(Lines(), (QStringList{"1", "2"}));
  Pass(2350);
  // At 2500 ms the first two have gone, but "4" and "5" don't take their places. They come only
  // after "3" has left too, as seen at 2900 ms.
  EXPECT_EQ(Lines(), QStringList{"3"});
  Pass(400);
  EXPECT_EQ(Lines(), (QStringList{"4", "5"}));
}

TEST_F(ToastTest, AShortToastBehindALongOneHoldsNothingUp) {
  MakeRoomFor(2);
  Dialogs().ShowToast("long", 5);
  Dialogs().ShowToast("short", 1);
  Pass(2000);
  Dialogs().ShowToast("next");
  Pass(3600);
  // At 5600 ms the five-second line has gone as well. The short one ended long before it and must
  // not keep the queue waiting for an end that has already passed.
  EXPECT_EQ(Lines(), QStringList{"next"});
}

TEST_F(ToastTest, OneTallerThanTheAreaShowsAlone) {
  MakeRoomFor(2);
  const QString tall = QString("word ").repeated(80);
  for (const QString& text : {QString("before"), tall, QString("after")}) Dialogs().ShowToast(text);
  for (const QString& text : {QString("before"), tall, QString("after")}) {
    Pass(1000);
    EXPECT_EQ(Lines(), QStringList{text});
    Pass(1400);
    // The short texts have left by 2400 ms. The tall one of 400 characters is still there at that
    // point and gets another 4000 ms before the next text is due.
    if (text != tall) continue;
    EXPECT_EQ(Lines(), QStringList{text}) << "it takes longer to read";
    Pass(4000);
  }
}
