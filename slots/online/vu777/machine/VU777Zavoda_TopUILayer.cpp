/*
 * Builds the parts of the bar that look different in this room: the money plate, the activity coin
 * and the menu with its buttons. The labels, buttons and plates go into members inherited from the
 * base bar. The sheets are loaded before the base's onEnter runs, so that the frames are at hand
 * for whatever it builds.
 */
#include "slots/online/vu777/machine/VU777Zavoda_TopUILayer.h"

#include "app/GameSceneBase.h"
#include "common/hooks/ItemHooks.h"
#include "framework/SoundManage.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTONLINE_NS {

namespace {

// Shared by the menu button and the buttons of the open menu, so that they stand in one column, 81
// points apart.
constexpr float kMenuX = 580;

// Parts at the edges follow the screen's insets.
Vec2 FromLeft(float x, float y) { return {x - GameSceneBase::m_ptLOffset.x / 2, y}; }
// Half the inset is taken off: with a right inset of 60, x 580 becomes 550.
Vec2 FromRight(float x, float y) { return {x - GameSceneBase::m_ptROffset.x / 2, y}; }

}  // namespace

void VU777Zavoda_TopMenu::CreateButtons() {
    const SoundAttribute& sound = SoundManage::shareSoundManage()->GetAllAttribute();
    AddButton("cz777_btn_quit.png", FromRight(kMenuX, -162), kQuit);
    // The button looks silent only if music and sounds are both off.
    AddButton(sound.bOpenMusic || sound.bOpenSound ? "cz777_btn_sound1.png" : "cz777_btn_sound2.png",
              FromRight(kMenuX, -81), kSound);
}

void VU777Zavoda_TopUILayer::onEnter() {
    AddPlist("cz777_top_ui.plist");
    AddPlist("com_vorn_game_userinfo_res.plist");
    Slot_BaseTopUILayer::onEnter();
}

void VU777Zavoda_TopUILayer::CreateMoney() {
    Node* plate = AddSlotPicture(this, "cz777_lobby_goldbg.png", FromLeft(-430, -2));
    AddFrame(plate, "VK_icon_jb_slot.png", {85, 34}, {.scale = 0.5f});
    m_pMoneyLabel = AddNumber(plate, {196, 37});
    m_pMoneyLabel->setName("money");
    m_pAddBtn = AddButton(plate, "cz777_lobby_btn.png", {315, 36});
}

Vec2 VU777Zavoda_TopUILayer::ActCoinPlace() { return FromLeft(-195, -8); }

void VU777Zavoda_TopUILayer::CreateActCoin() {
    Node* plate = AddFrame(this, "cz777_lobby_goldbg2.png", ActCoinPlace());
    // The icon and the number hang on this plate, so they stay hidden along with it.
    plate->setVisible(false);
    m_pActCoinBg = plate;
    AddActCoinButton();
    AddFrame(plate, VK_LogicLayer::GetActIconSprName(kActivityCoinInGame), {25, 25}, {.scale = 0.66f});
    m_pActCoinLabel = AddNumber(plate, {76, 29});
    m_pActCoinLabel->setName("act_coin");
    m_pActCoinLabel->setScale(0.88f);
}

void VU777Zavoda_TopUILayer::CreateMenuButton() {
    m_pMenuBtn = AddButton(this, "cz777_btn_setting.png", FromRight(kMenuX, 0));
}

// In front of the seats and bulletins.
void VU777Zavoda_TopUILayer::CreateMenuLayer() {
    // The frame is made once, as a child of the main layer and not of the bar. It takes over the
    // bar's position each time, so that places in the menu count from the same origin as those in
    // the bar.
    if (!m_pMenuFrame) m_pMenuFrame = PutAt(m_pMainUILayer.get(), Node::create(), {}, 1);
    m_pMenuFrame->setPosition(getPosition());
    Slot_BaseTopUILayer::CreateMenuLayer();
}

Slot_BaseTopMenu* VU777Zavoda_TopUILayer::CreateMenu(bool, bool) { return make<VU777Zavoda_TopMenu>(this); }

// Smaller amounts keep the size that it has.
void VU777Zavoda_TopUILayer::FitMoney(int64_t shown) {
    // The order matters, from large to small, as the first limit exceeded decides:
    // 2,000,000,000,000 coins give 0.78. An amount equal to a limit falls to the next one.
    constexpr std::pair<int64_t, float> kScalesAbove[] = {{100'000'000'000'000, 0.66f},
                                                          {10'000'000'000'000, 0.72f},
                                                          {1'000'000'000'000, 0.78f},
                                                          {100'000'000'000, 0.86f},
                                                          {10'000'000'000, 0.92f}};
    for (const auto& [coins, scale] : kScalesAbove)
        if (shown > coins) return m_pMoneyLabel->setScale(scale);
}

}  // namespace SLOTONLINE_NS
