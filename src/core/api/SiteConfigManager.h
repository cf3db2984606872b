#pragma once

// The request layer's own reader of the shipped site file, for any record. The start reads the same file with
// DravikSettingsManager. Nothing in the client calls it.

#include "core/api/Api.h"
#include "engine/storage/Paths.h"

struct SiteConfig {
  int Port = 80;
  std::optional<QString> HostnameOrAddress;
  QString ApdDomain;
  QString ApdKeyCode;
  bool CloseRegister = false;
  bool CloseFaceunity = false;
  QString ForceUpdateURL;
  bool OpenSMSVerification = false;

  static constexpr auto Fields() {
    using Self = SiteConfig;
    return std::tuple(Field("port", &Self::Port), Field("hostnameOrAddress", &Self::HostnameOrAddress),
                      Field("apdDomain", &Self::ApdDomain), Field("apdKeyCode", &Self::ApdKeyCode),
                      Field("closeRegister", &Self::CloseRegister),
                      Field("closeFaceunity", &Self::CloseFaceunity),
                      Field("forceUpdateURL", &Self::ForceUpdateURL),
                      Field("openSMSVerification", &Self::OpenSMSVerification));
  }
};

template <class T>
class SiteConfigManager {
 public:
  static constexpr QLatin1String CONFIG_FILENAME{"sitesConfig.json"};

  // Both functions give null for a file that is missing or unreadable, and then read it again at the next
  // call. The second one also logs that a file is missing.
  static Task<Ref<T>> LoadSetting() { return Load(false); }
  static Task<Ref<T>> LoadSettings() { return Load(true); }

 private:
  static Task<Ref<T>> Load(bool logsMissingFile) {
    if (configSetting_) co_return configSetting_;
    const QString path = QDir(Paths::Shipped()).absoluteFilePath(CONFIG_FILENAME);
    const QString failure = "载入配置文件 " + path + " 失败";
    const auto request = Api::Create(path, true)->Events(false, false)->DebugMode(false);
    co_await request->GetAsync();
    if (request->IsSuccess()) {
      configSetting_ = request->Response()->template Json<T>(failure + ",无效的JSON格式");
    } else if (logsMissingFile) {
      Console::Error(failure);
    }
    co_return configSetting_;
  }

  static inline Ref<T> configSetting_;
};
