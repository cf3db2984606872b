/*
 * Collects the site's activities and tells which of them run. Describing functions are registered
 * during static initialization, and the first look at the catalogue calls them all, sorts the
 * result and keeps it for good, so a later registration has no effect. The catalogue is shared by
 * the whole process, while the switches belong to the state of one platform. The remaining
 * functions build or extend the JSON objects to which several activities add their parts.
 */
#include "activity/Activity.h"

namespace {

struct ActivitySwitches {
  QHash<QString, bool> IsOn;
};

// A static inside the function exists as soon as the first registration needs it, whatever order
// the files are initialized in.
std::vector<void (*)(Activity&)>& ActivityDescribers() {
  static std::vector<void (*)(Activity&)> describers;
  return describers;
}

// All activities in their order. They are described at the first use, because constants of other files may
// not exist before.
const std::vector<Activity>& ActivityCatalogue() {
  static const std::vector<Activity> catalogue = [] {
    std::vector<Activity> all;
    for (const auto describe : ActivityDescribers()) describe(all.emplace_back());
    // The id decides between equal orders, so the sequence doesn't depend on which file registered
    // first.
    std::ranges::sort(all, {}, [](const Activity& each) { return std::pair(each.Order, each.Id); });
    return all;
  }();
  // The vector never changes after this, so pointers from Find and Running stay valid.
  return catalogue;
}

}  // namespace

bool Activities::Register(void (*describe)(Activity&)) {
  ActivityDescribers().push_back(describe);
  return true;
}

const Activity* Activities::Find(const QString& id) {
  const auto found = std::ranges::find(ActivityCatalogue(), id, &Activity::Id);
  return found == ActivityCatalogue().end() ? nullptr : &*found;
}

const Activity& Activities::Named(const JsonValue& order) {
  const Activity* activity = Find(order["id"].ToText());
  if (!activity) throw Refused("There is no such activity.");
  return *activity;
}

std::vector<const Activity*> Activities::Running(Platform& platform) {
  std::vector<const Activity*> running;
  for (const Activity& activity : ActivityCatalogue())
    if (IsRunning(platform, activity.Id)) running.push_back(&activity);
  return running;
}

std::vector<const Activity*> Activities::OpenTo(Platform& platform, Account* player) {
  auto open = Running(platform);
  std::erase_if(open, [&](const Activity* activity) {
    return player && activity->IsOver && activity->IsOver(platform, *player);
  });
  return open;
}

bool Activities::IsRunning(Platform& platform, const QString& id) {
  const Activity* activity = Find(id);
  // A switch that was never touched falls back on the activity's own start value. Switching an
  // activity on isn't enough if the site lacks its ground.
  return activity && platform.State<ActivitySwitches>().IsOn.value(id, activity->IsOnAtStart) &&
         (!activity->HasItsGround || activity->HasItsGround(platform));
}

void Activities::NeedRunning(Platform& platform, const QString& id) {
  if (!IsRunning(platform, id)) throw Refused("This event has ended.");
}

void Activities::Switch(Platform& platform, const QString& id, bool isOn) {
  platform.State<ActivitySwitches>().IsOn[id] = isOn;
}

JsonValue Activities::NewsOfBonus(const QString& activityId, const Decimal& amount,
                                  const QString& popupType) {
  const Activity* activity = Find(activityId);
  return JsonValue::Object({{"value", amount},
                            {"currency", "wallet"},
                            {"bonusSendWay", popupType == "UNAUDITED" ? "freeze" : "withdraw"},
                            {"popupType", popupType},
                            {"activity_type", activity ? activity->Type : QString()},
                            {"message_id", activityId}});
}

void Activities::AddRedDot(JsonValue& redDots, const QString& activityId, const QString& bonusType) {
  const char* key = "reddotActivitiesDetailVoList";
  const JsonValue dot = JsonValue::Object(
      {{"id", activityId}, {"activityType", Find(activityId)->Type}, {"bonusType", bonusType}});
  // Dots are compared as a whole, so one activity can have several that differ in bonus type.
  if (std::ranges::count(redDots[key].Items(), dot) == 0) AppendTo(redDots, key, dot);
}

void Activities::AppendTo(JsonValue& object, const QString& key, JsonValue item) {
  // Changes a copy of the list and puts it back under the key.
  JsonValue list = object[key];
  list.Append(std::move(item));
  object.Set(key, std::move(list));
}

void Activities::MergeInto(JsonValue& object, const QString& key,
                           const std::vector<JsonValue::Member>& members) {
  JsonValue shared = object[key];
  for (const auto& [name, value] : members) shared.Set(name, value);
  object.Set(key, std::move(shared));
}
