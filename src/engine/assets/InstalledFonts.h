#pragma once

// The fonts that texts can ask for by their family. Each installation empties Qt's font cache: texts on the
// screen then take other letters, and the render thread frees faces that are in use. So all are installed
// together, before the first text. A font that a host has renewed replaces the built-in one from the next
// start.

#include <QString>

struct AssetLocation;

namespace InstalledFonts {

// Installs all fonts. Call it once, before the first text is drawn.
void Install();

// The family of the font with this asset key. Empty for a font that the program doesn't know.
QString Family(const QString& key);

// Leaves a downloaded font for the next start, unless this one has it. For a worker.
void KeepForNextStart(const AssetLocation& font);

}  // namespace InstalledFonts
