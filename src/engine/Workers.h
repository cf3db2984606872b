#pragma once

// The threads on which OnWorker runs its work.

#include <QThreadPool>

QThreadPool& Workers();
