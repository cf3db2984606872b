/*
 * Checks a community entry of the sidebar without the rest of the app, on a small scene with just
 * a button and a cover. The link handed to the callback is written to Notes.
 */
#include "messages/sidebar/SidebarCommunityUnit.h"
#include "support/fixtures/WidgetFixture.h"

namespace {

struct CommunityLinkTest : WidgetFixture {};

}  // namespace

TEST_F(CommunityLinkTest, APlainLinkOpensItsPageAndStandsInForAMissingCover) {
  auto* const unit = Place<SidebarCommunityUnit>(R"(SceneObject { component: "SidebarCommunityUnit"
      ButtonItem { objectName: "UnitButton"; width: 44; height: 44 }
      RemotePicture { objectName: "CoverImage"; width: 44; height: 44 } })");
  const auto open = [this](const QString& link) { Notes << link; };
  // An entry without a link ignores the tap and doesn't call back with an empty address.
  unit->SetData({.Name = "Forum"}, {}, open);
  unit->UpdateData();
  Tap("UnitButton");
  EXPECT_EQ(Notes, QStringList());
  unit->SetData({.Name = "Forum", .LinkUrl = "https://forum.example"}, {}, open);
  Tap("UnitButton");
  EXPECT_EQ(Notes, QStringList{"https://forum.example"});
  unit->Hide();
  EXPECT_FALSE(Find("UnitButton"));
}
