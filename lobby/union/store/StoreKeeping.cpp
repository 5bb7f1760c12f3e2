// The leader's part of the store: who may use it, and who has.
#include "lobby/union/store/VK_QvUnionHistoryItem.h"
#include "lobby/union/store/VK_QvUnionStoreLayer.h"

using namespace unions;

static constexpr const char* kSettingsFrame = "Frame_StoreSet";

void VK_QvUnionStoreLayer::onBtnStoreSet() {
    enum { kLeaderText = 334, kDepositText = 628, kWithdrawText = 629 };
    LogInUnion(kOpensStoreSettings);
    m_iEditedMayStore = Union().bMayStore;
    m_iEditedMayTake = Union().bMayTake;
    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_StoreSet.csb", kSettingsFrame);
    WriteCaptions(frame, {{"Text_AA", kDepositText}, {"Text_AA_0", kWithdrawText}});
    ConnectChooser(frame, {"Text_1", "Button_L_1", "Button_R_1", kLeaderText, 2}, m_iEditedMayStore);
    ConnectChooser(frame, {"Text_2", "Button_L_2", "Button_R_2", kLeaderText, 2}, m_iEditedMayTake);
    AddConfirmButton(frame, [this] {
        if (m_iEditedMayStore == int{Union().bMayStore} && m_iEditedMayTake == int{Union().bMayTake}) return;
        LogStep(kChangesStoreSettings, {User().iUnionID, m_iEditedMayStore, m_iEditedMayTake});
        NextFrameSetStore(m_iEditedMayStore, m_iEditedMayTake);
    });
}

void VK_QvUnionStoreLayer::NextFrameSetStore(int mayStore, int mayTake) {
    const auto changed = [this] {
        removeChildByName(kSettingsFrame);
        SayDone(this);
    };
    Request(
        this,
        [=] { return Logic().SendOperateUnionSetInfoReq(VK_LogicLayer::kUnionStore, mayStore, mayTake, {}); },
        changed);
}

void VK_QvUnionStoreLayer::onBtnHistore() {
    LogInUnion(kOpensStoreHistory);
    Request(
        this, [] { return Logic().SendGetUnionStoreHistoryReq(); }, [this] { onShowFrameHistory(); },
        [this](const RequestResult& result) { return HandleLostMembership(result); });
}

void VK_QvUnionStoreLayer::onShowFrameHistory() {
    enum {
        kPlayerColumnText = 623,
        kWayColumnText = 624,
        kPropColumnText = 625,
        kTimeColumnText = 626,
        kDaysKeptText = 627,
    };
    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_StoreHistory.csb", "Frame_StoreHistory");
    WriteCaptions(frame, {{"Text_1", kPlayerColumnText},
                          {"Text_2", kWayColumnText},
                          {"Text_3", kPropColumnText},
                          {"Text_4", kTimeColumnText},
                          {"Text_ddd", kDaysKeptText}});
    AddTitle(frame, "VK_jl_title.png");
    WritePart(frame, "Text_NoDate", LobbyText(kNothingYetText))->setVisible(Union().history.empty());
    FillList(PrepareView<ui::ListView>(frame, "ListView_1"), Union().history,
             [](const UnionStoreHistoryInfo& record, int index) {
                 return make<VK_QvUnionHistoryItem>(record, index);
             });
}
