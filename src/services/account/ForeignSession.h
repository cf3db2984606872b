#pragma once

#include "engine/Task.h"
#include "services/account/PlayerModels.h"

namespace AccountService {

// Asks the server whose session this is. Null unless the server accepts it. The current login, its cookies
// and the hooks have no part in the request.
Task<Ref<SystemAccountIndexData>> LookUpSession(QString sid);

}  // namespace AccountService
