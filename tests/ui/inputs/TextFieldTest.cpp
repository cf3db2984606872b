/*
 * Checks one text field by taps, keys, pastes and events of an input method. The fixture
 * subscribes to four signals of Field and writes what they bring into Events in the order of
 * arrival. TakeEvents joins and empties that list, so a single string shows what was heard, in
 * which order and that nothing else came. What the rules let through depends on the content type,
 * the limit and whether the text was typed, pasted or set by code.
 */
#include <gtest/gtest.h>

#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "support/Wait.h"
#include "support/stage/Stage.h"

namespace {

using ContentType = TextFieldItem::ContentType;

struct TextFieldTest : testing::Test {
  TextFieldTest() {
    // Keys reach a field only in an active window, so nothing may begin before that.
    WaitUntil([&] { return Screen.Window.isActive(); });
    Screen.Make(R"(SceneObject {
      anchors.fill: parent
      TextField {
        objectName: "Field"; width: 300; placeholderKey: "PopLoginPhoneCode"
        IconButton { objectName: "Inside" }
      }
      TextField { objectName: "Next"; y: 100 }
      Button { objectName: "Outside"; y: 200 }
    })");
    Field = Screen.Find<TextFieldItem>("Field");
    Heard.push_back(Field->BeginEdit.Subscribe([&] { Events << "begin"; }));
    // A change is written as the bare text, without a word before it: "begin|a|ab" is one start
    // and two changes.
    Heard.push_back(Field->ValueChanged.Subscribe([&](const QString& text) { Events << text; }));
    Heard.push_back(Field->EndEdit.Subscribe([&](const QString& text) { Events << "end " + text; }));
    Heard.push_back(Field->Submitted.Subscribe([&](const QString& text) { Events << "submit " + text; }));
  }
  std::string TakeEvents() { return std::exchange(Events, {}).join('|').toStdString(); }

  Stage Screen;
  TextFieldItem* Field;
  QStringList Events;
  // Being the last member, it is destroyed first, so the handlers are gone before Events and the
  // stage that they use.
  std::vector<Subscription> Heard;
};

TEST_F(TextFieldTest, EditingBeginsWithATapAndEndsOnce) {
  EXPECT_EQ(Field->Placeholder(), "Phone number");
  Screen.Keys.Type("lost");
  Screen.Tap("Field");
  Screen.Keys.Type("a");
  // This button is a child of the field, so a tap on it leaves the editing on. The one outside
  // ends it, and the keys after that are lost.
  Screen.Tap("Inside");
  Screen.Keys.Type("b");
  Screen.Tap("Outside");
  Screen.Keys.Type("lost");
  EXPECT_EQ(TakeEvents(), "begin|a|ab|end ab");

  Field->Activate();
  Screen.Keys.Press(Qt::Key_Tab);
  EXPECT_TRUE(Screen.Find<TextFieldItem>("Next")->IsEditing());
  Field->Activate();
  // Hiding the field ends the editing just as Tab does, and with one event only.
  Field->setVisible(false);
  Screen.Keys.Type("lost");
  EXPECT_EQ(TakeEvents(), "begin|end ab|begin|end ab");
}

TEST_F(TextFieldTest, EnterLeadsThroughTheEmptyFieldsOfAFormAndThenSubmits) {
  // Answer1 is already filled, so Enter has to pass over it. The falling z reverses the stacking,
  // so the way through the form can't be taken from that.
  Screen.Make(R"(PopupFrame { id: popup
    ScrollView { objectName: "Form"; width: 300; height: 200
      Column {
        Repeater { model: 6; TextField { z: -index; objectName: "Answer" + index; height: 60; text: index == 1 ? "known" : "" } }
      } }
  })");
  // The column places its fields only when a frame is drawn, and their order and offsets depend on
  // it.
  Screen.Window.grabWindow();
  const auto answer = [&](int index) {
    return Screen.Find<TextFieldItem>("Answer" + QString::number(index));
  };
  QStringList submitted;
  std::vector<Subscription> heard;
  for (int index = 0; index < 6; ++index)
    heard.push_back(answer(index)->Submitted.Subscribe([&](const QString& text) { submitted << text; }));
  answer(0)->Activate();
  for (const int next : {2, 3, 4, 5}) {
    Screen.Keys.Type("a");
    Screen.Keys.Press(Qt::Key_Return);
    ASSERT_TRUE(answer(next)->IsEditing()) << next;
  }
  EXPECT_TRUE(submitted.isEmpty());
  const auto* const form = Screen.Find<ScrollViewItem>("Form");
  // Six fields of 60 make 360 in a view of 200, so the last one starts out of sight. The form has
  // to scroll by 160, its whole range, to show it.
  EXPECT_TRUE(WaitUntil([&] { return form->Offset().y() == form->Range().y(); }));
  Screen.Keys.Type("last");
  Screen.Keys.Press(Qt::Key_Return);
  EXPECT_EQ(submitted, QStringList{"last"});
  EXPECT_FALSE(answer(5)->IsEditing());
}

