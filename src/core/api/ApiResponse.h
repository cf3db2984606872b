#pragma once

// The reply of one HTTP exchange: status, headers, body, flags, and the reading of the body as JSON.

#include <QImage>
#include <QNetworkCookie>
#include <cstdint>
#include <optional>

#include "core/api/ApiRequest.h"
#include "core/json/Json.h"
#include "engine/Console.h"
#include "engine/Task.h"

class ApiResponse {
 public:
  QString Body() const { return QString::fromUtf8(body_); }
  // The body's bytes as they came, which spares a conversion.
  const QByteArray& BodyUtf8() const { return body_; }
  void SetBody(const QString& body) { body_ = body.toUtf8(); }
  void SetBody(QByteArray utf8) { body_ = std::move(utf8); }

  std::optional<double> ElapsedSeconds() const;
  QList<QNetworkCookie> Cookies() const;

  // An empty body gives a missing record (or the default of a plain type). So does an unreadable one, with an
  // error line.
  template <class T>
  Held<T> Json(const QString& errorMessage = {}) const {
    if (body_.isEmpty()) return {};
    try {
      return Read<T>(body_);
    } catch (const JsonError& error) {
      Console::Error(errorMessage.isEmpty() ? QString::fromUtf8(error.what()) : errorMessage);
      return {};
    }
  }
  template <class T>
  Held<T> Result() const {
    return Json<T>();
  }
  // Reads on a worker thread; an unreadable body fails the task.
  template <class T>
  Task<Held<T>> JsonAsync() const {
    return OnWorker([body = body_]() -> Held<T> {
      if (body.isEmpty()) return {};
      return Read<T>(body);
    });
  }

  Ref<ApiRequest> Request;
  NameValues Headers{Qt::CaseInsensitive};
  QByteArray Bytes;
  int Status = 200;  // 0 when no reply came
  bool IsError = false;
  bool IsTimeout = false;
  bool WasNeverSent = false;  // no server was reached, so none has done what was asked
  bool IsFromCache = false;
  QString ErrorMessage;
  QImage Texture;
  std::optional<int64_t> ElapsedMilliseconds;

 private:
  template <class T>
  static Held<T> Read(const QByteArray& body) {
    try {
      return ::Json::Read<T>(body);
    } catch (const JsonError&) {
      if constexpr (requires { T::ReadRefusal(body); }) {
        if (auto refusal = T::ReadRefusal(body)) return *std::move(refusal);
      }
      throw;
    }
  }

  QByteArray body_;
};
