#pragma once

// The one asset load of the client: by a key, or by several keys that the asset must all carry. A failed
// attempt goes on with the next asset host until each had its turn; the outcome is a record, never an error.
//
//   const auto loaded = co_await AssetsLoad::LoadAssetsAsync<TemplateAsset>(key);
//   if (loaded.IsSuccess)
//     SceneObjectExtension::AutoRelease(Scene::Instantiate(loaded.Assets.Url, parent), loaded.AsyncHandle);
//
// Every assets/templates/<area>/<Key>.qml is found by its key, alone or together with any layout's name.

#include <functional>
#include <memory>
#include <stdexcept>

#include "core/assets/AddressableLoader.h"
#include "engine/Console.h"
#include "engine/Guard.h"
#include "engine/assets/AssetSystem.h"

template <class T>
struct RequestData {
  AssetHandle AsyncHandle;  // whoever keeps the asset releases it
  T Assets;                 // the first asset found
  bool IsSuccess = false;
  QString Msg;
  QString AddressableName;
};

template <class T>
class AssetsRequest : public std::enable_shared_from_this<AssetsRequest<T>> {
 public:
  using Callback = std::function<void(const RequestData<T>&)>;

  // Handlers run once, in the order of adding; one added after the end runs at once.
  void OnCompleted(Callback handler) {
    if (IsDone()) {
      Guarded("asset handler", [&] { handler(Result()); });
    } else {
      handlers_.push_back(std::move(handler));
    }
  }

  bool IsDone() const { return result_.has_value(); }
  bool IsSuccess() const { return result_ && result_->IsSuccess; }
  const RequestData<T>& Result() const { return result_.value(); }
  Task<RequestData<T>> GetTask() const { return completion_.GetTask(); }

  // Logs every failed attempt.
  inline static bool DebugMode = true;

  static std::shared_ptr<AssetsRequest> Start(QStringList keys, Callback callback) {
    if (keys.isEmpty()) throw std::invalid_argument("an asset request needs a key");
    auto request = std::make_shared<AssetsRequest>();
    if (callback) request->handlers_.push_back(std::move(callback));
    Forget("asset request", request->Run(std::move(keys)));
    return request;
  }

 private:
  Task<> Run(QStringList keys) {
    const QString name = keys.first();
    for (int retryCount = 0;; ++retryCount) {
      const AssetLoad<T> load = AssetSystem::Instance().LoadAssets<T>(keys);
      try {
        std::vector<T> assets = co_await load.Assets;
        Complete({load.Handle, std::move(assets.front()), true, QString(), name});
        co_return;
      } catch (const std::exception& error) {
        load.Handle.Release();
        if (DebugMode) LogAttempt(name, retryCount, error);
      }
      if (retryCount >= AddressableLoader::HostProvider().HostLength() - 1) {
        Complete({load.Handle, T(), false, QStringLiteral("LoadingAssets Fail:") + name, name});
        co_return;
      }
      AddressableLoader::HostProvider().SwitchHost();
    }
  }

  static void LogAttempt(const QString& name, int retryCount, const std::exception& error) {
    Console::Error(QStringLiteral("can't connect addressable server %1 Assets:%2 retry %3")
                       .arg(AddressableLoader::HostProvider().Host(), name, QString::number(retryCount)));
    Console::Debug(QString::fromUtf8(error.what()));
  }

  void Complete(RequestData<T> result) {
    result_ = std::move(result);
    for (const auto& handler : std::exchange(handlers_, {})) {
      Guarded("asset handler", [&] { handler(*result_); });
    }
    completion_.Set(*result_);
  }

  std::vector<Callback> handlers_;
  std::optional<RequestData<T>> result_;
  Completion<RequestData<T>> completion_;
};

template <class T>
auto operator co_await(const std::shared_ptr<AssetsRequest<T>>& request) {
  return request->GetTask().operator co_await();
}

namespace AssetsLoad {

template <class T>
std::shared_ptr<AssetsRequest<T>> LoadAssetsAsync(QStringList keys,
                                                  typename AssetsRequest<T>::Callback callback = nullptr) {
  return AssetsRequest<T>::Start(std::move(keys), std::move(callback));
}

template <class T>
std::shared_ptr<AssetsRequest<T>> LoadAssetsAsync(const QString& addressName,
                                                  typename AssetsRequest<T>::Callback callback = nullptr) {
  return AssetsRequest<T>::Start({addressName}, std::move(callback));
}

}  // namespace AssetsLoad

namespace SceneObjectExtension {

// Ties a load to the object made from it: the load is released when the object is destroyed.
template <class Object>
Object* AutoRelease(Object* target, const AssetHandle& handle) {
  QObject::connect(target, &QObject::destroyed, [handle] { handle.Release(); });
  return target;
}

}  // namespace SceneObjectExtension
