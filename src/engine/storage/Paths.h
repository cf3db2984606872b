#pragma once

// The two folders of a running client. Both can be told on the command line, so that one machine can run
// several players and sites: --shipped DIR, --data DIR.

#include <QString>
#include <QStringList>

namespace Paths {

// Takes the folders from the program's arguments; others are left to whoever reads them.
void ReadArguments(const QStringList& arguments);

// Read-only: the files that come with the program.
QString Shipped();
// Writable: everything the program keeps. Exists.
QString Data();
// The folder for pictures of the screens, which the option --screens names for a run without a display. Empty
// without it.
QString Screens();

void SetShipped(const QString& folder);
void SetData(const QString& folder);

}  // namespace Paths
