#include "lobby/news/popups/VK_LobbyPopUpBulletin.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/labels/MyTTFLabel.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "lobby/logic/ServerTime.h"
#include "lobby/main/UsageLog.h"

namespace {

constexpr const char *kCardFont = "ariblk.ttf", *kTimeText = "Text_title_4", *kColoredLine = "Node_title_5";
enum CardReport { kCardShown, kCardClosed, kCardConfirmed };

Node* CreateCardTitle(const std::string& text, float size, const char* outline, int outlineWidth) {
    MyTTFLabel* title = MyTTFLabel::createWithTTF(text, kCardFont, size, {}, TextHAlignment::Center);
    title->setGradientColorEnd(Color4B(ComMethod::hexToColor3B("#FCFB44")));
    title->enableOutline(Color4B(ComMethod::hexToColor3B(outline)), outlineWidth);
    return title;
}

// Without that slot the part stays where it is.
void MoveOntoSlot(RefPtr<Node> part, ExSkeletonAnimation* skeleton, const std::string& slot) {
    if (!part || !skeleton || skeleton->getSkeletonData()->findSlot(slot) < 0) return;
    part->removeFromParent();
    part->setPosition({});
    AttachToSlot(skeleton, slot, part);
}

}  // namespace

void VK_LobbyPopUpBulletin::onEnter() {
    PZGameLayer::onEnter();
    if (m_vecShowInfo.empty()) {
        RunLater(this, 0, [this] { OnBtnClose(); });
        return;
    }
    AddPlist("VK_lobby_bulletin.plist");
    AddModalMask(this, 0, [this] {
        if (!m_pRoot->find("Image_close")) OnBtnClose();  // the card's file is missing
    });
    m_pRoot = AddScene(this, "csd/VornHallBulletinlLayer.csb");
    InitData();
    InitUI();
    RedrawLayer();
    SetRecord();
    if (m_bulletin.activity_type == BulletinInfo::kCountdown)
        schedule(&VK_LobbyPopUpBulletin::OnSecondTimer, 1);
    PlayWindowSound(true);
}

void VK_LobbyPopUpBulletin::InitData() {
    m_bulletin = std::move(m_vecShowInfo.front());
    m_vecShowInfo.erase(m_vecShowInfo.begin());
    m_iSecondsLeft = SecondsToServerTime(m_bulletin.time.end);
    Report(kCardShown);
}

void VK_LobbyPopUpBulletin::InitUI() {
    OnClick(m_pRoot, "Image_close", [this] { OnBtnClose(); });
    OnClick(m_pRoot, "Button_confirm", [this] { OnBtnConfirm(); });
    InitAllSlots();
    PlaceTimeText();
}

// The card has three layers: "d" below, "m" in the middle and "u" on top.
ExSkeletonAnimation* VK_LobbyPopUpBulletin::AddCardSkeleton(const std::string& layer) {
    Node* holder = FindPart(m_pRoot, "Node_ani_" + layer);
    if (!holder) return nullptr;
    auto* skeleton = AddSkeleton(holder, "vorn_ad_EFF_countdown", {"cx_" + layer, "idle_" + layer});
    skeleton->setName("ani_" + layer);
    return skeleton;
}

void VK_LobbyPopUpBulletin::InitAllSlots() {
    constexpr std::pair<const char*, const char*> kMiddleParts[] = {
        {"Node_title", "title"}, {"Node_title_2", "title2"}, {"Text_title_3", "text"},
        {kTimeText, "time"},     {kColoredLine, "text2"},    {"Button_confirm", "btn"},
    };
    ExSkeletonAnimation *below = AddCardSkeleton("d"), *middle = AddCardSkeleton("m");
    AddCardSkeleton("u");
    MoveOntoSlot(CreateFrame("ad_ground.png"), below, "ground");
    MoveOntoSlot(CreateFrame("ad_title_d.png"), below, "title_d");
    MoveOntoSlot(Sprite::create("ad_stage.png"), below, "stage");
    MoveOntoSlot(m_pRoot->find("Image_close"), below, "close");
    for (const auto& [part, slot] : kMiddleParts) MoveOntoSlot(m_pRoot->find(part), middle, slot);
}

// It's the countdown, or the second text.
void VK_LobbyPopUpBulletin::PlaceTimeText() {
    const bool counts = m_bulletin.activity_type == BulletinInfo::kCountdown;
    if (Node* line = m_pRoot->find(kColoredLine)) line->setPosition(0, counts ? 0 : 70);
    auto* text = m_pRoot->find<ui::TextWidget>(kTimeText);
    if (!text) return;
    text->setPosition(0, counts ? 0 : m_bulletin.content1.empty() ? 70 : 50);
    SetFontSize(text, counts ? 100 : 58);
    text->setScale(counts ? 1.35f : 1);
    text->setString(
        counts && m_iSecondsLeft >= 0 ? ComMethod::GetClockString(m_iSecondsLeft, ComMethod::kAllHours) : "");
}

void VK_LobbyPopUpBulletin::RedrawLayer() {
    PutInto(m_pRoot, "Node_title", CreateCardTitle(m_bulletin.title1, 78, "#D61E1E", 6));
    PutInto(m_pRoot, "Node_title_2", CreateCardTitle(m_bulletin.title2, 45, "#F320FF", 4));
    PutInto(m_pRoot, kColoredLine, CreateColoredLine());
    SetText(m_pRoot, "Text_title_3", m_bulletin.content1);
    SetText(m_pRoot, "Text_btn", m_bulletin.btn_title);
    if (m_bulletin.activity_type == BulletinInfo::kSecondText)
        SetText(m_pRoot, kTimeText, m_bulletin.content2);
}

Node* VK_LobbyPopUpBulletin::CreateColoredLine() const {
    ui::RichText* line = ui::RichText::create();
    for (const BulletinRichtextInfo& piece : ParseRichTextDesc(m_bulletin.content3)) {
        const Color3B color =
            ComMethod::hexToColor3B(piece.piece_color.empty() ? "#FFEBC9" : piece.piece_color);
        line->pushBackElement(ui::RichElementText::create(1, color, 255, piece.piece_text, kCardFont, 26));
    }
    return line;
}

void VK_LobbyPopUpBulletin::OnSecondTimer(float) {
    m_iSecondsLeft = SecondsToServerTime(m_bulletin.time.end);
    SetText(m_pRoot, kTimeText, ComMethod::GetClockString(m_iSecondsLeft, ComMethod::kAllHours));
    if (m_iSecondsLeft < 1) OnBtnClose();
}

void VK_LobbyPopUpBulletin::OnBtnClose() {
    Report(kCardClosed);
    PlayWindowSound(false);
    Leave(m_vecShowInfo.empty() ? kActionNext : kActionPopupBulletins);
}

void VK_LobbyPopUpBulletin::OnBtnConfirm() {
    Report(kCardConfirmed);
    Leave(std::max<int>(m_bulletin.event_id, kActionNext));
}

void VK_LobbyPopUpBulletin::Report(int subState) const {
    LogLobbyUse(kUsePopupBulletins, subState, 0, m_bulletin.activity_type, m_bulletin.event_id);
}

// A tap and the end of the countdown may come in the same frame.
void VK_LobbyPopUpBulletin::Leave(int action) {
    if (!std::exchange(m_isLeaving, true)) LeaveNews(this, {action});
}
