// Lists the player's audits, open and completed: the turnover that deposits and bonuses ask for.

#include "platform/Area.h"

namespace {

QString AuditTypeName(const Audit& audit) {
  return audit.Kind == Movement::Deposit ? QStringLiteral("Deposit") : audit.Title;
}

QString AuditType(const Audit& audit) {
  return AuditTypeName(audit).toLower().replace(' ', '_');
}

JsonValue BonusAuditRecord(const Audit& audit, bool isFirst) {
  return JsonValue::Object({{"id", audit.Id},
                            {"activityType", AuditType(audit)},
                            {"status", !audit.IsOpen() ? "01"
                                       : isFirst       ? "00"
                                                       : "02"},
                            {"auditValidityTime", 0},
                            {"prizeTotalAmount", audit.Amount},
                            {"vipExtraAmount", 0},
                            {"prizeAmount", audit.Amount},
                            {"auditMultiple", audit.Multiple},
                            {"effectiveBetAmount", audit.Done},
                            {"auditPoint", audit.Needed()},
                            {"effectiveFirst", isFirst}});
}

HttpReply OpenBonusAudits(Account& account, const HttpRequest& request) {
  const QString type = request.Field("activityBonusType").ToText();
  std::vector<JsonValue> records;
  bool isFirst = true;
  for (const Audit* audit : account.Ledger.OpenAudits()) {
    if (type.isEmpty() || type == AuditType(*audit)) records.push_back(BonusAuditRecord(*audit, isFirst));
    isFirst = false;
  }
  return Success(PageOf(records, request.Needed("pageNo").ToInt64(), request.Needed("pageSize").ToInt64()));
}

HttpReply CompletedBonusAudits(Account& account, const HttpRequest& request) {
  std::vector<JsonValue> records;
  for (const Audit& audit : account.Ledger.Audits)
    if (!audit.IsOpen()) records.insert(records.begin(), BonusAuditRecord(audit, false));
  return Success(PageOf(records, request.Needed("pageNo").ToInt64(), request.Needed("pageSize").ToInt64()));
}

HttpReply BonusAuditTypes(Account& account, const HttpRequest&) {
  JsonValue all = JsonValue::Object(), open = JsonValue::Object();
  for (const Audit& audit : account.Ledger.Audits) {
    all.Set(AuditType(audit), AuditTypeName(audit));
    if (audit.IsOpen()) open.Set(AuditType(audit), AuditTypeName(audit));
  }
  return Success(JsonValue::Object({{"allType", all}, {"selectType", open}}));
}

HttpReply PutAuditFirst(Account& account, const HttpRequest& request) {
  auto& audits = account.Ledger.Audits;
  const auto chosen = std::ranges::find(audits, request.PathId, &Audit::Id);
  if (chosen == audits.end() || !chosen->IsOpen()) return Refusal("This bonus is no longer under audit");
  for (Audit& audit : audits) audit.IsPutFirst = audit.Id == chosen->Id;
  return Success(true);
}

}  // namespace

SANDBOX_AREA(BonusAuditApi) {
  router.Get("/activity-api/fund/audit/inProgress", platform.ForPlayer(OpenBonusAudits));
  router.Get("/activity-api/fund/audit/completed", platform.ForPlayer(CompletedBonusAudits));
  router.Get("/activity-api/fund/audit/type/list", platform.ForPlayer(BonusAuditTypes));
  router.Get("/activity-api/fund/audit/{0}", platform.ForPlayer(PutAuditFirst));
}
