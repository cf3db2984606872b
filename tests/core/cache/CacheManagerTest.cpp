/*
 * Runs the same cache rules over two storages, preferences and memory, and then checks what is
 * particular to each. Time comes from a clock that the tests move by hand, so expiry needs no
 * waiting. Values go in through SetCache with a lifetime in seconds and come back as items that
 * carry the value, the time left and whether it has expired. Tickets taken before a removal keep
 * late replies out.
 */
#include "core/cache/CacheManager.h"

#include <gtest/gtest.h>

#include "core/cache/CacheFactory.h"
#include "engine/Clock.h"
#include "support/DataFolder.h"

namespace {

// Fields lets the preference storage write a Line as JSON; the equality operator lets a test
// compare whole vectors after the round trip.
struct Line {
  QString Host;
  int Port = 0;
  bool operator==(const Line&) const = default;
  static constexpr auto Fields() {
    return std::tuple(Field("host", &Line::Host), Field("port", &Line::Port));
  }
};

struct CacheManagerTest : testing::TestWithParam<CacheProvider> {
  // The members are ready before this body runs, so the data folder is in place when the cache is
  // cleared. Clearing is needed because the factory hands out shared instances that may hold
  // entries of an earlier test.
  CacheManagerTest() {
    Clock::Instance().SetManual(UtcTime(std::chrono::seconds(1'800'000'000)));
    CacheFactory::GetInstance(GetParam()).ClearAll();
  }
  // The clock is shared by the process; left on manual, it would stand still for the tests that
  // follow.
  ~CacheManagerTest() override { Clock::Instance().SetReal(); }

  DataFolder folder_;
  CacheManager& cache_ = CacheFactory::GetInstance(GetParam());
};

}  // namespace

INSTANTIATE_TEST_SUITE_P(Storages, CacheManagerTest,
                         testing::Values(CacheProvider::Preferences, CacheProvider::Memory),
                         [](const auto& kind) {
                           return kind.param == CacheProvider::Memory ? "Memory" : "Preferences";
                         });

TEST_P(CacheManagerTest, EntriesExpireAfterTheirLastSecond) {
  // The bar is also the separator of the key index, and the quotes need escaping in JSON, so both
  // must survive storage.
  const std::vector<Line> lines{{"a|b \"ü\"", 443}, {"", 0}};
  // A lifetime of -1 means that the entry doesn't expire, which the jump of a year below confirms.
  cache_.SetCache("lines", lines, -1);
  cache_.SetCache("short", QString("text"), 5);
  cache_.SetCache("long", 7, std::numeric_limits<int>::max());
  // With a lifetime of 5, the entry is still valid at exactly 5 seconds. One second later it has
  // expired and LeftTTL is 5 - 6 = -1.
  Clock::Instance().Advance(5000);
  EXPECT_FALSE(cache_.GetCache<QString>("short")->IsExpired);
  Clock::Instance().Advance(1000);
  // An expired item is still returned with its value. The pass with false leaves it stored, and
  // the pass with true returns it a last time and removes it, so the order of the two matters.
  for (const bool removeExpired : {false, true}) {
    const auto item = cache_.GetCache<QString>("short", removeExpired);
    ASSERT_TRUE(item);
    EXPECT_TRUE(item->IsExpired);
    EXPECT_EQ(item->LeftTTL, -1);
    EXPECT_EQ(item->Value, "text");
  }
  EXPECT_FALSE(cache_.GetCache<QString>("short"));
  // 1,800,000,000 + 2,147,483,647 doesn't fit in 32 bits; a sum that wrapped would make the entry
  // look long expired.
  EXPECT_FALSE(cache_.GetCache<int>("long")->IsExpired)
      << "the sum of time and lifetime is wider than its parts";
  Clock::Instance().Advance(int64_t{1000} * 86400 * 365);
  const auto forever = cache_.GetCache<std::vector<Line>>("lines");
  EXPECT_EQ(forever->Value, lines);
  EXPECT_FALSE(forever->IsExpired);
}

TEST_P(CacheManagerTest, AClockThatIsPutBackKeepsNothingForLonger) {
  cache_.SetCache("balance", QString("old"), 5);
  // One hour before the entry was stored. A time of storing that lies in the future counts as
  // expired; otherwise the entry would last an hour and five seconds.
  Clock::Instance().SetManual(UtcTime(std::chrono::seconds(1'799'996'400)));
  EXPECT_TRUE(cache_.GetCache<QString>("balance")->IsExpired);
}

// A caller takes a ticket before it sends a request and passes it along with the reply.
// RemoveCache makes earlier tickets useless for the key even if nothing was stored under it, and
// ClearAll does so too; SetCache then drops the value silently.
TEST_P(CacheManagerTest, AReplyThatWasOnItsWayWhenTheCachesWereClearedIsNotStored) {
  const auto early = cache_.GetTicket();
  cache_.RemoveCache("balance");
  cache_.SetCache("balance", QString("of the last player"), 5, early);
  EXPECT_FALSE(cache_.GetCache<QString>("balance"));
  const auto late = cache_.GetTicket();
  cache_.SetCache("balance", QString("of this player"), 5, late);
  EXPECT_TRUE(cache_.GetCache<QString>("balance"));
  cache_.ClearAll();
  cache_.SetCache("balance", QString("of the last player"), 5, late);
  EXPECT_FALSE(cache_.GetCache<QString>("balance"));
}

TEST_P(CacheManagerTest, RefusesAMissingKey) {
  EXPECT_THROW(cache_.SetCache("", 1), std::invalid_argument);
}

TEST(MemoryCacheTest, ReadersShareTheReplyAndAnotherTypeIsAnError) {
  CacheManager cache(std::make_unique<MemoryStorageProvider>());
  const auto reply = std::make_shared<Line>();
  cache.SetCache("reply", reply);
  // The memory storage keeps the pointer itself, so a change made through a cached item shows in
  // the original object. Readers have to treat shared replies with care.
  cache.GetCache<std::shared_ptr<Line>>("reply")->Value->Port = 5;
  EXPECT_EQ(reply->Port, 5);
  EXPECT_THROW(cache.GetCache<QString>("reply"), std::bad_any_cast);
  EXPECT_THROW(cache.SetCache("reply", std::shared_ptr<Line>()), std::invalid_argument);
}

// The index is one preference holding the keys, each after a bar. It tells the cache which
// preferences are its own: "a" stored twice is listed once, removing an unknown key does nothing,
// and "other" survives ClearAll because it was never listed.
TEST(PreferenceCacheTest, KeepsAnIndexOfItsKeysAndLeavesOtherPreferencesAlone) {
  DataFolder folder;
  CacheManager cache(std::make_unique<PreferenceStorageProvider>());
  Preferences::SetString("other", "x");
  for (const char* key : {"a", "ab", "a"}) cache.SetCache(key, QString(key));
  EXPECT_EQ(Preferences::GetString("Tavlo:Cache"), "|a|ab");
  cache.RemoveCache(QStringList{"a", "missing"});
  EXPECT_EQ(Preferences::GetString("Tavlo:Cache"), "|ab");
  Preferences::SetString("ab", "{\"value\":");
  EXPECT_FALSE(cache.GetCache<QString>("ab"));
  EXPECT_FALSE(Preferences::HasKey("ab")) << "a damaged entry is dropped";
  cache.SetCache("b", std::vector{CacheItem<QString>()});
  // Shows the stored form, with the value first, and the lifetime of 30 that applies when the
  // caller names none.
  EXPECT_TRUE(Preferences::GetString("b").startsWith(R"({"value":[{"ttl":0,"time":0}],"ttl":30,"time":)"));
  cache.SetCache("c", 1);
  // A second provider sees the keys of the first because the index lives in the preferences, not
  // in the object.
  PreferenceStorageProvider storage;
  storage.RemoveItemsWhere([](const QString& key) { return key == "c"; });
  EXPECT_EQ(storage.GetKeys(), QStringList{"b"});
  cache.ClearAll();
  EXPECT_FALSE(Preferences::HasKey("b"));
  EXPECT_FALSE(Preferences::HasKey("Tavlo:Cache"));
  EXPECT_EQ(Preferences::GetString("other"), "x");
}
