#include "platform/Untidy.h"

#include <QRegularExpression>

#include "platform/Area.h"

namespace {

struct Untidiness {
  bool IsOn = false;
};

struct Change {
  const char* Path;    // replies to paths that begin so are changed
  const char* Record;  // changes records that have this member, or with "=" this value of it
  const char* Member;
  const char* Value;  // the new value, as JSON; a list after "+" is put before the items that are there
};

constexpr Change kChanges[] = {
    // Limits, ceilings and ends that the operator has left out.
    {"/fund-api/deposit/", "singleMax", "singleMax", "0"},
    {"/fund-api/withdraw/", "withdrawMax", "withdrawMax", "0"},
    {"/fund-api/withdraw/", "feeMax", "feeMax", "null"},
    {"/activity-api/jackpot/exchange/", "exchangePool", "exchangePool",
     R"([{"exchangeRatio": 0, "minAmount": 0.1, "maxAmount": 99.99},
         {"exchangeRatio": 5, "minAmount": 100, "maxAmount": null}])"},
    {"/activity-api/activity", "maxBonusLimit", "maxBonusLimit", "null"},
    {"/activity-api/activity", "maxBonusLimit", "rewardCount", "null"},
    {"/activity-api/roulette/coupon/", "expiredTime", "expiredTime", "null"},
    {"/activity-api/auditBonus/", "expireDate", "expireDate", "null"},
    // Members that don't apply to a record of its kind.
    {"/fund-api/playerAccountDetails", "fee", "transactionData", R"({"activity_name": null, "bonus": null})"},
    {"/game-api/playerGameOrder/", "orderResult", "orderResult", "null"},
    {"/game-api/playerGameOrder/", "orderResult", "orderStatus", R"("UNSETTLED")"},
    {"/activity-api/activity/", "walletType=wallet", "walletType", "null"},
    {"/activity-api/jackpot/exchange/", "multiple", "multiple", "null"},
    {"/activity-api/jackpot/exchange/", "days", "days", "null"},
    {"/activity-api/jackpot/ranking/inProgress", "prizeRankAmount", "prizeRankAmount", "0"},
    {"/activity-api/activity", "hasLimitReached", "amount", "0"},
    {"/game-api/navigation/", "gameTypes", "name", "null"},
    {"/game-api/", "gameCover", "gameCover", R"("/demo/icons/slots.png")"},
    {"/cms-api/playerPopUp/list", "orderNum", "orderNum", "null"},
    // Entries that are switched off, over, or meant for other players.
    {"/fund-api/deposit/", "supportTypes", "supportTypes",
     R"(+[{"id": "omni", "name": "OMNI", "code": "OMNI", "status": false}])"},
    {"/fund-api/", "typeList", "typeList",
     R"(+[{"id": "omni", "name": "OMNI", "code": "OMNI", "status": false}])"},
    {"/activity-api/", "firstRecharge", "firstRecharge", "true"},
    {"/activity-api/vip/", "vipSpecialGiftVos", "vipSpecialGiftVos",
     R"(+[{"medalId": "vip_medal_5", "vipRang": "VIP12", "vipSpecialGifts": [
           {"type": "weekly", "needRecharge": 180000, "recharged": 0, "amount": 18000, "recordIds": []}]}])"},
    {"/cms-api/playerCarousel/", "paging", "model",
     R"(+[{"id": "lunar", "status": true, "useStatus": "using", "link": "t.me/aurum", "linkType": "customLink",
           "linkTarget": null, "linkOpenWay": "thisWin", "showModel": true,
           "i18nJson": "[{\"name\": \"Têt\", \"cover\": \"/demo/banners/lunar.webp\", \"language\": \"vi_VN\"}]"}])"},
    // Links that are written carelessly.
    {"/game-api/recommend/", "destinationType", "linkType", R"("jackpot")"},
    {"/merchant-api/community/", "linkUrl", "linkUrl", R"("t.me/aurum")"},
};

// Lists whose order has no meaning, so they are sent in reverse.
const QStringList kUnordered{"activityList", "vipResultList", "vipBox", "wheelNumDesc",
                             "roulettePrizeDescVos"};

const QStringList kProse{"activityDescription", "content", "description", "ruleDesc"};

// A text as a hurried operator types it: line breaks in place of paragraphs and lists, and an emoji right
// before a percentage.
QString AsTyped(QString text) {
  static const QRegularExpression kBlockEnd("</(p|li)>(?!$)"), kBlock("</?(p|ol|ul|li)>"),
      kFigure(R"((?<![\w.,])(?=\d[\d.,]*%))");
  return text.replace(kBlockEnd, "\n").remove(kBlock).replace(kFigure, "🎁");
}

class Rewriter {
 public:
  explicit Rewriter(const QString& path) {
    for (const Change& change : kChanges)
      if (path.startsWith(QLatin1String(change.Path))) changes_.push_back(&change);
  }

  JsonValue Of(const JsonValue& value, const QString& name = {}) const {
    if (value.IsNull()) return "";
    if (value.IsText() && kProse.contains(name)) return AsTyped(value.ToText());
    if (value.IsArray()) return ListOf(value, kUnordered.contains(name));
    return value.IsObject() ? RecordOf(value) : value;
  }

 private:
  static bool IsMeant(const JsonValue& record, const QString& sign) {
    const QString member = sign.section('=', 0, 0);
    return record.Contains(member) && (member == sign || record[member].ToText() == sign.section('=', 1));
  }

  JsonValue ListOf(const JsonValue& list, bool isReversed) const {
    std::vector<JsonValue> items;
    for (const JsonValue& item : list.Items()) items.push_back(Of(item));
    if (isReversed) std::ranges::reverse(items);
    return JsonValue::Array(std::move(items));
  }

  JsonValue RecordOf(JsonValue record) const {
    for (const Change* change : changes_) {
      if (!IsMeant(record, change->Record)) continue;
      const bool isAddition = *change->Value == '+';
      JsonValue value = Json::Read<JsonValue>(QByteArray(change->Value + isAddition));
      const JsonValue& former = record[change->Member];
      if (isAddition && former.Items().empty()) continue;
      if (isAddition)
        for (const JsonValue& item : former.Items()) value.Append(item);
      record.Set(change->Member, std::move(value));
    }
    JsonValue untidy = JsonValue::Object();
    for (const auto& [name, value] : record.Members()) untidy.Set(name, Of(value, name));
    return untidy;
  }

  std::vector<const Change*> changes_;
};

}  // namespace

HttpReply Untidy::Sent(Platform& platform, const HttpRequest& request, HttpReply reply) {
  if (!platform.State<Untidiness>().IsOn || !request.Path.contains("-api/")) return reply;
  if (auto envelope = Json::TryRead<JsonValue>(reply.Body)) {
    // Such a platform says "success" even when the reply's data tells of a refusal.
    if ((*envelope)["code"].ToText() == "200") envelope->Set("message", "success");
    reply.Body = Json::Write(Rewriter(request.Path).Of(*envelope));
  }
  return reply;
}

JsonValue Untidy::Told(Platform& platform, const QString& path, JsonValue record) {
  return platform.State<Untidiness>().IsOn ? Rewriter(path).Of(record) : record;
}

SANDBOX_AREA(Untidy) {
  router.Control("PUT", "untidy", [&](const JsonValue& order) {
    platform.State<Untidiness>().IsOn = order["on"].ToBool(true);
  });
}