TEST_F(TextFieldTest, EditingLastsWhileThePlayerIsInAnotherProgram) {
  Screen.Tap("Field");
  QWindow other;
  other.show();
  other.requestActivate();
  // The focus has to be gone as well, or the test would prove nothing. Its loss to another window
  // must not be told as an end.
  ASSERT_TRUE(WaitUntil([&] { return other.isActive() && !Field->hasActiveFocus(); }));
  Screen.Window.requestActivate();
  ASSERT_TRUE(WaitUntil([&] { return Screen.Window.isActive(); }));
  Screen.Keys.Type("1");
  EXPECT_EQ(TakeEvents(), "begin|1");
}

TEST_F(TextFieldTest, WhatAnInputMethodComposesGoesByTheSameRules) {
  // The replaced length counts UTF-16 units just before the cursor, as Qt's commit string does.
  const auto send = [&](const QString& composing, const QString& done, int replaced = 0) {
    QInputMethodEvent event(composing, {});
    event.setCommitString(done, -replaced, replaced);
    QCoreApplication::sendEvent(Screen.Window.focusObject(), &event);
  };
  Field->SetCharacterLimit(3);
  Screen.Tap("Field");
  // Text that is still being composed hides the placeholder but isn't told as a change.
  send("ni", {});
  EXPECT_FALSE(Field->findChild<QQuickItem*>("Placeholder")->isVisible());
  send({}, "你");
  send({}, "好吗呢");
  // Two units are replaced, which leaves one. An emoji takes two, so one fits into the limit of
  // three, and the second is dropped whole rather than split.
  send({}, "😀😀", 2);
  EXPECT_EQ(TakeEvents(), "begin|你|你好吗|你😀");
}

TEST_F(TextFieldTest, AReadOnlyFieldTakesNoTap) {
  Field->SetReadOnly(true);
  Screen.Tap("Field");
  Screen.Keys.Type("a");
  EXPECT_EQ(TakeEvents(), "");
}

TEST_F(TextFieldTest, KeepsOfTypedAndPastedTextWhatItsRulesAllow) {
  // Typing is filtered key by key, while a paste is judged whole. 98O65 loses its letter when
  // typed but stays as it is when pasted, and 20.555 is typed as 20.55 but refused as a paste,
  // since cutting it would make another amount. With both separators present the last is the
  // decimal one, so 1.000,50 becomes 1000.50. One that repeats, as in 2.500.000, only groups.
  const struct {
    ContentType Type;
    int Limit;
    QString Input, Typed, Pasted;
  } cases[] = {
      {ContentType::Standard, 0, "a b", "a b", "a b"},
      {ContentType::Standard, 2, "abc", "ab", "ab"},
      {ContentType::PhoneNumber, 0, "(11) 98-765", "1198765", "1198765"},
      {ContentType::PhoneNumber, 0, "98O65", "9865", "98O65"},
      {ContentType::PhoneNumber, 0, "\u202a+1 98\u202c", "+198", "+198"},
      {ContentType::PhoneNumber, 0, "১২३๔", "1234", "1234"},
      {ContentType::DecimalNumber, 0, "R$ 10,50", "10.50", "10.50"},
      {ContentType::DecimalNumber, 0, "1,000.5", "1000.5", "1000.5"},
      {ContentType::DecimalNumber, 0, "1,50,000", "150000", "150000"},
      {ContentType::DecimalNumber, 0, "2,500,000", "2500000", "2500000"},
      {ContentType::DecimalNumber, 0, "1.000,50", "1000.50", "1000.50"},
      {ContentType::DecimalNumber, 0, "2.500.000", "2500000", "2500000"},
      {ContentType::DecimalNumber, 0, "20.555", "20.55", ""},
      {ContentType::DecimalNumber, 0, "0,125", "0.12", ""},
      {ContentType::DecimalNumber, 4, "12345", "1234", ""},
      {ContentType::DecimalNumber, 0, "1.5.0", "1.50", ""},
      {ContentType::Alphanumeric, 0, "12-3 Z", "123Z", "123Z"},
      {ContentType::Alphanumeric, 0, "aé1", "a1", "aé1"},
      {ContentType::EmailAddress, 0, " a@b.co ", "a@b.co", "a@b.co"},
      {ContentType::EmailAddress, 0, "a b@c.co", "ab@c.co", "a b@c.co"},
      {ContentType::Password, 0, "p ä!", "p ä!", "p ä!"},
  };
  Screen.Tap("Field");
  for (const auto& each : cases) {
    Field->SetContentType(each.Type);
    Field->SetCharacterLimit(each.Limit);
    Field->SetText({});
    Screen.Keys.Type(each.Input);
    EXPECT_EQ(Field->Text().toStdString(), each.Typed.toStdString());
    // The typed text has to go first, or the paste would be added to it.
    Field->SetText({});
    Screen.Keys.Paste(each.Input);
    EXPECT_EQ(Field->Text().toStdString(), each.Pasted.toStdString());
  }
}

