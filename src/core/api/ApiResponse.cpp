/*
 * Works out a reply's duration and its request's cookies when asked.
 */
#include "core/api/ApiResponse.h"

#include <cmath>
#include <stdexcept>

#include "core/api/ApiSettings.h"

std::optional<double> ApiResponse::ElapsedSeconds() const {
  if (!ElapsedMilliseconds) return std::nullopt;
  // 1250 ms gives 12.5, which rounds to 12, so 1.2 s.
  return std::nearbyint(static_cast<double>(*ElapsedMilliseconds) / 100) / 10;  // ties to even
}

QList<QNetworkCookie> ApiResponse::Cookies() const {
  if (!Request) throw std::logic_error("获取 Cookies 失败,属性 Request 不能为空");
  return Globals::CookieContainer().cookiesForUrl(Request->UriWithHostname);
}
