#pragma once

// Makes Qt resource files. The same files always give the same bytes, so a client downloads only bundles
// whose content has changed; a bundle whose files are untouched is taken from the work folder.

#include <QDir>
#include <QMap>

// The path inside the bundle to the file on the disk.
using BundleFiles = QMap<QString, QString>;

QByteArray MakeBundle(const QDir& workFolder, const QString& name, BundleFiles files);
