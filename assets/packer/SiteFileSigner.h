#pragma once

// Lays the signature beside a file of the operator. Throws without the build's key, and for a file that no
// client asks for or can read.

#include <QDir>

void SignSiteFile(const QDir& build, const QString& file);
