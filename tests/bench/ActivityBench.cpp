// Measures how fast the activities' home reply is read, for which every start and login waits, and how fast
// their changes are announced to all red dots.

#include <rapidjson/reader.h>

#include "bench/Ratio.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/ActivityHome.h"

namespace {

// Gives every field a value, and every list three entries.
template <class T>
void FillWithSamples(T& value, int depth = 0) {
  if constexpr (std::is_same_v<T, QString>) {
    value = QStringLiteral("Sample text of usual size");
  } else if constexpr (std::is_same_v<T, Decimal>) {
    value = Json::Read<Decimal>(QByteArray("1250.50"));
  } else if constexpr (std::is_integral_v<T>) {
    value = sizeof(T) == 8 ? static_cast<T>(1767225600000) : static_cast<T>(3);
  } else if constexpr (json_detail::kIsHolder<T>) {
    value = std::remove_cvref_t<decltype(*value)>();
    FillWithSamples(*value, depth + 1);
  } else if constexpr (json_detail::kIsList<T>) {
    value.resize(depth < 8 ? 3 : 0);
    for (auto& item : value) FillWithSamples(item, depth + 1);
  } else if constexpr (requires { T::Fields(); }) {
    std::apply([&](const auto&... field) { (FillWithSamples(value.*field.Member, depth + 1), ...); },
               T::Fields());
  }
}

// The home reply with the details of all activities. The client's own record leaves them out, which would
// make reading too easy.
struct HomeWithDetails : ActivityHomeData {
  std::vector<ActivityDetailData> Details;
  static constexpr auto Fields() {
    return std::tuple_cat(ActivityHomeData::Fields(),
                          std::tuple(Field("activityPopup", &HomeWithDetails::Details)));
  }
};

// A reply with so many activities of alternating kinds. Each has the record of its kind, and texts in three
// languages.
QByteArray HomeReplyWithDetails(size_t count) {
  HomeWithDetails home;
  FillWithSamples(home);
  const ActivityDetailData ofAllKinds = home.Details.front();
  home.ActivityList.resize(count, home.ActivityList.front());
  home.Details.assign(count, ofAllKinds);
  const JsonValue texts =
      JsonValue::Object({{"hasActivityDescription", true},
                         {"activityDescription",
                          QStringLiteral("<p>Deposit and play to earn a bonus every day.</p>").repeated(6)}});
  for (size_t i = 0; i < count; ++i) {
    ActivityDetailData& detail = home.Details[i];
    detail._ExtJson = JsonValue::Object(
        {{"i18nData", JsonValue::Object({{"en_US", texts}, {"hi_IN", texts}, {"pt_BR", texts}})}});
    size_t kind = 0;
    const auto keepOwnKind = [&](auto& member) {
      if constexpr (requires { member.reset(); })
        if (kind++ != i % 16) member.reset();
    };
    std::apply([&](const auto&... field) { (keepOwnKind(detail.*field.Member), ...); }, detail.Fields());
  }
  return Json::Write(ApiResult<HomeWithDetails>::CreateCacheObj(home));
}

void ActivityHomeAgainstParserAlone(benchmark::State& state) {
  const QByteArray text = HomeReplyWithDetails(40);
  MeasureRatio(
      state,
      [&] {
        rapidjson::StringStream stream(text.constData());
        rapidjson::BaseReaderHandler<> ignore;
        benchmark::DoNotOptimize(rapidjson::Reader().Parse(stream, ignore));
      },
      [&] { benchmark::DoNotOptimize(Json::Read<ApiResult<HomeWithDetails>>(text).Data->Details.data()); });
  state.counters["bytes"] = static_cast<double>(text.size());
  state.SetLabel("target: at most 2.5");
}
BENCHMARK(ActivityHomeAgainstParserAlone)->UseManualTime()->Iterations(301)->Unit(benchmark::kMillisecond);

void StoreTellsHundredListeners(benchmark::State& state) {
  ActivityData store;
  int told = 0;
  std::vector<Subscription> listeners;
  for (int i = 0; i < 100; ++i) listeners.push_back(store.ReddotDataChange.Subscribe([&] { ++told; }));
  for (auto _ : state) store.ReddotDataChange.Raise();
  benchmark::DoNotOptimize(told);
  state.SetLabel("target: under 100 us");
}
BENCHMARK(StoreTellsHundredListeners)->Unit(benchmark::kMicrosecond);

}  // namespace
