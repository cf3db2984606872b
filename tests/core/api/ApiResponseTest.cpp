/*
 * Parses reply bodies held in memory, with no server involved, into envelopes and typed records.
 * Json and JsonAsync agree on sound bodies and on empty ones, but part ways on broken text: the
 * first logs an error and returns an empty reference, the second throws.
 */
#include "core/api/ApiResponse.h"

#include <gtest/gtest.h>

#include "core/api/ApiResult.h"
#include "support/Wait.h"
#include "support/watch/ConsoleLines.h"

namespace {

using Envelope = ApiResult<QString>;

struct Paid {
  int Amount = 0;
  static constexpr auto Fields() { return std::tuple(Field("amount", &Paid::Amount)); }
};

ApiResponse With(const QByteArray& body) {
  ApiResponse response;
  response.SetBody(body);
  return response;
}

TEST(ApiResponseTest, AnEmptyOrBrokenBodyGivesNoRecordAndReadingThatIsAnError) {
  const ConsoleLines errors(ConsoleLevel::Error);
  EXPECT_FALSE(With("").Json<Envelope>());
  EXPECT_FALSE(Await(With("").JsonAsync<Envelope>()));
  EXPECT_THROW(Await(With("{").JsonAsync<Envelope>()), JsonError);
  // The exception comes from reading through the empty reference, not from parsing. The one logged
  // line also shows that the empty bodies above are not reported as errors.
  EXPECT_THROW(With("{").Json<Envelope>("unreadable")->IsSuccess(), std::runtime_error);
  EXPECT_EQ(errors.All(), QStringList{"unreadable"});
}

TEST(ApiResponseTest, TheEnvelopeTakesNumbersAsTextsAndMarksChineseMessages) {
  // The amount keeps its trailing zero, so the number's own text is taken rather than a converted
  // value.
  const auto good = With(R"({"code":200,"data":10.50,"message":null,"more":[]})").Json<Envelope>();
  EXPECT_TRUE(good->IsSuccess());
  EXPECT_EQ(good->Data, "10.50");
  // Codes are compared as text: 0200 is not 200. The prefix is added because of the Chinese
  // character; the kana and the full stop in the next message do not earn it.
  const auto refused = With(R"({"code":"0200","message":"no 錢"})").Json<Envelope>();
  EXPECT_FALSE(refused->IsSuccess());
  EXPECT_EQ(refused->Message, "CommonErrorMessage|no 錢");
  EXPECT_EQ(With(R"({"message":"かな。"})").Json<Envelope>()->Message, "かな。");
  EXPECT_EQ(With(R"({"code":"200","data":null})").Json<ApiResult<int>>()->Data, 0);
}

TEST(ApiResponseTest, ARefusalKeepsItsReasonWhateverStandsForItsData) {
  const auto expectReason = [](const auto& reply, const QByteArray& body) {
    ASSERT_TRUE(reply) << body.data();
    EXPECT_EQ(reply->Code + reply->Message, "1002Wrong password") << body.data();
  };
  // None of these is an object a Paid could be read from, yet a refusal must still deliver its
  // code and message.
  for (const char* data : {R"("")", "[]", "false", R"("none")"}) {
    const QByteArray body =
        R"({"code":"1002","data":)" + QByteArray(data) + R"(,"message":"Wrong password"})";
    expectReason(With(body).Json<ApiResult<Paid>>(), body);
    expectReason(Await(With(body).JsonAsync<ApiResult<Paid>>()), body);
  }
  const ConsoleLines errors(ConsoleLevel::Error);
  // Unfit data is forgiven only beside a refusing code. The last body lacks its closing brace, so
  // it fails although its code could be read.
  for (const char* body : {R"({"code":"200","data":[]})", R"({"data":[]})", R"({"code":"1002")"}) {
    EXPECT_FALSE(With(body).Json<ApiResult<Paid>>()) << body;
    EXPECT_THROW(Await(With(body).JsonAsync<ApiResult<Paid>>()), JsonError) << body;
  }
}

TEST(ApiResponseTest, SecondsAreRoundedToTheEvenTenth) {
  ApiResponse response;
  EXPECT_FALSE(response.ElapsedSeconds());
  // Halves go to the even tenth: 1250 ms is 12.5 tenths and becomes 12, 1350 ms is 13.5 and
  // becomes 14. A measured 0.0 differs from the empty value of a response without a time.
  for (const auto& [milliseconds, seconds] : {std::pair(1250, 1.2), {1350, 1.4}, {999, 1.0}, {40, 0.0}}) {
    response.ElapsedMilliseconds = milliseconds;
    EXPECT_EQ(response.ElapsedSeconds(), seconds);
  }
}

}  // namespace
