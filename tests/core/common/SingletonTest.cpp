/*
 * Covers two kinds of single instance: plain objects made on first use, which threads may ask for
 * at once, and scene components, which survive a change of scene. Both are reached through
 * Instance, but a cleared plain object is made anew, whereas a destroyed component is not.
 */
#include "core/common/Singleton.h"

#include <gtest/gtest.h>

#include <latch>
#include <thread>

#include "core/common/SingletonBehaviour.h"
#include "support/stage/Stage.h"
#include "support/watch/ConsoleLines.h"

struct MadeOnDemand : SingletonBehaviour<MadeOnDemand> {};
struct PlacedInScene : SingletonBehaviour<PlacedInScene> {};
REGISTER_COMPONENT(PlacedInScene);

namespace {

struct Counted : Singleton<Counted> {
  // The first attempt throws, to show that a failed construction leaves nothing behind and the
  // next call tries again. The yield gives other threads a chance to arrive while the object is
  // being made.
  Counted() {
    if (++Attempts == 1) throw std::runtime_error("not yet");
    std::this_thread::yield();
  }
  static inline std::atomic<int> Attempts = 0;
};

TEST(SingletonTest, ThreadsShareOneInstanceUntilItIsCleared) {
  EXPECT_THROW(Counted::Instance(), std::runtime_error);
  std::array<Counted*, 8> seen{};
  {
    // Holds the eight threads until all have started, so that they ask together. The jthreads join
    // at the end of the block, before the results are read.
    std::latch start(seen.size());
    std::vector<std::jthread> threads;
    for (Counted*& place : seen) {
      threads.emplace_back([&] {
        start.arrive_and_wait();
        place = &Counted::Instance();
      });
    }
  }
  EXPECT_EQ(std::ranges::count(seen, &Counted::Instance()), 8);
  // One failed attempt and one success; a second object made in the race would raise the count.
  EXPECT_EQ(Counted::Attempts, 2);
  Counted::ClearData();
  EXPECT_NE(&Counted::Instance(), seen[0]);
}

TEST(SingletonTest, AComponentOutlivesScenesAndDuplicatesButNotItsOwnEnd) {
  Stage stage;
  const QByteArray qml = R"(SceneObject { component: "PlacedInScene" })";
  auto* const first = stage.Make(qml)->GetComponent<PlacedInScene>();
  // The instance that came first stays, and the object of the later one is destroyed.
  EXPECT_TRUE(stage.Make(qml)->IsDestroyed());
  auto* const made = MadeOnDemand::Instance();
  EXPECT_EQ(made->Object()->objectName(), "MadeOnDemand");
  SceneManager::UnloadScene();
  EXPECT_EQ(PlacedInScene::Instance(), first);
  EXPECT_EQ(MadeOnDemand::Instance(), made);

  // After its own end Instance gives null and logs a line, so callers have to expect null.
  first->Destroy();
  const ConsoleLines lines;
  EXPECT_EQ(PlacedInScene::Instance(), nullptr);
  EXPECT_EQ(lines.All(),
            QStringList{"[Singleton] Instance 'PlacedInScene' already destroyed. Returning null."});
}

}  // namespace
