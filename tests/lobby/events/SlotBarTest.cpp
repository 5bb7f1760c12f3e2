// What the icons of a slot game's activity bar open in the lobby's rooms, and the way back to the reels.
#include "lobby/events/guides/QvGameActiGuideLayer.h"
#include "lobby/main/hooks/ResourceHooks.h"
#include "lobby/shop/offers/VK_QvSlotsSpinSkinGiftPackages.h"
#include "tests/lobby/events/EventTest.h"
#include "tests/lobby/gifts/GiftsInGame.h"
#include "tests/slots/windows/WindowArt.h"

namespace {

using namespace SLOTCOMMON_NS;

using SlotBar = EventTest;

TEST_F(SlotBar, OpensTheGuideTheSkinAndTheDigging) {
    constexpr int kDigging = 40;
    WriteSlotWindowArt(shipped);
    for (const int offered : {13, 46}) VK_LogicLayer::SetUserInfoFlagOneBit(offered, true);
    VK_LogicLayer::m_LobbyInfo.iSpinSkinValue = kPropSpinSkin;
    Logic()
        .m_vcActConfInfo.emplace_back(ActConfInfo{.iActID = kDigging, .iOpenFlag = 1})
        .szEndTime.Set(std::to_string(VK_LogicLayer::GetServerTime() + 3600));
    ASSERT_TRUE(house.EnterSlot(slot));

    TapActivity(*this, Slot_BaseGameLogic::kBarTaskWheel);
    ASSERT_TRUE(Find("GuidePicture"));
    slot.TapSpin();
    StepSeconds(1);
    EXPECT_TRUE(!Find("GuidePicture") && slot.Asked().empty()) << "that touch only closes the guide";

    TapActivity(*this, Slot_BaseGameLogic::kBarSpinSkin);
    Press("BtnTry", 2);
    EXPECT_TRUE(Logic().CheckSlotSpinSkinStart() && !Find("BtnBuy"));

    // The digging is a script game, which tells the lobby when it has come and gone.
    std::string opened;
    const auto open = std::exchange(ResourceHooks::open, [&](const GameResources& resources) {
        opened = resources.module;
        return true;
    });
    TapActivity(*this, Slot_BaseGameLogic::kBarDigDig);
    ResourceHooks::open = open;
    EXPECT_EQ(opened, "act_digdig");
    RunningLobby()->CallBackCommEvent(24, 0, 0, 0, 0, 0);
    EXPECT_FALSE(Find("ActivityBar"));
    Purse::Add(Purse::kCoins, 500);
    RunningLobby()->CallBackCommEvent(23, 2, 0, 1, 0, 0);
    StepSeconds(1);
    EXPECT_EQ(TextOf("RedDianLabel"), "3");
    EXPECT_EQ(TextOf("money"), "1,235,067");
    EXPECT_TRUE(SlotHouse::IsIdle());
}

}  // namespace