TEST_F(TextFieldTest, ARefusedKeyChangesNothingAndCodeIsNotFiltered) {
  Field->SetContentType(ContentType::PhoneNumber);
  Field->SetCharacterLimit(3);
  // Text from code is held to neither the characters nor the limit, so these five stay, and
  // nothing is heard.
  Field->SetTextWithoutNotify("1,000");
  Field->Activate();
  // The field is over its limit, so the key is refused without an event. Backspace still works and
  // gives 1,00.
  Screen.Keys.Type("7");
  Screen.Keys.Press(Qt::Key_Backspace);
  Screen.Keys.Press(Qt::Key_A, Qt::ControlModifier);
  // The refused "x" must leave the selection alone; only the "1" replaces it. An empty text
  // between 1,00 and 1 would show that it didn't.
  Screen.Keys.Type("x123");
  Screen.Keys.Press(Qt::Key_Home);
  Screen.Keys.Type("9");
  EXPECT_EQ(TakeEvents(), "begin|1,00|1|12|123");
}

TEST_F(TextFieldTest, AHandlerMayPutTheTextBackAndTheTypingGoesOnInItsPlace) {
  const Subscription noX = Field->ValueChanged.Subscribe([&](const QString& text) {
    // SetText is called while the change is still being told, so a second change runs inside the
    // first.
    if (text.contains('x')) Field->SetText(QString(text).remove('x'));
  });
  QString heardLast;
  // It subscribes after the handler above, and must end with the corrected text, not with the one
  // that still has the x.
  const Subscription later = Field->ValueChanged.Subscribe([&](const QString& text) { heardLast = text; });
  Screen.Tap("Field");
  Screen.Keys.Type("axdx");
  EXPECT_EQ(heardLast.toStdString(), "ad");
  Screen.Keys.Press(Qt::Key_Left);
  // The cursor stands before the "d". If putting the text back moved it to the end, the "c" would
  // land there and give abdc.
  Screen.Keys.Type("bxc");
  EXPECT_EQ(Field->Text().toStdString(), "abcd");
}

TEST_F(TextFieldTest, ALongTextShowsItsBeginningOnceItIsLeft) {
  Field->SetText("+91 98765 43210, 91234 56789, 99999 00000");
  // The picture is taken before the first editing. The last comparison therefore covers both the
  // scrolled text and the cursor.
  const QImage untouched = Screen.Window.grabWindow();
  Field->Activate();
  Screen.Keys.Press(Qt::Key_End);
  EXPECT_NE(Screen.Window.grabWindow(), untouched);
  Field->Deactivate();
  EXPECT_EQ(Screen.Window.grabWindow(), untouched);
}

TEST_F(TextFieldTest, TabPassesOverFieldsThatAreCovered) {
  // The popup lies over the fixture's fields. Tab has to stay among its own, leave out the
  // read-only one and go round from the last to the first.
  Screen.Make(R"(PopupFrame {
    Column {
      TextField { objectName: "First" }
      TextField { readOnly: true }
      TextField { objectName: "Second" }
    }
  })");
  Screen.Window.grabWindow();
  const auto tab = [&](Qt::Key key) {
    Screen.Keys.Press(key);
    return Screen.Window.activeFocusItem()->objectName().toStdString();
  };
  EXPECT_EQ(tab(Qt::Key_Tab), "First");
  EXPECT_EQ(tab(Qt::Key_Tab), "Second");
  EXPECT_EQ(tab(Qt::Key_Tab), "First");
  EXPECT_EQ(tab(Qt::Key_Backtab), "Second");
  // This popup has no field to go to, and those below it are covered, so the focus stays where it
  // was.
  Screen.Make("PopupFrame {}");
  EXPECT_EQ(tab(Qt::Key_Tab), "Second");
  EXPECT_EQ(TakeEvents(), "");
}

TEST_F(TextFieldTest, ADragSelectsOnlyWhileEditing) {
  Field->SetText("some words");
  const auto dragAcross = [&] {
    Screen.Finger.Press({4, 26});
    Screen.Finger.Move({200, 26});
    Screen.Finger.Release({200, 26});
  };
  // Before the editing the same drag selects nothing, so the selection below can come only from
  // the field being active.
  dragAcross();
  EXPECT_EQ(Field->selectedText(), "");
  Field->Activate();
  dragAcross();
  EXPECT_EQ(Field->selectedText(), "some words");
}

}  // namespace
