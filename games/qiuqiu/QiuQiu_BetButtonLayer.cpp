#include "games/qiuqiu/QiuQiu_BetButtonLayer.h"

#include "framework/GetTime.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

namespace {

struct BetButtonLook {
    const char *name, *picture, *caption;
    const char* shadow = nullptr;  // while a raise is chosen
};

constexpr char kRaiseCaption[] = "VZ_qiuqiu_btn_h_naik.png", kConfirmCaption[] = "VZ_qiuqiu_btn_h2_ten.png";
constexpr BetButtonLook kBetButtons[] = {
    {"btnCall", "VZ_qiuqiu_btn_h.png", "VZ_qiuqiu_btn_h_ikut.png", "VZ_qiuqiu_btn_dark2.png"},
    {"btnRaise", "VZ_qiuqiu_btn_h2.png", ""},
    {"btnAllIn", "VZ_qiuqiu_btn_h2.png", "VZ_qiuqiu_btn_h2_allin.png"},
    {"btnCheck", "VZ_qiuqiu_btn_h.png", "VZ_qiuqiu_btn_h_cek.png", "VZ_qiuqiu_btn_dark2.png"},
    {"btnFold", "VZ_qiuqiu_btn_red.png", "VZ_qiuqiu_btn_red_balik.png", "VZ_qiuqiu_btn_dark1.png"},
};

struct PreBetLook {
    const char *name, *picture, *caption;
    float tickX;  // from the box's left edge
};

constexpr PreBetLook kPreBets[] = {
    {"preCheckOrFold", "VZ_qiuqiu_btn_lv3.png", "VZ_qiuqiu_btn_lv3_cekbalik.png", 168},
    {"preCheck", "VZ_qiuqiu_btn_lv.png", "VZ_qiuqiu_btn_lv_cek.png", 164},
    {"preCallAny", "VZ_qiuqiu_btn_lv2.png", "VZ_qiuqiu_btn_lv2_ikutapapun.png", 160},
    {"preCall", "VZ_qiuqiu_btn_lv.png", "VZ_qiuqiu_btn_lv_ikut.png", 164},
};

constexpr char kRaiseDialog[] = "raise";

}  // namespace

void QiuQiu_BetButtonLayer::onEnter() {
    PZGameLayer::onEnter();
    for (const char* sheet : {"VK_QiuQiu_word.plist", "VK_QiuQiu_bet.plist", "VK_QiuQiu_CTakeIn.plist"})
        AddPlist(sheet);
    m_pPanel = AddStretched(this, "VZ_qiuqiu_btn_bg.png", {822, 86}, {}, {.z = -100, .anchor = {0.5f, 0}});
    m_pTick = AddFrame(this, "VZ_qiuqiu_drjb_gou.png", {}, {.z = 10, .name = "tick"});
    AddButtons();
    AddBoxes();
    HideAllBtn(true);
}

void QiuQiu_BetButtonLayer::AddButtons() {
    for (const BetButton kind : {kBtnCall, kBtnRaise, kBtnAllIn, kBtnCheck, kBtnFold}) {
        const BetButtonLook& look = kBetButtons[kind];
        ui::Button* button =
            PutButton(this, look.name, look.picture, look.caption, {}, [this, kind] { OnBtn(kind); });
        button->setZoomScale(0);
        if (look.shadow)
            m_shadows.push_back(
                AddFrame(button, look.shadow, MiddleOf(*button), {.z = 1000000, .name = "shadow"}));
        m_buttons[kind] = button;
    }
    m_pRaiseCaption = AddFrame(m_buttons[kBtnRaise], kRaiseCaption, MiddleOf(*m_buttons[kBtnRaise]));
    m_pCallAmount = AddDigits(m_buttons[kBtnCall], "VZ_qiuqiu_btn_ikut_num1.fnt", "",
                              MiddleOf(*m_buttons[kBtnCall]) + Vec2{0, -10});
}

void QiuQiu_BetButtonLayer::AddBoxes() {
    for (const PreBet choice : {kPreCheckOrFold, kPreCheck, kPreCallAny, kPreCall}) {
        const PreBetLook& look = kPreBets[choice];
        ui::CheckBox* box =
            PutAt(this, ui::CheckBox::create(look.picture, "", ui::TextureResType::Plist), {}, 0, look.name);
        box->addEventListener([this, box, choice](Ref*, bool isSelected) {
            if (IsGuarded(box)) return box->setSelected(!isSelected);
            Select(isSelected ? choice : kNoPreBet);
        });
        AddFrame(box, look.caption, MiddleOf(*box));
        m_boxes[choice] = box;
    }
    m_pPreCallAmount = AddDigits(m_boxes[kPreCall], "VZ_qiuqiu_btn_ikut_num2.fnt", "",
                                 MiddleOf(*m_boxes[kPreCall]) + Vec2{6, -10});
}

// --- the two rows

void QiuQiu_BetButtonLayer::ShowRow(const Row& items, bool slides) {
    GuardPlaces(items);
    const auto show = [slides](Node* node, const Vec2& place) {
        node->setVisible(true);
        node->stopAllActions();
        node->setPosition(slides ? place - Vec2{0, 90} : place);
        if (slides) node->runAction(MoveTo::create(0.2f, place));
    };
    show(m_pPanel, {});
    float x = -250;
    for (ui::Widget* item : items) {
        show(item, {x, 36});
        x += 250;
    }
}

