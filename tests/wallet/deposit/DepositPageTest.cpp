#include "support/PlayFixture.h"
