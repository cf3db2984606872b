#pragma once

// One HTTP exchange with the platform's servers. Create it for a path, fill its request, send and await it:
//
//   const auto operation = ApiOperation::Create(ApiPaths::GetSiteData);
//   operation->Request().AddQuery("type", 3);
//   const Ref<ApiResponse> response = co_await operation->Get();
//
// An HTTP or network failure is no error: it gives a response whose flags tell what happened. An aborted
// exchange gives none. Errors of use are raised by the sending call.

#include <functional>
#include <memory>
#include <stop_token>

#include "core/api/ApiResponse.h"
#include "core/api/ApiSettings.h"

class HttpExchange;
struct HttpReply;

class ApiOperation : public std::enable_shared_from_this<ApiOperation> {
 public:
  using Pointer = std::shared_ptr<ApiOperation>;
  using Callback = std::function<void(Pointer)>;

  // withoutApiSetting is for whole URLs: the text is used as it stands, and no settings are merged into the
  // request.
  static Pointer Create(const QString& pathOrUri, bool withoutApiSetting = false);
  ~ApiOperation();

  ApiRequest& Request() const { return *request_; }
  const Ref<ApiResponse>& Response() const { return response_; }
  float Progress() const;
  bool IsDone() const { return isDone_; }
  bool IsAbort() const { return isAbort_; }
  // Any reply counts, also one with an HTTP error.
  bool IsSuccess() const { return isDone_ && !isAbort_ && response_; }

  // Runs once, at once when the operation is already done.
  void Completed(Callback callback);
  std::function<void()> BeforeSetCookies;

  // The options below take effect at the next send.
  Pointer Hostname(const QString& domain);
  Pointer DebugMode(bool toggle);
  Pointer Events(bool useRequestEvent = true, bool useResponseEvent = true);
  Pointer SetCancelToken(std::stop_token token);
  // Marks an exchange that pays money or uses something up, whatever its verb, so that it is never sent
  // twice.
  Pointer SendOnce();
  // Marks a whole URL as that of a line to be probed, which may learn the device.
  Pointer ProbesLine();

  Pointer Get();
  Pointer GetTexture(bool usingEvent = false, bool query = false);
  // The file appears under its name when it is whole.
  Pointer DownloadFile(const QString& savePath, bool usingEvent = false, bool query = false);
  // Without data the request's form is the body.
  Pointer Post();
  Pointer Post(const QString& text);
  template <class Record>
    requires(!std::convertible_to<Record, QString>)
  Pointer Post(const Record& record) {
    return Post(QString::fromUtf8(Json::Write(record)));
  }
  // Without data there is no body.
  Pointer Put();
  Pointer Put(const QString& text);
  template <class Record>
    requires(!std::convertible_to<Record, QString>)
  Pointer Put(const Record& record) {
    return Put(QString::fromUtf8(Json::Write(record)));
  }
  Pointer Delete();
  // Sends with the action that the request names.
  Pointer SendRequest();

  void Abort();

  static void ClearCookies() { Globals::ClearCookies(); }
  // Sends of all operations since the start.
  static inline int Counter = 0;

 private:
  ApiOperation() = default;
  Pointer SendText(ApiAction action, const QString& text);
  void Send();
  void TakeReply(HttpReply& reply);
  Task<> ReadTexture(Ref<ApiResponse> response, QByteArray bytes);
  void Finish(Ref<ApiResponse> response);
  void Complete();
  void WriteDebugLine(const std::function<QString()>& text) const;

  Ref<ApiRequest> request_;
  Ref<ApiResponse> response_;
  std::shared_ptr<HttpExchange> exchange_;
  std::vector<Callback> callbacks_;
  std::unique_ptr<std::stop_callback<std::function<void()>>> cancelCallback_;
  int64_t startedAt_ = -1;
  int64_t elapsed_ = 0;
  int number_ = 0;  // the number of the latest send in the log
  int retries_ = 0;
  bool isSending_ = false;
  bool isDone_ = false;
  bool isAbort_ = false;
  bool debug_ = true;
};

// Awaiting an operation gives its response: none after an abort.
inline auto operator co_await(ApiOperation::Pointer operation) {
  struct Awaiter {
    using Pointer = ApiOperation::Pointer;
    Pointer Operation;
    bool await_ready() const { return Operation->IsDone(); }
    void await_suspend(std::coroutine_handle<> waiter) const {
      Operation->Completed([waiter = task_detail::Waiter{waiter}](const Pointer&) { waiter.Resume(); });
    }
    Ref<ApiResponse> await_resume() const { return Operation->Response(); }
  };
  return Awaiter{std::move(operation)};
}
