#pragma once

#include "engine/Task.h"
#include "services/account/PlayerModels.h"

namespace AccountService {

// Whose session this is; none unless the server accepts it. The current login, its cookies and the hooks have
// no part in the question.
Task<Ref<SystemAccountIndexData>> LookUpSession(QString sid);

}  // namespace AccountService
