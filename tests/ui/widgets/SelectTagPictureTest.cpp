/*
 * Loads pictures into a tag from a test server and checks its width and what shows when a picture
 * fails.
 */
#include "../pictures/PictureFixture.h"
#include "ui/widgets/SelectTag.h"

namespace {

using SelectTagPictureTest = PictureFixture;

TEST_F(SelectTagPictureTest, APictureGivesTheTagItsWidthAndAMissingOneShowsOnlyOnRequest) {
  Server.Reply("/wide.png", PictureAnswer(PictureBytes(Qt::red, {400, 100})));
  auto& tag = *Screen.Make("SelectTag {}")->GetComponent<SelectTag>();
  tag.SetData("Bank", {}).SetImage(Url("/wide.png"));
  ASSERT_TRUE(WaitUntil([&] { return tag.Image->HasPicture(); }));
  // The 400 by 100 picture is 96 wide at a height of 24; with 32 more the tag is 128 wide.
  EXPECT_EQ(tag.Object()->width(), 4 * 24 + 32);

  tag.SetImage(Url("/missing.png"));
  ASSERT_TRUE(WaitUntil([&] { return tag.Image->GetStatus() == PictureSlot::Failed; }));
  EXPECT_TRUE(Screen.Find("Text"));
  EXPECT_FALSE(Screen.Find("FailImage"));
  // The last argument turns the failure picture on, even for a picture that has already failed.
  tag.SetData("Bank", {}, {}, false, true);
  EXPECT_TRUE(Screen.Find("FailImage"));
  tag.SetImage({});
  EXPECT_FALSE(Screen.Find("FailImage"));
}

}  // namespace
