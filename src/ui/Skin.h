#pragma once

// The colours of the current skin as templates see them: Skin.accent, Skin.a01. Every colour key of the
// skin's colour table is a property; bindings follow when the table changes.
// assets/colours/README.md tells which key is for what.

#include <QQmlPropertyMap>

class Skin : public QQmlPropertyMap {
  Q_OBJECT

 public:
  static Skin& Instance();

  // Takes over the colours that the library holds now.
  void Refresh();
  // Skin.isLight in a template.
  bool IsLight() const { return value(QStringLiteral("isLight")).toBool(); }

 private:
  Skin();
};

// Makes the shared components ("import Ui") usable: colours, icon font and texts by key. Once, before the
// first template.
void RegisterUi();
