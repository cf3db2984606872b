#include "services/ServiceCaches.h"

#include "services/AccountService.h"

void ServiceCaches::Clear() {
  AccountService::ClearCaches();
}
