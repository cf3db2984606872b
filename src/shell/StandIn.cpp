/*
 * Registers the StandIn component, whose behaviour is all in its header.
 */
#include "shell/StandIn.h"

REGISTER_COMPONENT(StandIn);
