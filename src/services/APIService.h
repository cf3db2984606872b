#pragma once

// The headers that every service operation sends. Where a new one belongs:
//   - to each request, whoever is asked: SetGlobalUserAgent
//   - to each line, also while one is sought, and to the push channel: AddHeader, in ServerSetup
//   - to nobody but the player's own server: either, with its name among kPrivateHeaders in ApiRequest.cpp

#include <optional>

#include "core/api/ApiOperation.h"

namespace APIService {

// The site's number and code. Requests carry the header "tss" once both are set.
inline int SiteId = 0;
inline QString SiteCode;

// Writes the user agent and the default headers that name this device and its language.
void SetGlobalUserAgent();

NameValues& CommonRequestHeader();
void AddHeader(const QString& key, const QString& value);
void AddCommonRequestHeader(ApiOperation& operation);

bool IsSSL(std::optional<int> port);

}  // namespace APIService
