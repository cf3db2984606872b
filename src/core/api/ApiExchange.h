#pragma once

// ApiExchange holds what ApiOperation and Api do alike: it turns a prepared request into one for the network,
// and the network's reply into a response.

#include <functional>

#include "core/api/ApiSettings.h"
#include "engine/net/HttpExchange.h"

namespace ApiExchange {

Ref<ApiRequest> CreateRequest(const QString& pathOrUri, bool pathOnly);

// Runs the request hooks, then builds address, cache key and headers. Gives the request to send.
Ref<ApiRequest> Prepare(Ref<ApiRequest> request);

HttpRequest ToNetwork(const ApiRequest& request, const QByteArray& body);

// Whether a failed read may be sent again.
bool MayResend(const ApiRequest& request, const HttpReply& reply, int resends);

// Reads all of the reply but its picture.
Ref<ApiResponse> ToResponse(Ref<ApiRequest> request, HttpReply& reply, int64_t elapsedMilliseconds);
// Decodes a picture on a worker thread. Bytes that are no picture make the response an error.
Task<> ReadTexture(Ref<ApiResponse> response, QByteArray bytes);

// Keeps the cookies that came with a good reply of the line, unless they would bring back a session that has
// ended.
void StoreCookies(ApiRequest& request, const ApiResponse& response,
                  const std::function<void()>& beforeSetCookies);

// The text is only made when somebody reads the log.
void WriteDebugLine(int counter, const std::function<QString()>& text);
// The line says whether the player waits for what is sent now, which decides what he hears of a failure.
QString DescribeSending(const ApiRequest& request);
QString DescribeExchange(const ApiResponse& response);
QString DescribeContent(const ApiResponse& response);
QString DescribeResend(const ApiRequest& request, const HttpReply& reply, int resends);
QString DescribeLastResend(const ApiRequest& request);
QString DescribeAbort(const ApiRequest& request);

}  // namespace ApiExchange
