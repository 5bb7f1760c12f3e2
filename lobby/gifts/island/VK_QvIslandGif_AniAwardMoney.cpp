#include "lobby/gifts/island/VK_QvIslandGif_AniAwardMoney.h"

#include "common/award/AwardBurst.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "lobby/gifts/island/IslandAwards.h"
#include "lobby/logic/Shorthands.h"

namespace {

bool IsFreeSpins(const OneIslandAwardInfoDef& award) { return VK_LogicLayer::IfFreeSpinProp(award.iPropID); }

Node* CreateIslandBurst(const OneIslandAwardInfoDef& award) {
    if (IsFreeSpins(award)) return CreateAwardBurst(CrreteFreeSpinItemNode(award, true), nullptr);
    const VK_ItemInfo item = VK_LogicLayer::GetItemInfo(award.iPropID);
    const bool isInDays = item.prop_type > 0 && item.if_permanent == 0;
    return Comm_AniAwardMoney::CreateRewardAniByType(BurstIconOf(award.iPropID),
                                                     CreateAwardCount(award.llNum, isInDays));
}

}  // namespace

void VK_QvIslandGif_AniAwardMoney::Build() {
    AddButton(ButtonColor::Green, kCaptionCollect, {0, -250}, [this] { OnBtnConfirm(); });
    AddPanel(200);
    std::vector<Node*> row;
    for (const OneIslandAwardInfoDef& award : m_vcAward) {
        row.push_back(CreateIslandBurst(award));
        addChild(row.back(), 0, static_cast<int>(row.size()));
    }
    LayOutAwards(row);
    if (std::ranges::any_of(m_vcAward, IsFreeSpins)) AddFreeSpinTips();
    Appear(DropIn);
}

void VK_QvIslandGif_AniAwardMoney::AddFreeSpinTips() {
    constexpr int kSpinsAreInBagText = 676;
    Label* text = CreateTipsText(LobbyText(kSpinsAreInBagText));
    text->setDimensions(700, 65);
    text->setLineSpacing(-3);
    text->setAlignment(TextHAlignment::Center, TextVAlignment::Center);
    AddTips(-150, {773, 75}, text);
}

void VK_QvIslandGif_AniAwardMoney::OnBtnConfirm() {
    Finish([this] { m_pListener.Call(&IGameBaseCallBack::CallBackGetAward, m_iKind, 0); });
}
