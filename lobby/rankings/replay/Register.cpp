#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/rankings/replay/VK_QvComfirmRepalayLayer.h"

void RegisterLobbyRankingsReplay() {
    Windows::Add(windows::kConfirmReplay, [](const WindowRequest& request) -> Node* {
        const auto jackpot = ReadRecord<SlotJakpotRankingInfo>(AsBytes(request.text));
        if (!jackpot) return nullptr;
        auto* question = make<VK_QvComfirmRepalayLayer>();
        question->InitInfo(&*jackpot);
        return question;
    });
}
