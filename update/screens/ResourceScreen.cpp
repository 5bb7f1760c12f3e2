#include "update/screens/ResourceScreen.h"

#include "app/Dialogs.h"
#include "app/GameScene.h"
#include "common/BaseText.h"
#include "common/messages/GameMsgBox.h"
#include "common/pieces/Pieces.h"
#include "framework/BackKey.h"
#include "framework/ModalMask.h"
#include "lobby/main/RunningLobby.h"

namespace {

constexpr int kFetchingText = 91;
const Size kBoxSize(660, 140);
const Vec2 kBoxMiddle(kBoxSize.width / 2, kBoxSize.height / 2);

}  // namespace

ResourceScreen::ResourceScreen() {
    SetNeedDiableOtherTouch(true);
    setExMode(false);
    setCallBackTarget(this);
    TakeBackKey(this, [this] { OnKeyBack(); });
}

void ResourceScreen::onEnter() {
    GetResourceLayerBase::onEnter();
    if (!m_bIOSPackage) AddPanel();
}

void ResourceScreen::OnKeyBack() {
    if (GameMsgBox::shareMessageBox()->isRunning()) return;
    GiveUpEntry();
    removeFromParent();
}

bool ResourceScreen::IsLeftBehind() const {
    const auto* lobby = dynamic_cast<const VK_QvLobbyLayer*>(getParent());
    return lobby && lobby->PlayerPlace() == VK_QvLobbyLayer::kInGame;
}

void ResourceScreen::AddPanel() {
    AddSheets(this, {"comm_msg_box_res.plist", "VK_VIP_layer_res.plist"});
    GameScene::clearLuaValue("LuaMainPath");
    // Another message may have taken the place of the one about the failure.
    AddModalMask(this, 200, [this] {
        if (m_bHasFailed) removeFromParent();
    });

    Node* box = AddStretched(this, "VK_ts_bg.png", kBoxSize, ScreenMiddle());
    m_pTipsLabel = AddText(box, g_szBaseText[kFetchingText], {24, {255, 230, 169}, kSystem}, kBoxMiddle);
    AddBar(box);
}

void ResourceScreen::AddBar(Node* box) {
    Node* back = AddFrame(box, "VK_vip_jdt_bg.png", kBoxMiddle + Vec2(0, -15));
    back->setScaleX(1.1f);
    back->setVisible(false);
    m_pBarBg = back;
    setProcessSprite(::AddBar(back, "VK_vip_jdt.png", 0));
    setProcessLabel(
        AddDigits(back, "VK_vip_font.fnt", "0%", MiddleOf(*back) + Vec2(0, 2), {.kerning = -3, .z = 10}));
}

void ResourceScreen::ShowBar() {
    if (m_pTipsLabel) m_pTipsLabel->setPosition(kBoxMiddle + Vec2(0, 30));
    if (m_pBarBg) m_pBarBg->setVisible(true);
}

void ResourceScreen::CallBackGetResourceState(ICBGR_Type type, int, const std::string&) {
    if (type != ICBGR_Process && IsLeftBehind()) return AddNextFrameToDo(&ResourceScreen::OnBtnColse);
    switch (type) {
        case ICBGR_Process: return ShowBar();
        case ICBGR_Finish:
            OpenWhatWasFetched();
            if (!m_bHasFailed) AddNextFrameToDo(&ResourceScreen::OnBtnColse);
            return;
        case ICBGR_Error: return TellFailure(kLineNoServer);
    }
}

void ResourceScreen::TellFailure(int baseText) {
    m_bHasFailed = true;
    GiveUpEntry();
    Say(this, g_szBaseText[baseText], [this] { removeFromParent(); });
}

// The player has been told to be in the game since the download began.
void ResourceScreen::GiveUpEntry() const {
    if (m_bEntersGame) VK_QvLobbyLayer::ForgetEntry();
    if (const VK_QvLobbyLayer* lobby = RunningLobby()) lobby->TellPlace();
}

void ResourceScreen::SearchFoldersOfScripts() {
    setAddResSearchPath(true, 1);
    setAddLuaSearchPath(true, 0);
}
