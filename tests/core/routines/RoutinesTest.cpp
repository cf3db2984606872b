#include <gtest/gtest.h>

#include "core/routines/ParallelRoutine.h"
#include "core/routines/VirtualProgress.h"

namespace {

struct RoutinesTest : testing::Test {
  RoutinesTest() { Clock::Instance().SetManual({}); }
  ~RoutinesTest() override { Clock::Instance().SetReal(); }

  // A routine that lasts so many milliseconds and returns that number. One of 20 fails.
  ParallelRoutine<int>::Routine Lasting(int milliseconds) {
    return std::bind_front(&RoutinesTest::Last, this, milliseconds);
  }
  Task<int> Last(int milliseconds, std::stop_token token) {
    co_await Delay(milliseconds);
    if (token.stop_requested()) Stopped << milliseconds;
    if (milliseconds == 20) throw std::runtime_error("failed");
    co_return milliseconds;
  }

  QList<int> Stopped;
  ParallelRoutine<int> Parallel;
};

TEST_F(RoutinesTest, AllRunSideBySideAndKeepTheirOrder) {
  EXPECT_TRUE(Parallel.All().IsDone());
  const Task<> all = Parallel.AddTask(Lasting(30)).All({Lasting(20), Lasting(10)});
  Clock::Instance().Advance(30);
  ASSERT_TRUE(all.IsDone());
  EXPECT_EQ(Parallel.Values, (std::vector<std::optional<int>>{30, std::nullopt, 10}));
}

TEST_F(RoutinesTest, TheFirstAcceptableResultWinsAndStopsTheRest) {
  Parallel.Filter([](int result) { return result > 10; });
  const Task<> race = Parallel.Race({Lasting(40), Lasting(30), Lasting(20), Lasting(10)});
  Clock::Instance().Advance(30);
  EXPECT_TRUE(race.IsDone());
  Clock::Instance().Advance(10);
  EXPECT_EQ(Parallel.Value, 30);
  EXPECT_EQ(Stopped, QList{40});

  const Task<> second = Parallel.Race();
  Clock::Instance().Advance(40);
  EXPECT_TRUE(second.IsDone());
  EXPECT_FALSE(Parallel.Value);
}

TEST_F(RoutinesTest, AVirtualProgressWaitsAtItsCeiling) {
  VirtualProgress progress;
  QList<float> figures;
  const auto watch = progress.OnProgressChange.Subscribe([&](float figure) { figures << figure; });
  progress.VirtualProgressMaximumAllowed = 25;
  progress.UpdateProgress();
  Clock::Instance().Advance(1500);
  progress.VirtualProgressMaximumAllowed = 100;
  Clock::Instance().Advance(500);
  progress.Stop();
  Clock::Instance().Advance(5000);
  progress.UpdateProgress();
  progress.VirtualProgressMaximumAllowed = 40;
  Clock::Instance().Advance(5000);
  EXPECT_EQ(figures, (QList<float>{10, 20, 25, 25, 35, 45}));
}

}  // namespace
