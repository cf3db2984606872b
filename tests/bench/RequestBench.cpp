// Compares 1,000 GETs in a row through the whole request layer with the same through Qt's network manager
// alone. The sandbox, a process of its own, answers both.

#include <QEventLoop>
#include <QNetworkAccessManager>
#include <QNetworkReply>

#include "bench/Ratio.h"
#include "core/api/ApiOperation.h"
#include "core/api/ApiPaths.h"
#include "support/servers/SandboxProcess.h"

namespace {

constexpr int kRequests = 1000;

// Gives the requests the headers and parameters that they have after the start and a login.
void FillSettings(const QString& line) {
  auto& settings = Globals::ApiSettings() = ApiSettings();
  settings.SetBaseURL(line);
  for (const char* name : {"SID", "deviceNo", "Custom-User-Agent", "Accept-Language"}) {
    settings.DefaultHeaders.Set(name, "0123456789abcdef0123456789abcdef");
  }
  for (const char* name : {"terminal", "is_native", "version", "locale", "resolution", "theme"}) {
    settings.DefaultQuery.Set(name, "value");
    settings.DefaultForm.Set(name, "value");
  }
  ApiOperation::Create("/")->Request().AddCookie("SESSION", "0123456789abcdef");
}

void GetAgainstBareManager(benchmark::State& state) {
  const SandboxProcess sandbox;
  FillSettings(sandbox.Url());
  const auto requestHook = Globals::ApiSettings().OnRequest.Subscribe([](auto request) { return request; });
  const auto responseHook =
      Globals::ApiSettings().OnResponse.Subscribe([](auto response) { return response; });
  QEventLoop loop;
  int failures = 0;

  ApiOperation::Pointer last;
  const auto throughLayer = [&] {
    last = ApiOperation::Create(ApiPaths::GetSiteData)->Get();
    last->Completed([&](const auto&) { loop.quit(); });
    loop.exec();
    failures += last->Response()->Status != 200;
  };

  // The bare request sends the same bytes, but is put together only once.
  throughLayer();
  QNetworkRequest request(last->Request().Uri);
  for (const auto& [name, value] : last->Request().Headers)
    request.setRawHeader(name.toUtf8(), value.toUtf8());
  QNetworkAccessManager manager;
  const auto bare = [&] {
    const std::unique_ptr<QNetworkReply> reply(manager.get(request));
    QObject::connect(reply.get(), &QNetworkReply::finished, &loop, &QEventLoop::quit);
    loop.exec();
    failures += reply->error() != QNetworkReply::NoError || reply->readAll().isEmpty();
  };

  const auto repeated = [](auto get) {
    return [get] {
      for (int i = 0; i < kRequests; ++i) get();
    };
  };
  MeasureRatio(state, repeated(bare), repeated(throughLayer));
  if (failures > 0) state.SkipWithError("requests failed");
  state.SetLabel("target: at most 1.3");
}
BENCHMARK(GetAgainstBareManager)->UseManualTime()->Iterations(15)->Unit(benchmark::kMillisecond);

}  // namespace
