#pragma once

// A record as an indented JSON file. Both wait for the disk. Nothing in the client calls it.

#include <QDir>

#include "core/json/JsonHelper.h"
#include "engine/Console.h"
#include "engine/storage/AtomicFile.h"

namespace FileUtils {

// A failure is only logged.
template <class T>
void SaveFile(const T& data, const QString& file, const QString& path) {
  const QString fullPath = QDir(path).filePath(file);
  if (AtomicFile::Write(fullPath, JsonHelper::Indent(Json::Write(data)))) {
    Console::Info("設定已儲存至: " + fullPath);
  } else {
    Console::Error("儲存設定檔失敗: " + fullPath);
  }
}

// A missing file gives a fresh record; a damaged one throws JsonError.
template <class T>
T ReadFile(const QString& file, const QString& path) {
  const QString fullPath = QDir(path).filePath(file);
  if (const auto text = AtomicFile::Read(fullPath)) return Json::Read<T>(*text);
  Console::Warning("讀取檔案失敗: " + fullPath);
  return T{};
}

}  // namespace FileUtils
