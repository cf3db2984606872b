/*
 * Sends the red packet requests: two list the triggers, two load the details of a packet activity,
 * and one opens a packet. The ids that a draw needs, MessageId and PacketId, are both members of
 * the triggers, so the lists normally come first.
 */
#include "services/activity/offers/RedPackets.h"

#include "services/rewards/ActivityCall.h"

namespace ActivityService {

namespace {

// Filled by position in PacketLuckyDrawAsync. Both members are strings, so swapping their order
// would still compile but send the ids under the wrong keys.
struct PacketLuckyDrawRequestData {
  QString MessageId;
  QString PacketId;

  static constexpr auto Fields() {
    return std::tuple(Field("messageId", &PacketLuckyDrawRequestData::MessageId),
                      Field("packetId", &PacketLuckyDrawRequestData::PacketId));
  }
};

}  // namespace

Task<ApiReply<std::vector<PacketGrabTrigger>>> GetPacketGrabTriggerAsync() {
  return Call(ApiPaths::GetPacketGrabTriggerUrl).AsJson().Get<std::vector<PacketGrabTrigger>>();
}

Task<ApiReply<std::vector<PacketGivenTrigger>>> GetPacketGivenTriggerAsync(const QString& id) {
  auto call = Call(ApiPaths::GetPacketGivenTriggerUrl);
  // An empty id leaves the parameter out altogether, which asks for the packets of all activities.
  if (!id.isEmpty()) call.Query("messageId", id);
  return call.AsForm().Get<std::vector<PacketGivenTrigger>>();
}

Task<ApiReply<GrabPacketLuckyDrawResult>> PacketLuckyDrawAsync(const QString& messageId,
                                                               const QString& packetId) {
  // The only request here that is a POST and marked Once, since it opens the packet instead of
  // just reading.
  return Call(ApiPaths::PacketLuckyDrawUrl)
      .Once()
      .Post<GrabPacketLuckyDrawResult>(PacketLuckyDrawRequestData{messageId, packetId});
}

Task<ApiReply<GivenPacketData>> GetGivenPacketAsync(const QString& id) {
  return Call(ApiPaths::With(ApiPaths::GetGivenbPacketUrl, id)).AsForm().Get<GivenPacketData>();
}

Task<ApiReply<GrabPacketData>> GetGrabPacketAsync(const QString& id) {
  return Call(ApiPaths::With(ApiPaths::GetGrabPacketUrl, id)).AsForm().Get<GrabPacketData>();
}

}  // namespace ActivityService
