/*
 * Offers a platform only when the services file names a test identity, and then uses that text as
 * the id token.
 */
#include "app/google/GooglePlatform.h"

#include "core/json/JsonValue.h"

namespace {

// Takes the token by value, so the coroutine holds its own copy.
Task<QString> AtOnce(QString token) {
  co_return token;
}

// Signs in without a question, as the one identity that the sandbox knows.
class TestIdentity final : public GooglePlatform {
 public:
  explicit TestIdentity(QString token) : token_(std::move(token)) {}

  Task<QString> StartSignInWithGoogle(QString) override { return AtOnce(token_); }
  void SignOutOfGoogle() override {}
  void CreateFirebaseApp(const FirebaseOptions&, const QString&) override {}
  Task<FirebaseUser> SignInWithCredential(QString idToken) override {
    // The binding stores the token, so TokenAsync can be called repeatedly and after this task has
    // ended.
    co_return FirebaseUser{std::bind(AtOnce, idToken)};
  }
  void SignOutOfFirebase() override {}

 private:
  QString token_;
};

}  // namespace

std::shared_ptr<GooglePlatform> GooglePlatform::Find(const JsonValue& servicesFile) {
  const QString token = servicesFile["sandbox_test_identity"].ToText();
  return token.isEmpty() ? nullptr : std::make_shared<TestIdentity>(token);
}
