#include "core/lines/BossApi.h"

#include <QRandomGenerator>

#include "core/api/CoreWebRequest.h"
#include "core/lines/LineRequest.h"

namespace {

constexpr int kFirstBossPort = 1344;
constexpr int kSecondBossPort = 8686;

struct HttpDnsReply {
  QStringList Ips;

  static constexpr auto Fields() { return std::tuple(Field("ips", &HttpDnsReply::Ips)); }
};

QString EscapeData(const QString& text) {
  return QString::fromLatin1(QUrl::toPercentEncoding(text));
}

Task<QStringList> ResolveByHttpDns(BossApiServerDomain server, LineSwitchOptions options) {
  const QString service = server.DnsServer.isEmpty() ? options.HttpDnsServer : server.DnsServer;
  const QString url = "http://" + service + '/' + server.DnsAccount + "/d?host=" + EscapeData(server.Domain);
  try {
    const Ref<ApiResponse> response = co_await LineRequest::ToStranger(url, options.HttpDnsTimeout)->Get();
    if (response->IsError) throw std::runtime_error(response->ErrorMessage.toStdString());
    co_return Json::Read<HttpDnsReply>(response->BodyUtf8()).Ips;
  } catch (...) {
    Console::Error(QStringLiteral("fetch boss ip by dns error : %1 domain: %2 dns account : %3")
                       .arg(DescribeError(std::current_exception()), server.Domain, server.DnsAccount));
  }
  co_return QStringList();
}

Task<QString> FetchListByIp(QString url, QString domain) {
  const auto request = CoreWebRequest::Create(url);
  request->SetRequestHeader("domain", domain);
  request->SetRequestHeader("linepath", "first");
  request->DisableCertificateHandler();
  co_await request->SendWebRequest();
  if (!request->IsSuccess())
    throw std::runtime_error(QStringLiteral("%1 url : %2").arg(request->ResponseCode).arg(url).toStdString());
  co_return request->Handler.Body();
}

Task<QString> FetchListByDomain(QString url, int timeout) {
  const auto operation = LineRequest::ToStranger(url, timeout, true);
  operation->Request().Headers.Set("linepath", "second");
  const Ref<ApiResponse> response = co_await operation->Get();
  if (response->IsError) throw std::runtime_error(response->ErrorMessage.toStdString());
  co_return response->Body();
}

Task<std::vector<LineAddress>> WalkLineServers(std::vector<LineAddress> servers, int port,
                                               LineSwitchOptions options) {
  if (options.UseRandomServer) std::ranges::shuffle(servers, *QRandomGenerator::global());
  for (const LineAddress& server : servers) {
    const QString url = QStringLiteral("https://%1:%2%3?code=%4&s=%5&type=ips")
                            .arg(server.IpOrDomain(), QString::number(port), BossApi::BOSS_API_PATH,
                                 EscapeData(options.Code), EscapeData(options.S));
    const Task<QString> fetching = server.Ip.isEmpty() ? FetchListByDomain(url, options.BossApiTimeout)
                                                       : FetchListByIp(url, server.Domain);
    try {
      const QString body = co_await fetching;
      auto lines = Json::Read<AppLineResult>(body).Lines();
      if (!lines.empty()) co_return lines;
    } catch (...) {
      LogError("the query of a line server", std::current_exception());
    }
  }
  co_return std::vector<LineAddress>();
}

}  // namespace

std::vector<LineAddress> AppLineResult::Lines() const {
  std::vector<LineAddress> lines;
  if (!Ips || Domain.isEmpty()) return lines;
  for (const QString& ip : *Ips) {
    if (!ip.isEmpty()) lines.emplace_back(Domain, ip);
  }
  if (lines.empty()) lines.emplace_back(Domain, QString());
  return lines;
}

Task<std::vector<LineAddress>> BossApi::AskFirstStage(LineSwitchOptions options) {
  std::vector<LineAddress> servers;
  for (const BossApiServerDomain& server : options.FirstBossApiServers) {
    if (!server.DnsResolve()) continue;
    const QStringList ips = co_await ResolveByHttpDns(server, options);
    for (const QString& ip : ips) servers.emplace_back(server.Domain, ip);
  }
  co_return co_await WalkLineServers(servers, options.FirstBossApiPort.value_or(kFirstBossPort), options);
}

Task<std::vector<LineAddress>> BossApi::AskSecondStage(LineSwitchOptions options) {
  const std::vector<LineAddress> servers(options.SecondBossApiServers.begin(),
                                         options.SecondBossApiServers.end());
  return WalkLineServers(servers, options.SecondBossApiPort.value_or(kSecondBossPort), options);
}
