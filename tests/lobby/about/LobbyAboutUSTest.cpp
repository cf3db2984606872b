/*
 * Checks the foot of the home page, where the site's own links stand next to buttons for its
 * social networks. The fixture writes links into the shared SiteSettingData and empties them
 * afterwards. GoToTheFoot then brings the section into view, which makes it ask the sandbox for
 * the communities. One test taps the buttons while a recorder stands in for the browser, the other
 * refuses the communities and expects the links to stay.
 */
#include <QScopeGuard>

#include "data/SiteSettingData.h"
#include "engine/OutsideAddress.h"
#include "lobby/HomeFixture.h"

namespace {

struct LobbyAboutUSTest : HomeFixture {
  static constexpr auto kCommunities = "/merchant-api/community/communityList";

  LobbyAboutUSTest() {
    // Five entries go in, but the first test expects three names: RTPSlots and Handshake don't
    // become links. HomeQuestions is shown as "Questions and answers", so a name can be the key of
    // a text.
    SiteSettingData::Instance().UpdateOtherLinkInfoDic(
        Json::Read<OrderedMap<OtherLinkInfoUnit>>(QByteArray(R"({
        "RTPSlots": {"name": "Reserved"}, "Handshake": {"name": "Reserved"},
        "a": {"name": "Responsible play", "linkType": "customLink", "link": "https://care.example/",
              "cover": "missing.png"},
        "b": {"name": "Nowhere", "linkType": "innerLink", "linkTarget": "deposit"},
        "c": {"name": "HomeQuestions", "linkType": "innerLink", "linkTarget": "FAQ", "cover": "link-star.png"}})")));
  }
  // The singleton outlives the fixture, so links left here would show up in later tests.
  ~LobbyAboutUSTest() override { SiteSettingData::Instance().UpdateOtherLinkInfoDic({}); }

  static LobbyAboutUS& About() { return *Home().LobbyAboutUS; }
  void GoToTheFoot() {
    // What loads after the first scroll can make the page longer, so the second round goes to the
    // new end.
    for (int round = 0; round < 2; ++round) {
      LayOutNow(Screen.Window.contentItem());
      Home().ScrollRect->SetNormalizedPosition({0, 0});
      AwaitHome();
    }
  }
};

TEST_F(LobbyAboutUSTest, TheLinksLeadOutsideOrToTheQuestions) {
  QStringList opened;
  // The comma notes the address and then returns true, which reports the link as opened.
  OutsideAddress::SetLauncher([&](const QUrl& url) { return opened << url.toString(), true; });
  // Declared after the list, the guard runs before the list is destroyed, so the launcher can't
  // write to a dead object.
  const auto restore = qScopeGuard([] { OutsideAddress::SetLauncher({}); });
  EXPECT_EQ(Sandbox.RequestCount(kCommunities), 0);
  GoToTheFoot();
  EXPECT_EQ(TextsIn(About().LinkListArea.Get(), "NameText").join(','),
            "Responsible play,Nowhere,Questions and answers");
  SaveWithPictures("lobby/about-us");

  // The button of a social network opens the site's own group there.
  TapOnPage((*About().SocialMediaBtns.begin())->UnitBtn.Get());
  // The player waits for the browser. A tap right after the first wouldn't count.
  Screen.Finger.TapAfter(500);
  // The link to the questions comes last, because its window covers the page that the other taps
  // need.
  for (const auto& link : About().OtherLinks) TapOnPage(link->UnitButton.Get());
  EXPECT_TRUE(Reaches("QNAWnd"));
  EXPECT_EQ(opened.join(' '), Sandbox.Url() + "/community/telegram https://care.example/");
}

TEST_F(LobbyAboutUSTest, TheLinksStayWhenTheCommunitiesAreRefused) {
  Refuse(kCommunities);
  GoToTheFoot();
  // Shows that the refusal was really met. Otherwise the hidden part could just be one that hasn't
  // asked yet.
  EXPECT_GT(Sandbox.RequestCount(kCommunities), 0);
  EXPECT_FALSE(About().FollowUs->isVisible());
  EXPECT_TRUE(About().LinkListArea->isVisible());
}

}  // namespace
