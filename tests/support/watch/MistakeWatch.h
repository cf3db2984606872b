#pragma once

// While this lives, every Mistake and every warning of the QML engine fails the test, unless the test expects
// it. Every Stage and every journey has one.

#include <QMetaObject>
#include <QStringList>
#include <mutex>

#include "engine/Mistake.h"

class MistakeWatch {
 public:
  MistakeWatch();
  ~MistakeWatch();

  // Before or after it happens. The test fails when no mistake with these words has come by its end.
  void Expect(const QString& words) { expected_ << words; }

 private:
  void Note(const QString& text);

  std::mutex mutex_;
  QStringList made_;
  QStringList expected_;
  Mistake::Watcher outer_;
  QMetaObject::Connection warnings_;
};
