#include "data/SmsCaptchaManager.h"

#include "core/json/JsonHelper.h"
#include "engine/Console.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"

namespace SmsCaptchaManager {
namespace {

QString FilePath() {
  return Paths::Data() + QStringLiteral("/smsCaptcha.dat");
}

auto IsOf(const QString& username, SmsCaptchaType type) {
  return [username, type](const SmsCaptchaInfo& info) {
    return info.Username == username && info.Type == static_cast<int32_t>(type);
  };
}

}  // namespace

SmsCaptchaList LoadSmsCaptchas() {
  const auto bytes = AtomicFile::Read(FilePath());
  if (!bytes) return {};
  try {
    return Json::Read<SmsCaptchaList>(*bytes);
  } catch (const JsonError& error) {
    Console::Warning(QStringLiteral("讀取驗證碼紀錄失敗：") + QString::fromUtf8(error.what()));
    return {};
  }
}

void SaveSmsCaptchas(const SmsCaptchaList& list) {
  if (!AtomicFile::Write(FilePath(), JsonHelper::Indent(Json::Write(list))))
    Console::Warning(QStringLiteral("儲存驗證碼紀錄失敗：the file can't be written"));
}

void UseSmsCaptcha(const QString& username, SmsCaptchaType type, int64_t expiration) {
  SmsCaptchaList list = LoadSmsCaptchas();
  std::erase_if(list.SmsCaptchas, IsOf(username, type));
  list.SmsCaptchas.insert(list.SmsCaptchas.begin(), {username, static_cast<int32_t>(type), expiration});
  SaveSmsCaptchas(list);
}

void DeleteSmsCaptcha(const QString& username, SmsCaptchaType type) {
  SmsCaptchaList list = LoadSmsCaptchas();
  if (std::erase_if(list.SmsCaptchas, IsOf(username, type)) > 0) SaveSmsCaptchas(list);
}

std::optional<SmsCaptchaInfo> GetSmsCaptcha(const QString& username, SmsCaptchaType type) {
  const SmsCaptchaList list = LoadSmsCaptchas();
  const auto found = std::ranges::find_if(list.SmsCaptchas, IsOf(username, type));
  if (found == list.SmsCaptchas.end()) return std::nullopt;
  return *found;
}

}  // namespace SmsCaptchaManager
