/*
 * Gathers mistakes and QML warnings, and compares them with the expected words when the watch
 * ends. Whatever is left over on either side fails the test.
 */
#include "support/watch/MistakeWatch.h"

#include <gtest/gtest.h>

#include "engine/scene/Scene.h"

MistakeWatch::MistakeWatch() {
  outer_ = Mistake::SetWatcher([this](const QString& text) { Note(text); });
  warnings_ = QObject::connect(&Scene::Engine(), &QQmlEngine::warnings, [this](const QList<QQmlError>& all) {
    for (const QQmlError& warning : all) Note(warning.toString());
  });
}

MistakeWatch::~MistakeWatch() {
  QObject::disconnect(warnings_);
  // The former watcher gets its place back, so watches can be nested if they end in reverse order.
  // Both sources are cut off before the lists are read.
  Mistake::SetWatcher(std::move(outer_));
  for (const QString& text : made_) {
    if (std::ranges::none_of(expected_, [&](const QString& words) { return text.contains(words); }))
      ADD_FAILURE() << "A mistake: " << qUtf8Printable(text) << "\n(If it is meant: Mistakes.Expect(words).)";
  }
  for (const QString& words : expected_) {
    if (made_.filter(words).isEmpty())
      ADD_FAILURE() << "No mistake came that says: " << qUtf8Printable(words);
  }
}

void MistakeWatch::Note(const QString& text) {
  const std::lock_guard lock(mutex_);
  // A warning that repeats, say on each frame, is reported once.
  if (!made_.contains(text)) made_ << text;
}
