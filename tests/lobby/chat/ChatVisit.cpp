#include "tests/lobby/chat/ChatVisit.h"

#include "tests/lobby/chat/ChatArt.h"

void AddChatTo(Visit& visit, const Stage& player, const ChatServer& chat, int likeRewards) {
    constexpr int kConfiguration = 3, kUser = 146;
    constexpr int kChat = 1 << 3, kWorldChannel = 1 << 7, kVipChannel = 1 << 8;
    constexpr int kOtherWaysToCharge = 1 << 6, kTopRow = 1 << 10, kUnions = 1 << 17, kMayChat = 1;
    WriteChatArt(player.shipped);
    chat.ListOn(visit.server);
    visit.server.On(kConfiguration, [](Bytes) {
        return Packed(kChat | kWorldChannel | kVipChannel, std::string(6000, '\0'));
    });

    std::string record = visit.SetPlayer("Ann", 1'234'567);
    const std::pair<size_t, int> numbers[] = {{344, kOtherWaysToCharge | kTopRow | kUnions},
                                              {1568, kMayChat},
                                              {1592, likeRewards},
                                              {1772, kChatUnionId}};
    for (const auto& [place, number] : numbers) record.replace(place - 8, sizeof number, Packed(number));
    visit.server.On(kUser, [record](Bytes) { return record; });
}
