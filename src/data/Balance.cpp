#include "data/Balance.h"

#include "core/cache/CacheFactory.h"
#include "data/PlayerInformation.h"
#include "services/account/AccountService.h"

void DropKeptBalances() {
  CacheFactory::GetInstance(CacheProvider::Memory)
      .RemoveCache(QStringList{AccountService::PlayerInfoCacheKey, AccountService::AmountInfoCacheKey});
}

Task<> RefreshBalance() {
  DropKeptBalances();
  return PlayerInformation::Instance().RefreshPlayerInfoData();
}
