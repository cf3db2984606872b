#include "support/Wait.h"

#include <QTimer>

#include "engine/Clock.h"

void TurnEventLoop() {
  constexpr int kRestMilliseconds = 2;
  // A test that drives the clock by hand moves it between the turns. Then no timer would end this wait.
  if (!Clock::Instance().IsManual()) {
    QTimer alarm;
    alarm.setTimerType(Qt::PreciseTimer);
    alarm.start(kRestMilliseconds);
    QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
  }
  QCoreApplication::processEvents(QEventLoop::AllEvents, 20);
  QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
}
