#include "core/lines/LineSwitcher.h"

#include <QRandomGenerator>

#include "core/cache/CacheFactory.h"
#include "core/lines/BossApi.h"
#include "core/lines/LineRequest.h"
#include "engine/net/Reachability.h"

namespace {

QString UrlOfLine(const LineAddress& line, int port) {
  const auto scheme = Globals::PROTOCOL_AND_PORTS.find(port);
  if (scheme == Globals::PROTOCOL_AND_PORTS.end())
    throw std::invalid_argument("__checkDo failure, unsupported port : " + std::to_string(port));
  return QStringLiteral("%1://%2:%3").arg(scheme->second, line.IpOrDomain(), QString::number(port));
}

}  // namespace

// The probes of all lines on one port.
struct LineSwitcher::Column {
  size_t Pending = 0;
  Completion<LineCheckResult> Decided;
};

LineSwitcher::LineSwitcher(LineSwitchOptions options) : options_(std::move(options)) {
  if (options_.FirstBossApiServers.empty() && options_.SecondBossApiServers.empty())
    throw std::invalid_argument("LineSwitchOptions BossApiServers can't be empty");
  if (!options_.CacheManager) options_.CacheManager = &CacheFactory::GetInstance(CacheProvider::Preferences);
  std::ranges::shuffle(options_.FirstBossApiServers, *QRandomGenerator::global());
  std::ranges::shuffle(options_.SecondBossApiServers, *QRandomGenerator::global());
}

Task<> LineSwitcher::RunAsync() {
  if (!Reachability::IsOnline()) {
    result_.State = LineCheckState::NetworkUnReachable;
    co_return;
  }
  SetProgress(10);
  std::vector<LineAddress> lines;
  if (const auto remembered = RememberedLine()) {
    lines.push_back(*remembered);
    const LineCheckResult result = co_await ProbeLines(lines);
    if (result.State == LineCheckState::Ok) co_return Finish(result, true);
  }
  SetProgress(40);

  if (!options_.IsPassOneStep) {
    lines = co_await BossApi::AskFirstStage(options_);
    SetProgress(60);
    const LineCheckResult result = co_await ProbeLines(lines);
    SetProgress(80);
    if (result.State == LineCheckState::Ok) co_return Finish(result, false);
  }

  lines = co_await BossApi::AskSecondStage(options_);
  SetProgress(options_.IsPassOneStep ? 60 : 86);
  const LineCheckResult result = co_await ProbeLines(lines);
  SetProgress(options_.IsPassOneStep ? 80 : 92);
  Finish(result, false);
}

std::optional<LineAddress> LineSwitcher::RememberedLine() const {
  if (!options_.UseCache) return std::nullopt;
  try {
    const auto item = options_.CacheManager->GetCache<LineAddress>(CACHE_KEY);
    if (!item || item->Value.IpOrDomain().isEmpty()) return std::nullopt;
    Console::Info("hit cache address line " + item->Value.Ip + ' ' + item->Value.Domain);
    return item->Value;
  } catch (...) {
    Console::Error("fetch cache address line error : " + DescribeError(std::current_exception()));
    return std::nullopt;
  }
}

Task<LineCheckResult> LineSwitcher::ProbeLines(std::vector<LineAddress> lines) {
  LineCheckResult result;
  for (size_t turn = 0; turn < ORDERED_PORTS_IP.size() && !lines.empty(); ++turn) {
    const auto column = std::make_shared<Column>();
    column->Pending = lines.size();
    for (const LineAddress& line : lines)
      Forget("a probe",
             Race(column, line, (line.Ip.isEmpty() ? ORDERED_PORTS_DOMAIN : ORDERED_PORTS_IP)[turn]));
    result = co_await column->Decided.GetTask();
    if (result.State == LineCheckState::Ok) co_return result;
  }
  co_return LineCheckResult{LineCheckState::UnreadLineFromBoss};
}

Task<> LineSwitcher::Race(std::shared_ptr<Column> column, LineAddress line, int port) {
  LineCheckResult result;
  try {
    result = co_await Probe(line, port);
  } catch (...) {
    LogError("a probe", std::current_exception());
  }
  if (--column->Pending == 0 || result.State == LineCheckState::Ok) column->Decided.Set(result);
}

Task<LineCheckResult> LineSwitcher::Probe(LineAddress line, int port) {
  const QString url = UrlOfLine(line, port) + "/__checkDo";
  const auto operation = LineRequest::ToCandidate(url, options_.Timeout);
  if (!line.Ip.isEmpty() && !line.Domain.isEmpty()) operation->Hostname(line.Domain);
  // A request that may be sent only once follows no redirect. So a port that only leads to another, and would
  // lose each write, fails here.
  const Ref<ApiResponse> response = co_await operation->SendOnce()->Get();

  LineCheckResult result{.Domain = line.Domain, .Ip = line.Ip, .Port = port};
  result.Time = static_cast<int>(response->ElapsedMilliseconds.value_or(0));
  if (response->Status == 303 || response->Status == 603) {
    result.State = LineCheckState::NotBossCertified;
  } else if (response->IsError) {
    result.State = LineCheckState::NetworkError;
    result.Message = response->ErrorMessage;
  } else if (response->Status == 200) {
    const bool isRejected = !line.Ip.isEmpty() && line.Ip == options_.RejectedIp;
    const bool isOk = response->Body().trimmed() == u"OK" && !isRejected;
    result.State = isOk ? LineCheckState::Ok : LineCheckState::NotOk;
    if (!isOk) result.Message = response->Body();
  }
  if (IsShowLog) Console::Info(url + " answers " + QString::number(response->Status));
  co_return result;
}

void LineSwitcher::Finish(const LineCheckResult& result, bool isFromCache) {
  result_ = result;
  isFromCache_ = isFromCache;
  if (result.State == LineCheckState::Ok && options_.UseCache && !isFromCache)
    options_.CacheManager->SetCache(CACHE_KEY, LineAddress(result.Domain, result.Ip), -1);
  SetProgress(100);
}

void LineSwitcher::SetProgress(float value) {
  progress_ = value;
  OnProgressChange.Raise(value);
}

QString LineSwitcher::BaseURL() const {
  if (State() != LineCheckState::Ok)
    throw std::logic_error("必须先执行 StartDetectionAsync 完成线路检测,且状态为成功时才可用");
  return UrlOfLine(LineAddress(Hostname(), Ip()), Port());
}

void LineSwitcher::ClearCache() {
  options_.CacheManager->RemoveCache(QString(CACHE_KEY));
}
