// Founding a union: what it takes, and its name.
#include "framework/Text.h"
#include "lobby/shop/vip/VipLevels.h"
#include "lobby/union/UnionParts.h"
#include "lobby/union/join/VK_QvJoinUnionLayer.h"

using namespace unions;

namespace {

constexpr const char* kCreateFrame = "Frame_CreateUnion";
constexpr int kIsFoundedText = 332;

struct Condition {
    int number;  // of its row, from 1
    bool isAsked, isMet;
    std::string text;
    int64_t owned;
    LobbyWay way;
};

std::vector<Condition> ConditionsOf(int level, int vip, int64_t cost) {
    constexpr int kLevelText = 323, kVipText = 324, kCostText = 325;
    const float ownLevel = User().fNowExp;
    const int ownVip = VK_LogicLayer::GetVip();
    const int64_t coins = User().iMoney;
    return {{1, level != 1, ownLevel >= level, FormatText(LobbyText(kLevelText), level),
             static_cast<int>(ownLevel), kToQuickStart},
            {2, vip != 0, ownVip >= vip,
             FormatText(LobbyText(kVipText), VipLevels::GetVipName(AddAmount(vip, -1))), ownVip, kToShop},
            {3, cost != 0, coins >= cost, FormatText(LobbyText(kCostText), Amount(cost, kShort)), coins,
             kToShop}};
}

// A tick, or a button that leads out of the window to where it can be met.
Node* CreateConditionMark(Node* window, const Condition& condition) {
    if (condition.isMet) return CreateFrame("VK_gh_cjgh_dc_icon.png");
    const auto go = [window, condition] {
        LogStep(kGoesToMeetCondition, {.value1 = condition.number, .value2 = condition.owned});
        const RefPtr<Node> keep = window;
        SendLobbyTo(condition.way);
        window->removeFromParent();
    };
    Node* button = CreateButton("VK_gh_cjgh_qw_bnt.png", "BtnGo", WithClick(go));
    button->setTag(condition.way);
    return button;
}

}  // namespace

void VK_QvJoinUnionLayer::onBtnCreateUnion() {
    LogStep(kWantsToFound, {.value1 = User().iMoney,
                            .value2 = VK_LogicLayer::GetVip(),
                            .text1 = std::to_string(static_cast<int>(User().fNowExp))});
    const auto& settings = VK_LogicLayer::m_LobbyInfo.llUnionConf;
    const int level = static_cast<int>(settings[0]), vip = static_cast<int>(settings[1]);
    const int64_t cost = settings[2];
    if (std::ranges::all_of(ConditionsOf(level, vip, cost), &Condition::isMet))
        return onShowFrameCreateUnion(cost);
    onShowFrameCreateConditin(level, vip, cost);
}

void VK_QvJoinUnionLayer::onShowFrameCreateConditin(int level, int vip, int64_t cost) {
    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_CreateCondition.csb", "Frame_CreateCondition");
    const std::vector<Condition> conditions = ConditionsOf(level, vip, cost);
    const auto asked = std::ranges::count_if(conditions, &Condition::isAsked);
    const float spacing = asked == 3 ? 90 : 110;
    float y = spacing * (asked - 1) / 2 - 33;
    for (const Condition& condition : conditions) {
        Node* row = PartOf(frame, FormatText("Image_%d", condition.number));
        row->setVisible(condition.isAsked);
        if (!condition.isAsked) continue;
        row->setPosition(0, y);
        y -= spacing;
        WritePart(row, "Text_1", condition.text);
        PutAt(PartOf(row, "Node_Btn"), CreateConditionMark(this, condition))->setAnchorPoint(kRight);
    }
}

void VK_QvJoinUnionLayer::onShowFrameCreateUnion(int64_t cost) {
    constexpr int kFoundItCaption = 28;
    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_CreateUnion.csb", kCreateFrame);
    WriteCaptions(frame, {{"Text_1", kNameText}, {"Text_2", kPriceText}});
    WritePrice(frame, cost);
    const auto confirm = [this, cost,
                          field = AddField(frame, kEnterNameText,
                                           {.area = {500, 50}, .mostBytes = kMostNameBytes})] {
        const std::string name = Trim(field->getString());
        if (name.empty()) return Say(this, LobbyText(kEnterNameText));
        LogStep(kFoundsUnion, {.value1 = User().iMoney, .value2 = VK_LogicLayer::GetVip(), .text1 = name});
        NextFrameCreateUnion(name, cost);
    };
    AddConfirmButton(frame, confirm, kFoundItCaption);
}

void VK_QvJoinUnionLayer::NextFrameCreateUnion(const std::string& name, int64_t cost) {
    const auto founded = [this, cost] {
        removeChildByName(kCreateFrame);
        Pay(cost);
        WelcomeMember(kIsFoundedText);
    };
    Request(
        this, [name] { return Logic().SendCreateUnionReq(name); }, founded,
        [this](const RequestResult& refusal) {
            const bool isFounded = refusal.isOpen && WelcomeMember(kIsFoundedText);
            if (isFounded) removeChildByName(kCreateFrame);
            return isFounded;
        });
}
