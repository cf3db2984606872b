/*
 * Drives the input fields by taps and keys on a stage and checks their text, their colours and the
 * child objects that come and go. MakeField builds one field under the name "Field", and the tests
 * then reach its parts by object name. The rules for phone numbers and mail come from Site, which
 * some tests change between two fields or while one is in use.
 */
#include "localization/MessageLibrary.h"
#include "ui/inputs/CallingCode.h"
#include "ui/inputs/FormFixture.h"
#include "ui/inputs/InputFieldRuleBubble.h"
#include "ui/inputs/MailPhoneInputField.h"
#include "ui/inputs/SmsCaptcha.h"

namespace {

struct InputFieldsTest : FormFixture {
  // The settings are pasted into the markup as they stand. Component chooses which component of
  // the built object is returned, so it has to be one that the type carries.
  template <class Component = InputFieldButton>
  Component* MakeField(const QByteArray& type, const QByteArray& settings = {}) {
    Make("SceneObject { anchors.fill: parent;" + type + " { objectName: 'Field'; width: 340;" + settings +
         "} }");
    return Unit<Component>("Field");
  }
  QColor ColorOf(const QString& name) const { return Find(name)->property("color").value<QColor>(); }
  // The field lies at the top of the stage, so a tap this far down takes the focus from it and
  // ends the editing.
  void TapBeside() { Finger.Tap(QPointF(10, 700)); }
};

TEST_F(InputFieldsTest, FrameAndTitleFollowTheEditingAndAMarkOfTheScreenStays) {
  auto* const field = MakeField("InputField", "title: 'Name'");
  int begun = 0;
  field->ActivateInputAction = [&] { ++begun; };
  EXPECT_EQ(ColorOf("FrameImage"), MessageLibrary::GetColor("line"));

  // The title belongs to the field: a tap on it begins the editing, and the four keys after it
  // don't begin it again.
  Tap("FieldTitle");
  Keys.Type("Asha");
  EXPECT_EQ(begun, 1);
  EXPECT_EQ(ColorOf("FrameImage"), MessageLibrary::GetColor("accent"));
  EXPECT_EQ(ColorOf("FieldTitle"), MessageLibrary::GetColor("b03"));

  // The colour is set from within the end of the editing, so the field may not put its resting
  // colour over it afterwards.
  field->EndInputAction = [&] { field->SetFirstFrameImageColor("danger"); };
  TapBeside();
  EXPECT_EQ(field->InputField->Text(), "Asha");
  EXPECT_EQ(ColorOf("FrameImage"), MessageLibrary::GetColor("danger"));
  EXPECT_EQ(ColorOf("FieldTitle"), MessageLibrary::GetColor("e09"));

  // With the switch off, the start of editing leaves the frame as it is, and the mark stays.
  field->IsSwitchFrameColor = false;
  field->ClickButton();
  EXPECT_EQ(ColorOf("FrameImage"), MessageLibrary::GetColor("danger"));
  // The complaint about an unknown key has to be announced before the call that causes it. The
  // frame then turns a middle grey.
  Mistakes.Expect("no such key");
  field->SetFirstFrameImageColor("no such key");
  EXPECT_EQ(ColorOf("FrameImage"), QColor::fromRgbF(0.5F, 0.5F, 0.5F));
}

TEST_F(InputFieldsTest, TheClearButtonEmptiesWhatMayBeEditedAndTheTypingGoesOn) {
  auto* const field = MakeField("InputField");
  // This start value tells a handler that never ran from one that ran and saw an empty field.
  QString whenCleaned = "not run";
  field->Clear->SetData([&] { whenCleaned = field->InputField->Text(); });
  EXPECT_FALSE(Find("ClearButton"));

  field->SetInputText("saved");
  // An empty text leaves the earlier one in place, and neither call begins the editing.
  field->SetInputText("");
  EXPECT_EQ(field->InputField->Text(), "saved");
  EXPECT_FALSE(field->InputField->IsEditing());
  field->InputField->SetReadOnly(true);
  field->ClickButton();
  EXPECT_FALSE(field->InputField->IsEditing());
  EXPECT_FALSE(Find("ClearButton"));

  field->InputField->SetReadOnly(false);
  // The keys follow the clear button without another tap on the field, so clearing must leave it
  // in editing. The second round shows that the button comes back once there is text again.
  for (const char* text : {"new", "newer"}) {
    Tap("ClearButton");
    EXPECT_EQ(whenCleaned, "");
    EXPECT_FALSE(Find("ClearButton"));
    Keys.Type(text);
    EXPECT_EQ(field->InputField->Text(), text);
  }
}

TEST_F(InputFieldsTest, ALongTextThatCannotBeEditedIsReadWhole) {
  TextFieldItem& input = *MakeField("InputField")->InputField;
  input.SetText("0x" + QString(40, 'a'));
  EXPECT_FALSE(Find("WholeText"));
  // The label with the whole text exists only while the field is read-only. These 42 characters
  // need two lines in it.
  input.SetReadOnly(true);
  const auto* const whole = qobject_cast<TextItem*>(Find("WholeText"));
  ASSERT_TRUE(whole);
  EXPECT_EQ(whole->lineCount(), 2);
  // The pointer taken above is used again, so the label has to change in place rather than be made
  // anew.
  input.SetContentType(TextFieldItem::ContentType::DecimalNumber);
  EXPECT_EQ(whole->lineCount(), 1) << "an amount in two lines reads as two";
}

TEST_F(InputFieldsTest, APasswordIsMaskedUntilTheEyeOpensAndStaysFromTheKeyboardsMemory) {
  TextFieldItem& input = *MakeField("PasswordField")->InputField;
  Tap("InputField");
  Keys.Type("pw");
  EXPECT_EQ(input.displayText(), "••");
  EXPECT_TRUE(Find("EyeClose") && !Find("EyeOpen"));

  // The tap on the eye doesn't end the editing: the "1" goes in without a new tap on the field.
  Tap("ShowPasswordBtn");
  Keys.Type("1");
  EXPECT_EQ(input.displayText(), "pw1");
  EXPECT_TRUE(Find("EyeOpen") && !Find("EyeClose"));
  // Showing the text must not drop this hint, which asks the keyboard not to store what is typed.
  EXPECT_TRUE(input.inputMethodHints() & Qt::ImhSensitiveData);
  Tap("ShowPasswordBtn");
  EXPECT_EQ(input.displayText(), "•••");
}

TEST_F(InputFieldsTest, TheEyeIsForWhatWasTypedNotForWhatWasRemembered) {
  auto* const field = MakeField("PasswordField");
  TextFieldItem& input = *field->InputField;
  input.SetText("remembered1");
  // The eye is opened first, so shielding has to mask the text again as well as take the button
  // away.
  Tap("ShowPasswordBtn");
  field->Eye->ShieldRemembered();
  EXPECT_TRUE(input.IsMasked() && !Find("ShowPasswordBtn"));
  Tap("InputField");
  // The cursor goes to the end so that "2" is added to the remembered text. As long as that text
  // is still part of the password, the eye stays away.
  Keys.Press(Qt::Key_End);
  Keys.Type("2");
  EXPECT_EQ(input.Text(), "remembered12");
  EXPECT_FALSE(Find("ShowPasswordBtn"));

  input.Deactivate();
  Tap("InputField");
  Keys.Type("new");
  // Undo would bring the remembered password back. It must do nothing here, nor after the eye is
  // opened below, where the old text would be readable.
  Keys.Press(Qt::Key_Z, Qt::ControlModifier);
  EXPECT_EQ(input.Text(), "new");
  Tap("ShowPasswordBtn");
  Keys.Press(Qt::Key_Z, Qt::ControlModifier);
  EXPECT_EQ(input.displayText(), "new");
}

TEST_F(InputFieldsTest, ThePhoneFieldHasTheCallingCodeUnlessTheSiteTakesMail) {
  Site().IsMail = true;
  auto* field = MakeField<PhoneCodeInputField>("PhoneField");
  Tap("InputField");
  // The space and the letter are dropped, which leaves 9876 behind the calling code. IsMail alone
  // doesn't open the field to addresses; IsMailServer has to be set too.
  Keys.Type("98 a76");
  EXPECT_EQ(field->AreaPhoneCode(), "+919876");
  EXPECT_EQ(field->TitleText->Text(), "Phone number");
  EXPECT_TRUE(Find("AreaCodeText"));
  // Both fields use the same object names, so the old one goes before the next is built.
  field->Destroy();

  Site().IsMailServer = true;
  field = MakeField<PhoneCodeInputField>("PhoneField");
  field->ClickButton();
  Keys.Type("a@b.co");
  EXPECT_EQ(field->PhoneCode(), "a@b.co");
  EXPECT_EQ(field->TitleText->Text(), "Phone number or email");
  EXPECT_FALSE(Find("AreaCodeText"));
}

TEST_F(InputFieldsTest, SwitchingBetweenPhoneAndMailEmptiesTheFieldAndChangesItsRules) {
  auto* const field = MakeField<MailPhoneInputField>("MailPhoneField");
  int switches = 0;
  QString heard;
  field->SwitchAction = [&] { ++switches; };
  field->SetInputOnValueChanged([&](const QString& text) { heard = text; });
  field->SetInputText("98");
  // The first choice of phone counts as a switch, but it must not empty a text that was put in
  // before it.
  Wait(0);
  EXPECT_EQ(switches, 1);
  const auto type = [&](const QString& text) {
    field->ClickButton();
    Keys.Type(text);
  };

  // The "x" is refused and ten digits join the "98", which makes twelve. That is over the site's
  // ten, yet nothing is cut off.
  type("x7654321012");
  EXPECT_EQ(heard, "987654321012") << "a part of it would be somebody else's number";
  Tap("SelectMailBtn");
  EXPECT_EQ(heard, "");
  EXPECT_TRUE(field->IsSelectMail() && Find("SelectMail") && !Find("SelectPhone") && !Find("AreaCodeText"));
  EXPECT_EQ(field->TitleText->Text(), "Email address");
  type(QString(40, 'm'));
  EXPECT_EQ(heard, QString(40, 'm'));
  // A second tap on the same button empties the field again and counts as the third switch.
  Tap("SelectMailBtn");
  EXPECT_EQ(heard, "");
  EXPECT_EQ(switches, 3);

  // Without a pattern there is no length to hold to, so forty digits stay.
  Site().PhonePattern.reset();
  Tap("SelectPhoneBtn");
  type(QString(40, '1'));
  EXPECT_EQ(heard, QString(40, '1'));
}

TEST_F(InputFieldsTest, ANumberLosesItsCallingCodeAndNothingElse) {
  auto* const field = MakeField<MailPhoneInputField>("MailPhoneField");
  // The code comes off only if a full number remains. 0091 (98765) 43210 leaves ten digits and
  // loses it, while +91 98765 4321 would leave nine and keeps it. 9198765432 is already a full
  // number that merely begins with 91, and +1 is another country's code.
  const std::pair<const char*, const char*> cases[] = {
      {"98765 43210", "9876543210"},        {"+91 98765-43210", "9876543210"},
      {"0091 (98765) 43210", "9876543210"}, {"919876543210", "9876543210"},
      {"9198765432", "9198765432"},         {"+1 202 555 0123", "+12025550123"},
      {"+91 98765 4321", "+91987654321"},   {"98765 43210, 91234 56789", "9876543210,9123456789"},
  };
  for (const auto& [given, kept] : cases) {
    for (const bool isPasted : {true, false}) {
      // The list of two numbers is tried as a paste only: typing is filtered key by key, a paste
      // is judged whole.
      if (!isPasted && QString(given).contains(',')) continue;
      field->InputField->SetText({});
      field->ClickButton();
      isPasted ? Keys.Paste(given) : Keys.Type(given);
      EXPECT_EQ(field->PhoneCode().toStdString(), kept) << given;
      EXPECT_EQ(SmsCaptcha::CheckPhoneCode(field->PhoneCode()), field->PhoneCode().size() == 10);
    }
  }

  // With no calling code for the site there is nothing to take off, so even the plus stays.
  Site().CountryCode.clear();
  EXPECT_EQ(CallingCode::TakenOff("+9876543210"), "+9876543210");
  Site().CountryCode = "91";

  // If the field also takes mail addresses, digits may be the beginning of one.
  Site().IsMail = Site().IsMailServer = true;
  field->Destroy();
  auto* const login = MakeField<PhoneCodeInputField>("PhoneField");
  for (const auto& [given, kept] : {std::pair("919876543210@example.com", "919876543210@example.com"),
                                    {"+91 98765 43210", "9876543210"},
                                    {"919876543210", "9876543210"}}) {
    login->InputField->SetText({});
    login->ClickButton();
    Keys.Type(given);
    // The number is read after the editing has ended, when no @ can follow any more. The same
    // twelve digits then lose their 91 alone and keep it in an address.
    TapBeside();
    EXPECT_EQ(login->PhoneCode().toStdString(), kept);
  }
}

TEST_F(InputFieldsTest, AScreenMayHideAFieldThatIsBeingEditedAndKeepsItsText) {
  auto* const field = MakeField<MailPhoneInputField>("MailPhoneField");
  int ended = 0;
  field->EndInputAction = [&] { ++ended; };
  field->ClickButton();
  Keys.Type("98");
  // Hiding ends the editing once, and the "1" typed meanwhile goes nowhere. Showing the field
  // again must neither end it a second time nor empty it.
  field->Hide();
  Keys.Type("1");
  field->Show();
  Wait(0);
  EXPECT_EQ(ended, 1);
  EXPECT_EQ(field->PhoneCode(), "98");
}

TEST_F(InputFieldsTest, ARuleShowsWhetherItIsMet) {
  auto* const rule = MakeField<InputFieldRuleBubble>("RuleBubble");
  rule->SetState(true);
  EXPECT_TRUE(Find("Correct") && !Find("Wrong"));
  EXPECT_EQ(ColorOf("Text"), MessageLibrary::GetColor("success"));
  // New data put the rule back to unmet, whatever state it had.
  rule->SetData("10 digits");
  EXPECT_TRUE(Find("Wrong") && !Find("Correct"));
  EXPECT_EQ(ColorOf("Text"), MessageLibrary::GetColor("danger"));
}

TEST_F(InputFieldsTest, ADragThatBeginsOnAFieldScrollsTheForm) {
  Make(R"(ScrollView {
    anchors.fill: parent
    Item { width: 390; height: 2000; InputField { objectName: "Field"; y: 400 } }
  })");
  Window.grabWindow();
  // The finger goes down 28 below the top of the field and moves up by 200, which takes the field
  // from 400 to 200 without opening it for editing.
  Drag({100, 428}, {0, -200});
  EXPECT_NEAR(Find("Field")->mapToScene({}).y(), 200, 1);
  EXPECT_FALSE(Unit<InputFieldButton>("Field")->InputField->IsEditing());
}

}  // namespace
