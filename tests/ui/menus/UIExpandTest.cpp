/*
 * Drives a menu that builds rows and folding groups from a list of entries. The fixture places one
 * menu whose only template is "Row"; tests hand it entries through SetData, tap rows by name and
 * read positions and heights as multiples of a row. Frames come only from Pass and Rows, so a test
 * can stop halfway through a fold. The last test places two ready-made row styles by themselves
 * and checks that they show their record and run its action.
 */
#include "ui/menus/UIExpand.h"

#include "engine/scene/ContentBox.h"
#include "engine/scene/TextItem.h"
#include "support/fixtures/WidgetFixture.h"
#include "ui/menus/UIExpandContainer.h"
#include "ui/menus/UIExpandUnitStyles.h"

namespace {

int redraws = 0;

class NamedUnit : public RecordUnit<QString> {
  Part<TextItem> NameText{this, "NameText"};

  void Show(const QString& name) override {
    // Counts drawings over all units, so a test sets the counter to 0 after the menu is built and
    // then sees only the redraws it caused.
    ++redraws;
    NameText->SetText(name);
    // The object takes the name of its record, which is how Find and Tap reach a row. After an
    // update the row is found under its new name.
    Object()->setObjectName(name);
  }
};
REGISTER_COMPONENT(NamedUnit);

// The height that the tests expect of one row. With a spacing of 0, positions and heights are
// whole multiples of it.
constexpr double kRow = 52;

struct UIExpandTest : WidgetFixture {
  static ExpandEntry Entry(const QString& name) { return MakeExpandEntry("Row", name); }
  static ExpandEntry Group(const QString& name, ExpandEntries entries) {
    return MakeExpandGroup("Row", name, std::move(entries));
  }
  // The menu's height in rows, once everything has come to rest. Lays the items out as drawn frames would.
  double Rows() const {
    // Laying out may start new motion, so frame and layout alternate until nothing asks for
    // another frame. A motion without an end would keep this loop running for ever.
    do {
      Pass(0.016);
      LayOutNow(Page);
    } while (WantsFrames());
    return Menu->Object()->height() / kRow;
  }

  // The template's name must equal the key that Entry and Group pass, and its component the class
  // registered above; otherwise the entries would build no NamedUnit.
  UIExpand* Menu = Place<UIExpand>(R"(ExpandMenu {
      width: 300; spacing: 0
      Template { objectName: "Row"; ExpandRow { component: "NamedUnit" } } })");
};

TEST_F(UIExpandTest, BuildsKnownEntriesInOrderAndReplacesThem) {
  Menu->SetData({Entry("a"), MakeExpandEntry("Unknown"), Entry("b")});
  // The entry with the unknown key leaves no gap: "b" lies at 52, not at 104.
  EXPECT_EQ(Find("b")->y(), kRow);
  Menu->SetData({Entry("c")});
  EXPECT_FALSE(Find("a"));
  EXPECT_EQ(Find("c")->y(), 0);
  EXPECT_EQ(Menu->Object()->height(), kRow);
}

TEST_F(UIExpandTest, TheKeyDecidesWhatAnEntryBecomes) {
  // The last argument gives this group the key of a plain row. It becomes a unit with that key,
  // and "inside" takes no room: two rows in all, with "b" directly below "a".
  Menu->SetData({MakeExpandGroup("Row", QString("a"), {Entry("inside")}, "Row"), Entry("b")});
  EXPECT_EQ(Find("b")->y(), kRow);
  EXPECT_EQ(Rows(), 2);
  EXPECT_EQ(SceneObject::Of(Find("a"))->GetComponent<UIExpandUnit>()->TypeKey(), "Row");
}

TEST_F(UIExpandTest, GroupsFoldInATenthOfASecondAndFollowTheGroupsInside) {
  Menu->SetData({Group("outer", {Entry("a"), Group("inner", {Entry("b"), Entry("c")})}), Group("empty", {})});
  auto* const outer = SceneObject::Of(Menu->Content->childItems().first())->GetComponent<UIExpandContainer>();
  outer->OnActionSwitchExpandSubContainered = Note("toggled");
  // A group without entries has nothing to unfold, so the tap must not start any motion.
  Tap("empty");
  EXPECT_FALSE(WantsFrames());
  EXPECT_FALSE(Find("a"));

  Tap("outer");
  Pass(0.05);
  // The outer group holds two rows, "a" and "inner". After 0.05 of 0.1 seconds half of their
  // height is open, which is one row.
  EXPECT_NEAR(outer->UIExpandSubContainer->height(), kRow, 0.01);
  // Four rows are outer, "a", inner and empty. Opening inner adds "b" and "c" to make six, and the
  // outer container has to grow with it.
  EXPECT_EQ(Rows(), 4);
  Tap("inner");
  EXPECT_EQ(Rows(), 6);
  Tap("outer");
  EXPECT_EQ(Rows(), 2);
  // The callback belongs to the outer group alone: it ran when that opened and when it shut, but
  // not for the tap on inner.
  EXPECT_EQ(Notes.size(), 2);
}