void QiuQiu_BetButtonLayer::GuardPlaces(const Row& items) {
    constexpr int64_t kUsual = 500, kAfterBet = 1000;  // milliseconds
    const int64_t now = GetTime();
    const auto isBox = [](const ui::Widget* item) {
        return dynamic_cast<const ui::CheckBox*>(item) != nullptr;
    };
    for (size_t i = 0; i < items.size(); ++i) {
        Place& place = m_places[i];
        const ui::Widget* before = std::exchange(place.item, items[i]);
        if (!before || before == items[i] || now - place.llLastSeen >= kUsual) continue;
        place.llGuardedUntil = now + (isBox(items[i]) && !isBox(before) ? kAfterBet : kUsual);
    }
}

bool QiuQiu_BetButtonLayer::IsGuarded(const ui::Widget* item) const {
    const auto place = std::ranges::find(m_places, item, &Place::item);
    return place != m_places.end() && GetTime() < place->llGuardedUntil;
}

void QiuQiu_BetButtonLayer::ShowBet(bool onlyAllIn, int64_t toCall, int64_t allIn, int64_t leastRaise,
                                    int64_t stake) {
    HideAllBtn(true);
    m_llCallMoney = toCall;
    m_llAllInMoney = allIn;
    m_llCurRaiseMoney = m_llMinRaiseMoney = leastRaise;
    m_llBaseMoney = stake;
    m_pCallAmount->setString(Money(toCall));
    ShowRow({m_buttons[kBtnFold], m_buttons[toCall < 1 ? kBtnCheck : kBtnCall],
             m_buttons[onlyAllIn ? kBtnAllIn : kBtnRaise]},
            true);
}

void QiuQiu_BetButtonLayer::ShowPreBet(int64_t toCall) {
    toCall = std::max<int64_t>(toCall, 0);
    const bool wasShown = m_boxes[kPreCallAny]->isVisible();
    const bool hasChanged = std::exchange(m_llPreBetCallMoney, toCall) != toCall && wasShown;
    const PreBet chosen = GetPreBetSelected();
    HideAllBtn(false);
    m_pPreCallAmount->setString(Money(toCall));
    ShowRow({m_boxes[kPreCheckOrFold], m_boxes[toCall < 1 ? kPreCheck : kPreCall], m_boxes[kPreCallAny]},
            !wasShown);
    if (hasChanged && (chosen == kPreCheck || chosen == kPreCall)) ClearAllPreBetSelected();
}

void QiuQiu_BetButtonLayer::HideAllBtn(bool clears) {
    for (Place& place : m_places) {
        if (place.item && place.item->isVisible()) place.llLastSeen = GetTime();
    }
    removeChildByName(kRaiseDialog);
    ShowRaising(false);
    m_pPanel->setVisible(false);
    for (ui::Widget* button : m_buttons) button->setVisible(false);
    for (ui::Widget* box : m_boxes) box->setVisible(false);
    if (!clears) return;
    m_llPreBetCallMoney = 0;
    ClearAllPreBetSelected();
}

// --- choosing in advance

void QiuQiu_BetButtonLayer::Select(PreBet choice) {
    for (int box = 0; box < std::ssize(m_boxes); ++box) m_boxes[box]->setSelected(box == choice);
    m_pTick->setVisible(choice != kNoPreBet);
    if (choice != kNoPreBet)
        m_pTick->setPosition(m_boxes[choice]->getBoundingBox().getMinX() + kPreBets[choice].tickX, 44);
}

PreBet QiuQiu_BetButtonLayer::GetPreBetSelected() const {
    for (const PreBet choice : {kPreCheckOrFold, kPreCheck, kPreCallAny, kPreCall}) {
        if (m_boxes[choice]->isVisible() && m_boxes[choice]->isSelected()) return choice;
    }
    return kNoPreBet;
}

// --- betting

void QiuQiu_BetButtonLayer::OnBtn(BetButton button) {
    if (!m_buttons[button]->isVisible() || IsGuarded(m_buttons[button])) return;
    const bool isChoosing = getChildByName(kRaiseDialog);
    if (button == kBtnRaise && !isChoosing) return OpenRaiseDialog();
    removeChildByName(kRaiseDialog);
    ShowRaising(false);
    if (isChoosing && button != kBtnRaise) return;

    const int64_t amounts[] = {m_llCallMoney, m_llCurRaiseMoney, m_llAllInMoney, 0, 0};
    if (m_fnCallBack) m_fnCallBack(button, amounts[button]);
}

void QiuQiu_BetButtonLayer::OpenRaiseDialog() {
    auto* dialog = make<QiuQiu_ChooseRaiseMoneyLayer>();
    dialog->SetInfos(m_llMinRaiseMoney, m_llAllInMoney, m_llBaseMoney, m_llCallMoney);
    dialog->SetCallBackInfo(
        [this](auto report, int64_t amount) { CallBackShowCurRaiseMoney(report, amount); });
    PutAt(this, dialog, {m_buttons[kBtnRaise]->getPositionX(), 80}, -1, kRaiseDialog);
}

void QiuQiu_BetButtonLayer::CallBackShowCurRaiseMoney(QiuQiu_ChooseRaiseMoneyLayer::Report report,
                                                      int64_t amount) {
    m_llCurRaiseMoney = amount;
    ShowRaising(report != QiuQiu_ChooseRaiseMoneyLayer::kClosed);
    if (report == QiuQiu_ChooseRaiseMoneyLayer::kQuickRaise) OnBtn(kBtnRaise);
}

void QiuQiu_BetButtonLayer::ShowRaising(bool isChoosing) {
    m_pRaiseCaption->setSpriteFrame(isChoosing ? kConfirmCaption : kRaiseCaption);
    for (Sprite* shadow : m_shadows) shadow->setVisible(isChoosing);
}

}  // namespace ns_qiuqiu_qv_game
