#pragma once

#include "support/Installation.h"

// Neither these secrets nor the device id may stand in what the client has said or in one of its files, but
// for the device id in its own.
void ExpectSecretsKept(const Installation& player, const QByteArray& said, QStringList secrets);