TEST_F(UIExpandTest, AGroupShutsWhenItIsHiddenOrEmptied) {
  Menu->SetData({Group("group", {Entry("a")})});
  Tap("group");
  Pass(0.05);
  // The page is hidden in the middle of the unfolding. The group has to drop the motion and be
  // shut when the page returns, not carry on from half its height.
  Page->SetActive(false);
  EXPECT_FALSE(WantsFrames());
  Page->SetActive(true);
  EXPECT_EQ(Rows(), 1);

  Tap("group");
  EXPECT_EQ(Rows(), 2);
  // Here the entry's object is destroyed behind the menu's back, without SetData. The group must
  // notice that it has become empty and shut itself.
  SceneObject::Of(Find("a"))->Destroy();
  EXPECT_EQ(Rows(), 1);
  EXPECT_FALSE(Find<UIExpandSubContainer>("UIExpandSubContainer")->IsExpand());
}

TEST_F(UIExpandTest, AChangedEntryRedrawsOnceAlsoInAPanelThatIsShut) {
  const ExpandEntry entry = Entry("a");
  Menu->SetData({entry});
  redraws = 0;
  // Two changes before the next frame end in one drawing, which shows the later value. The waiting
  // redraw doesn't count as motion, so WantsFrames stays false.
  entry->UpdateViewData(QString("b"));
  entry->UpdateViewData(QString("c"));
  EXPECT_FALSE(WantsFrames());
  Pass(0.1);
  EXPECT_EQ(redraws, 1);
  EXPECT_TRUE(Find("c"));

  // A hidden page doesn't hold the redraw back: the count rises to 2 before the page is shown
  // again.
  Page->SetActive(false);
  entry->UpdateViewData(QString("d"));
  Pass(0.1);
  EXPECT_EQ(redraws, 2);
  Page->SetActive(true);
  Pass(0.1);
  EXPECT_TRUE(Find("d"));

  entry->UpdateViewData(QString("e"));
  // The row goes before its pending redraw is due, so "e" is never drawn. The count of 2 also
  // shows that making the page active again caused no drawing of its own.
  Menu->SetData({});
  Pass(0.1);
  EXPECT_EQ(redraws, 2);
  // Asking for the wrong type throws, whereas an entry that was made without data gives a null
  // pointer.
  EXPECT_THROW(entry->GetViewData<int>(), std::bad_any_cast);
  EXPECT_EQ(MakeExpandEntry("Row")->GetViewData<int>(), nullptr);
}

}  // namespace

TEST_F(UIExpandTest, TheTwoFurtherStylesShowTheirRecordAndRunItsAction) {
  auto* const first = Place<UIExpandUnitStyle01>(R"(SceneObject { component: "UIExpandUnitStyle01"
      ButtonItem { objectName: "UnitButton"; width: 99; height: 44 }
      UIGradient { objectName: "BackgroundImageGradient" }
      Picture { objectName: "TextureImage" } Picture { objectName: "IconImage" }
      Label { objectName: "NameText" } Item { objectName: "ReddotObj" } })");
  first->SetBindData(MakeExpandEntry("", UIExpandUnitStyle01ViewData{.OnClickAction = Note("first"),
                                                                     .Name = "Wheel",
                                                                     .BackgroundImageColor01 = "accent",
                                                                     .BackgroundImageColor02 = "danger"}));
  first->InitializeView();
  EXPECT_EQ(first->NameText->Text(), "Wheel");
  EXPECT_EQ(first->BackgroundImageGradient->Color2Key(), "danger");
  // The markup declares this item, so finding nothing means that it isn't on show for a record
  // that asks for no dot.
  EXPECT_FALSE(Find("ReddotObj"));
  Tap("UnitButton");

  auto* const second = Place<UIExpandUnitStyle02>(R"(SceneObject { component: "UIExpandUnitStyle02"
      ButtonItem { objectName: "UnitButton"; width: 99; height: 44 }
      RemotePicture { objectName: "IconImage" } Label { objectName: "NameText" }
      Item { objectName: "TipObject"; Label { objectName: "TipText" } } })");
  second->SetBindData(MakeExpandEntry(
      "", UIExpandUnitStyle02ViewData{.OnClickAction = Note("second"), .Name = "News", .TipCount = 3}));
  second->InitializeView();
  // The count of 3 appears as the text "3", hence "News3" for both labels together.
  EXPECT_EQ(second->NameText->Text() + second->TipText->Text(), "News3");
  Tap("UnitButton");
  EXPECT_EQ(Notes, (QStringList{"first", "second"}));
}
