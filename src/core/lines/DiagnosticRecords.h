#pragma once

// The records of a report about a device's network.

#include "core/json/Json.h"

struct IPAddressInfo {
  QString Ip;
  QString Isp;
  QString Country;
  QString City;

  static constexpr auto Fields() {
    return std::tuple(Field("query", &IPAddressInfo::Ip), Field("isp", &IPAddressInfo::Isp),
                      Field("country", &IPAddressInfo::Country), Field("city", &IPAddressInfo::City));
  }
};

struct DeviceBaseInfo {
  int SiteId = 0;
  QString AppName;
  QString SystemName;
  QString SystemVersion;
  QString AppVersion;
  QString DeviceUdid;
  QString DeviceBand;
  QString DeviceModel;
  QString DeviceTime;  // "yyyy-MM-dd HH:mm:ss"
  QString Ip;
  QString Isp;
  QString Country;
  QString City;
  QString NetType;

  static constexpr auto Fields() {
    using Self = DeviceBaseInfo;
    return std::tuple(Field("site_no", &Self::SiteId), Field("app_name", &Self::AppName),
                      Field("system_name", &Self::SystemName), Field("system_version", &Self::SystemVersion),
                      Field("app_version", &Self::AppVersion), Field("device_udid", &Self::DeviceUdid),
                      Field("device_band", &Self::DeviceBand), Field("device_model", &Self::DeviceModel),
                      Field("device_time", &Self::DeviceTime), Field("ip", &Self::Ip),
                      Field("isp", &Self::Isp), Field("country", &Self::Country), Field("city", &Self::City),
                      Field("net_type", &Self::NetType));
  }
};

struct LineDetectResult : DeviceBaseInfo {
  QString Carrier;
  QString Detection;  // a DetectionContent as JSON

  static constexpr auto Fields() {
    return std::tuple_cat(DeviceBaseInfo::Fields(),
                          std::tuple(Field("carrier", &LineDetectResult::Carrier),
                                     Field("detection", &LineDetectResult::Detection)));
  }
};

struct DetectionContent {
  QStringList Ping;
  QStringList Traceroute;
  QStringList Port;

  static constexpr auto Fields() {
    return std::tuple(Field("ping", &DetectionContent::Ping),
                      Field("traceroute", &DetectionContent::Traceroute),
                      Field("port", &DetectionContent::Port));
  }
};
