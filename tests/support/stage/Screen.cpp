/*
 * Saves pictures of a window as PNG files and fails the running test over faults in their look.
 * SaveScreen takes one picture in the current skin and another while an OppositeSkin lives, and
 * returns the first.
 */
#include "support/stage/Screen.h"

#include <gtest/gtest.h>

#include <QDir>

#include "support/Wait.h"
#include "support/look/LookCheck.h"
#include "support/look/OppositeSkin.h"
#include "support/stage/SourceAssets.h"
#include "ui/Skin.h"

namespace {

constexpr int kSecondLooks = 3;
constexpr int kMillisecondsBetweenLooks = 200;
constexpr int kQuickPngQuality = 80;

// Saves and checks a picture. Looks again if there are faults, because on a busy machine something may still
// be fading or sliding in.
QImage SaveChecked(QQuickWindow& window, const QString& name) {
  QStringList faults = LookFaultsOf(window);
  // Up to three more looks follow the first, 200 ms apart, and the first look without faults ends
  // them.
  for (int look = 0; look < kSecondLooks && !faults.isEmpty(); ++look) {
    WaitUntil([] { return false; }, kMillisecondsBetweenLooks);
    faults = LookFaultsOf(window);
  }
  if (!faults.isEmpty()) {
    // This marks the test as failed but doesn't end it, so the faulty picture is still saved.
    ADD_FAILURE() << "The look of build/screens/" << qUtf8Printable(name) << ".png:\n  "
                  << qUtf8Printable(faults.join("\n  "));
  }
  return SaveUnchecked(window, name);
}

}  // namespace

QImage SaveScreen(QQuickWindow& window, const QString& name) {
  const QImage picture = SaveChecked(window, name);
  const OppositeSkin opposite(window);
  // The suffix is read while the opposite skin is on, so it names the skin in this picture.
  SaveChecked(window, name + (Skin::Instance().IsLight() ? ".light" : ".dark"));
  return picture;
}

QImage SaveUnchecked(QQuickWindow& window, const QString& name) {
  const QImage picture = window.grabWindow();
  const QString path = SourcePath("build/screens/" + name + ".png");
  // The name may hold folders of its own, so the folder is taken from the full path.
  QDir().mkpath(QFileInfo(path).path());
  picture.save(path, nullptr, kQuickPngQuality);
  return picture;
}
