#pragma once

// Key lists for AssetsLoad that follow from the current selection.

#include <QStringList>

#include "ui/fonts/CustomFont.h"

namespace LoadAssetsKyesPath {

// The role Custom is the font of the current language.
QStringList LoadFontStyle(CustomFont::CustomFontContents type);
QStringList LoadFontSdfStyle(CustomFont::CustomFontSdfContents type);

QStringList LoadGameMachineItemKeys(const QString& assetsName);
QStringList LoadGameConfigDataKeys();
QStringList LoadShowLobbyEffect();

}  // namespace LoadAssetsKyesPath
