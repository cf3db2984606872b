#pragma once

// While a MistakeWatch lives, every Mistake and every warning of the QML engine fails the test, unless the
// test expects it. Every Stage and every journey has one.

#include <QMetaObject>
#include <QStringList>
#include <mutex>

#include "engine/Mistake.h"

class MistakeWatch {
 public:
  MistakeWatch();
  ~MistakeWatch();

  // Expects a mistake with these words, which may have come already. The test fails if none has come by its
  // end.
  void Expect(const QString& words) { expected_ << words; }

 private:
  void Note(const QString& text);

  std::mutex mutex_;
  QStringList made_;
  QStringList expected_;
  Mistake::Watcher outer_;
  QMetaObject::Connection warnings_;
};
