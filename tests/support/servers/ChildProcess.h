#pragma once

#include <sys/prctl.h>

#include <QProcess>
#include <csignal>

// Starts a program that ends at the latest with the test program, even if that crashes or is killed.
inline void StartChild(QProcess& child, const QString& program, const QStringList& arguments) {
  child.setChildProcessModifier([] { prctl(PR_SET_PDEATHSIG, SIGKILL); });
  child.start(program, arguments);
}
