#pragma once

// The tables of the source folder, checked. Every fault throws with the file and the key.

#include <QDir>
#include <QMap>

// All files of the folder hold each text in all languages; this gives one table for each language code.
QMap<QString, QByteArray> MakeTextTables(const QDir& folder, const QStringList& languageCodes);

// A table with a row for each key and a column for each skin, without its blanks.
QByteArray MakeSkinTable(const QString& file);
