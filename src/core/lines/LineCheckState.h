#pragma once

// How the search for a server line ended.
enum class LineCheckState {
  None = 0,
  Ok = 1,
  NotOk = 2,
  NotBossCertified = 3,
  NetworkUnReachable = 4,
  NetworkError = 5,
  UnreadLineFromBoss = 6,
  NotAvailableLine = 7,
};
