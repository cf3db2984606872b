#pragma once

// The tables that lie beside the catalogues on the asset host: texts, colours and the template sheet.

#include <QByteArray>
#include <QHash>
#include <QString>

#include "engine/Task.h"

namespace AssetTable {

// Downloads a table. Fails with the text `failure`, also when the folder's signed catalogue has another
// digest for the table.
Task<QByteArray> Download(QString url, const char* failure);

// Adds one column of a table that has a row for each key and a column for each skin. Of two rows with one key
// the first counts, and the warning is logged with the key.
void AddSkinColumn(QHash<QString, QString>& values, const QByteArray& json, const QString& skin,
                   const QString& duplicateWarning);

}  // namespace AssetTable
