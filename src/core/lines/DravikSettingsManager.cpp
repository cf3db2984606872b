#include "core/lines/DravikSettingsManager.h"

#include <QFile>

#include "engine/Console.h"
#include "engine/net/CertificateAuthority.h"
#include "engine/storage/Paths.h"

namespace {

Ref<DravikSettings> settings;

std::runtime_error LoadError(const QString& path, const char* reason) {
  return std::runtime_error("载入配置文件 " + path.toStdString() + " 失败," + reason);
}

Ref<DravikSettings> ReadSettings(const QString& path) {
  QFile file(path);
  if (!file.open(QIODevice::ReadOnly)) {
    throw LoadError(path, "请先打开 Tools ->Tools/SiteConfig設定 (OpenDravikSetting)");
  }
  const QByteArray text = file.readAll();
  if (text.isEmpty()) return nullptr;
  try {
    return Json::Read<DravikSettings>(text);
  } catch (const JsonError& error) {
    Console::Error(error.what());
    throw LoadError(path, "无效的JSON格式");
  }
}

}  // namespace

namespace DravikSettingsManager {

Task<Ref<DravikSettings>> LoadSettingsAsync() {
  if (!settings) {
    const QString path = Paths::Shipped() + QStringLiteral("/sitesConfig.json");
    settings = co_await OnWorker([path] { return ReadSettings(path); });
    if (settings) CertificateAuthority::Trust(settings->CertificateAuthority.toLatin1());
  }
  co_return settings;
}

void CleanCache() {
  settings = nullptr;
}

}  // namespace DravikSettingsManager
