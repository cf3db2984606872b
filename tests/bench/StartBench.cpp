// Compares the real program, from its start to a lobby at rest, with an empty window that sends one request.
// Both are watched from outside, with all their threads. The time printed is the client's processor time.

#include <benchmark/benchmark.h>

#include <QProcess>
#include <QThread>
#include <ctime>

#include "engine/storage/AtomicFile.h"
#include "support/servers/Installation.h"

namespace {

constexpr int kRestMilliseconds = 500;
// A program rests when it uses less processor time than this in kRestMilliseconds.
constexpr double kRestingSeconds = 0.01;
constexpr int kLongestStart = 30'000;
constexpr int kIdleSeconds = 5;
// After so long the client has also fetched the pictures below and beside the view.
constexpr int kSettledSeconds = 3;

class WatchedProgram {
 public:
  using Sign = std::function<bool(const QByteArray& said)>;

  // Starts a program, and returns when it has shown by its sign that it has started and has come to rest.
  WatchedProgram(const QString& name, const QStringList& arguments, const Sign& hasStarted,
                 bool isVerbose = false) {
    QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
    if (isVerbose) environment.insert("CLIENT_VERBOSE", "1");
    process_.setProcessEnvironment(environment);
    process_.setProcessChannelMode(QProcess::MergedChannels);
    process_.start(qEnvironmentVariable("BUILD_DIR") + "/bin/" + name, arguments);
    QByteArray said;
    for (int wait = 0; !hasStarted(said) && wait < kLongestStart; wait += kRestMilliseconds) {
      process_.waitForReadyRead(kRestMilliseconds);
      said += process_.readAll();
    }
    for (double before = 0; ProcessorSeconds() - before > kRestingSeconds;) {
      before = ProcessorSeconds();
      QThread::msleep(kRestMilliseconds);
    }
    process_.waitForReadyRead(0);
    said += process_.readAll();
    if (!hasStarted(said) || said.contains("[error]"))
      throw std::runtime_error("no start:\n" + said.toStdString());
  }
  ~WatchedProgram() {
    process_.terminate();
    process_.waitForFinished();
  }

  double ProcessorSeconds() const {
    clockid_t clock{};
    timespec used{};
    if (clock_getcpuclockid(static_cast<pid_t>(process_.processId()), &clock) != 0 ||
        clock_gettime(clock, &used) != 0) {
      throw std::runtime_error("the program has ended");
    }
    return static_cast<double>(used.tv_sec) + static_cast<double>(used.tv_nsec) / 1e9;
  }
  // The most memory that the program has used at once.
  double Megabytes() const {
    const QString status = QString::fromUtf8(
        AtomicFile::Read(QStringLiteral("/proc/%1/status").arg(process_.processId())).value());
    return QRegularExpression(R"(VmHWM:\s*(\d+))").match(status).captured(1).toDouble() / 1024;
  }

 private:
  QProcess process_;
};

WatchedProgram::Sign Says(const QByteArray& mark) {
  return [mark](const QByteArray& said) { return said.contains(mark); };
}

// Starts a verbose client once, as only that prints that its lobby is open. Measured clients aren't verbose,
// which costs time: they have started when they request the home page's winners.
void ProveStart(const Installation& installation) {
  const WatchedProgram client("client", installation.Arguments(), Says("The lobby is open"), true);
}

WatchedProgram StartClient(const Installation& installation) {
  const QString winners = QStringLiteral("/game-api/rank/list.html");
  const int before = installation.Sandbox.RequestCount(winners);
  return {"client", installation.Arguments(),
          [&, before](const QByteArray&) { return installation.Sandbox.RequestCount(winners) > before; }};
}

void StartToLobby(benchmark::State& state, bool isCacheWarm) {
  const Installation installation;
  ProveStart(installation);
  std::map<std::string, double> sums;
  for (auto _ : state) {
    if (!isCacheWarm) QDir(installation.Path("data")).removeRecursively();
    {
      const WatchedProgram empty("empty_window", {installation.Sandbox.Url() + "/player-api/siteConfig"},
                                 Says("answered"));
      sums["empty_cpu_s"] += empty.ProcessorSeconds();
      sums["empty_MB"] += empty.Megabytes();
    }
    const WatchedProgram client = StartClient(installation);
    sums["cpu_s"] += client.ProcessorSeconds();
    sums["MB"] += client.Megabytes();
    state.SetIterationTime(client.ProcessorSeconds());
    QThread::sleep(kSettledSeconds);
    sums["settled_cpu_s"] += client.ProcessorSeconds();
    sums["settled_MB"] += client.Megabytes();
  }
  for (const auto& [name, sum] : sums) state.counters[name] = sum / static_cast<double>(state.iterations());
  state.counters["cpu_ratio"] = sums["cpu_s"] / sums["empty_cpu_s"];
  state.counters["memory_ratio"] = sums["MB"] / sums["empty_MB"];
  if (isCacheWarm) state.SetLabel("wanted: cpu_ratio <= 5, memory_ratio <= 2.5");
}
BENCHMARK_CAPTURE(StartToLobby, WarmCache, true)
    ->Iterations(7)
    ->UseManualTime()
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(StartToLobby, FirstStart, false)
    ->Iterations(3)
    ->UseManualTime()
    ->Unit(benchmark::kMillisecond);

void IdleLobby(benchmark::State& state) {
  const Installation installation;
  ProveStart(installation);
  const WatchedProgram client = StartClient(installation);
  QThread::sleep(kSettledSeconds);
  const double before = client.ProcessorSeconds();
  for (auto _ : state) QThread::sleep(kIdleSeconds);
  state.counters["percent_of_a_core"] = (client.ProcessorSeconds() - before) / kIdleSeconds * 100;
  state.SetLabel("wanted: below 1");
}
BENCHMARK(IdleLobby)->Iterations(1)->Unit(benchmark::kSecond);

}  // namespace
