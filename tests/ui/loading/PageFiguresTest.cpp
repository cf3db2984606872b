/*
 * Puts a page's figures through loads, writes and player events, then checks the page's "phase"
 * property and how often a renewal is asked for. A load has two halves: Begin returns a value that
 * goes back into Take together with whether the reply came. What happens between the halves
 * matters, because a write or an event there can leave the figures outdated as soon as they are
 * taken. The tests run the posted calls with Settle before they count renewals after an event.
 */
#include "ui/loading/PageFigures.h"

#include <gtest/gtest.h>

#include "data/Balance.h"
#include "data/PlayerInformation.h"
#include "engine/Unasked.h"
#include "services/WriteUnderWay.h"
#include "support/Wait.h"
#include "support/stage/Stage.h"
#include "ui/UIComponent.h"

namespace {

class OfferPage : public UIComponent {
 public:
  PageFigures Figures{this};
};
REGISTER_COMPONENT(OfferPage);

struct PageFiguresTest : testing::Test {
  QString Phase() const { return page->Object()->property("phase").toString(); }
  // Does both halves of a load at once; with comes false it is a load that failed. The result is
  // Take's, which is false for a failure even where older figures stay on show as "ready".
  bool Load(bool comes = true) { return figures.Take(figures.Begin(), comes); }
  // The write lasts as long as the local object, so the flag has to be set before the closing
  // brace ends it.
  void Write(bool wasNeverSent = false) {
    WriteUnderWay write;
    write.WasNeverSent = wasNeverSent;
  }
  // Waits until all calls that have been posted so far have run.
  void Settle() {
    bool isPast = false;
    // This call is posted last, so when it has run, the ones posted before it have run too.
    PostToMain([&] { isPast = true; });
    WaitUntil([&] { return isPast; });
  }

  Stage stage;
  std::shared_ptr<OfferPage> page =
      stage.Make(R"(SceneObject { component: "OfferPage"; property string phase: "loading" })")
          ->FindComponent<OfferPage>();
  PageFigures& figures = page->Figures;
};

}  // namespace

TEST_F(PageFiguresTest, StayAfterAFailureUntilAWriteMayHaveChangedThem) {
  EXPECT_FALSE(Load(false));
  EXPECT_EQ(Phase(), "failed");
  {
    // Applies to the Begin in this block: a load that nobody asked for leaves "failed" on show,
    // while the same call after the block turns it into "loading".
    const Unasked unasked;
    figures.Begin();
  }
  EXPECT_EQ(Phase(), "failed") << "nobody waits";
  figures.Begin();
  EXPECT_EQ(Phase(), "loading");

  EXPECT_TRUE(Load());
  // A write that was never sent can't have changed anything, so the figures just loaded survive
  // the failed load that follows.
  Write(true);
  EXPECT_FALSE(Load(false));
  EXPECT_EQ(Phase(), "ready");

  const auto before = figures.Begin();
  Write();
  EXPECT_TRUE(figures.Take(before, true));
  EXPECT_FALSE(Load(false));
  EXPECT_EQ(Phase(), "failed") << "they were asked for before the write";
}

TEST_F(PageFiguresTest, OfAPageThatHasGoneAreLeftAlone) {
  int renewals = 0;
  figures.RenewBy([&] { ++renewals; });
  // The optional lets the write end at a chosen moment, here after the page is destroyed. With a
  // living page the same order brings one renewal, as the second case of the next test shows.
  std::optional<WriteUnderWay> write(std::in_place);
  Load();
  page->Destroy();
  write.reset();
  Settle();
  EXPECT_EQ(renewals, 0);
}

TEST_F(PageFiguresTest, AreLoadedAnewWhenTheyMayHaveChanged) {
  PlayerInformation& player = PlayerInformation::Instance();
  std::optional<WriteUnderWay> write;
  int renewals = 0;
  const struct {
    const char* What;
    std::function<void()> Happens;
    int Renewals = 1;
  } cases[] = {
      {"a whole write is its own screen's matter", [&] { Write(); }, 0},
      {"a write that ends after the load", [&] { write.emplace(), Load(), write.reset(); }},
      {"a write that ends during the load",
       [&] {
         // The write ends between Begin and Take, so the reply may have been read before or after
         // it and can't be relied on.
         write.emplace();
         const auto load = figures.Begin();
         write.reset();
         figures.Take(load, true);
       }},
      {"the word of a login", [&] { player.LoginStateChange.Raise(); }},
      {"money that moves out of sight",
       [&] {
         page->Object()->SetActive(false);
         player.PlayerInfoDataCallBack.Raise();
         page->Object()->SetActive(true);
       }},
      {"money that moves in sight", [&] { player.PlayerInfoDataCallBack.Raise(); }},
      {"balances that can't be read anew", [] { BalanceInDoubt().Raise(); }},
      {"money that moves again and again during a load",
       [&] {
         // Three events fall into one load, yet one renewal is expected, not three.
         const auto load = figures.Begin();
         for (int times = 0; times < 3; ++times) player.PlayerInfoDataCallBack.Raise();
         figures.Take(load, true);
       }},
      {"many writes in a row, each of which moves money",
       [&] {
         // Each write begins before the one before it ends, seven in all, so some write is under
         // way until the last reset. Settle runs after every handover, so a renewal that came too
         // early would show up in the check for 0.
         std::optional<WriteUnderWay> next(std::in_place);
         for (int times = 0; times < 3; ++times) {
           player.PlayerInfoDataCallBack.Raise();
           write.emplace(), next.reset(), Settle();
           next.emplace(), write.reset(), Settle();
         }
         EXPECT_EQ(renewals, 0);
         next.reset();
       }},
      {"a game",
       [&] {
         player.EnterPlayGameWndCallBack.Raise();
         page->Object()->SetActive(false);
         page->Object()->SetActive(true);
       }},
      {"a visitor who was refused", [&] { PlayerInformation::EndSession(); }, 0},
      {"another player",
       [&] {
         // Checked before anything is settled: the former player's figures must leave the screen
         // at once, not when the renewal runs.
         PlayerInformation::BeginSession("sid");
         EXPECT_EQ(Phase(), "loading");
       }},
  };
  // Begins a load but doesn't take it; the Load at the start of the next case begins a fresh one.
  figures.RenewBy([&] {
    EXPECT_TRUE(Unasked::IsNow());
    ++renewals;
    figures.Begin();
  });
  player.PlayerInfoDataCallBack.Raise();
  EXPECT_EQ(renewals, 0) << "nobody has asked for them yet";
  for (const auto& [what, happens, expected] : cases) {
    SCOPED_TRACE(what);
    Load();
    // Reset after the Load, so that just the renewals caused by the case itself are counted.
    renewals = 0;
    happens();
    Settle();
    EXPECT_EQ(renewals, expected);
  }
  PlayerInformation::EndSession();

  Load();
  player.PlayerInfoDataCallBack.Raise();
  EXPECT_FALSE(Load(false));
  EXPECT_EQ(Phase(), "failed") << "what is shown was read before the money has moved";
}
