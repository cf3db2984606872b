#pragma once

// Asks the line servers of the zw family which lines a site has. A server that fails is logged and passed
// over.

#include "core/lines/LineSwitchOptions.h"
#include "engine/Task.h"

struct AppLineResult {
  QString Domain;
  std::optional<QStringList> Ips;

  std::vector<LineAddress> Lines() const;

  static constexpr auto Fields() {
    return std::tuple(Field("Domain", &AppLineResult::Domain), Field("Ips", &AppLineResult::Ips));
  }
};

namespace BossApi {

inline constexpr QLatin1String BOSS_API_PATH{"/boss-api/app/line.html"};

// The first stage calls its servers by the addresses that HTTP-DNS gives, the second by their domains.
Task<std::vector<LineAddress>> AskFirstStage(LineSwitchOptions options);
Task<std::vector<LineAddress>> AskSecondStage(LineSwitchOptions options);

}  // namespace BossApi
