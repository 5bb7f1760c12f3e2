// What a bottom bar consists of.
#include "common/animation/SpineCache.h"
#include "common/pieces/Pieces.h"
#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr auto kFromSheet = ui::TextureResType::Plist;

template <class T>
T* Hidden(T* node) {
    node->setVisible(false);
    return node;
}

// In its own size, also if the last look has stretched what was there before.
void ShowPicture(Sprite* sprite, const char* picture) {
    const bool isStretched = dynamic_cast<Scale9Sprite*>(sprite) != nullptr;
    if (isStretched) sprite->removeCenterRect();  // with it the old size would stay
    sprite->setSpriteFrame(picture);
    if (isStretched) sprite->setCenterRect({});
}

void Show(Node* node, const BarPart& part) {
    node->setPosition(part.place);
    const auto& pictures = part.pictures;
    auto* button = dynamic_cast<ui::Button*>(node);
    auto* sprite = dynamic_cast<Sprite*>(node);
    if (button && pictures[0]) button->loadTextures(pictures[0], pictures[1], pictures[2], kFromSheet);
    if (sprite && pictures[0]) ShowPicture(sprite, pictures[0]);
    if (part.size.width > 0) node->setContentSize(part.size);
    if (part.shown) node->setVisible(*part.shown);
}

}  // namespace

// --- the lying bar

void Slot_BaseBottomUILayer::onEnter() {
    PZGameLayer::onEnter();
    setSpinStyle();
    BuildParts({"gamemain_score_n.fnt", 0.8f, 1, "slot_main_btn_bet_dian.png"});
    m_pRuleBtn = AddPart("rules", Clickable(ui::Button::create()));
    m_pTotalBetWord = AddPart("total_bet_word", Sprite::create());
    m_pLineWinLabel = AddPart("line_win", Hidden(CreateText("", {20, {213, 74, 136}, kSystem})));
    AddFrame(m_pFreeSpinBg.get(), "slot_main_btn_bet2_mf.png", {}, {.name = "pFreeSpin"});
    ShowLook(LookOf(false));
    // The word on the button, for each look.
    std::array<Node*, 3> words;
    for (size_t look = 0; look < words.size(); ++look) {
        words[look] = CreateFrame(look < 2 ? "slot_main_btn_bet_max.png" : "slot_main_btn_bet2_max.png");
        words[look]->setPosition(MiddleOf(*m_pMaxBetBtn.get()));
    }
    m_pMaxBetBtn->AddExtraImgAboveBtn(words);
    OpenBar();
}

// --- the upright bar

void Slot_BaseVerticalBottomUILayer::onEnter() {
    PZGameLayer::onEnter();
    setSpinStyle();
    BuildParts({"gamevertical_bot_n.fnt", 0.6f, 1.2f, "slot_vertical_bott_pic_spot.png"});
    m_pBgLeft = AddPart("bg_left", Sprite::create(), -2);
    m_pBgRight = AddPart("bg_right", Sprite::create(), -2);
    m_pBgRight->setScaleX(-1);
    for (const auto& background : {m_pBgLeft, m_pBgRight}) background->setAnchorPoint({0.5f, 0});
    for (const char* frame : {"pSpinFrame", "pSubBtnFrame", "pAddBtnFrame"}) {
        AddPart(frame, Scale9Sprite::create(), -1);
    }
    m_pMaxFrame = AddPart("max_frame", Scale9Sprite::create(), -1);
    m_pTotalFrame = AddPart("total_frame", Scale9Sprite::create(), -1);
    constexpr Vec2 kTitle{115, 38};
    m_pTotalBetTitle = AddFrame(m_pTotalFrame.get(), "slot_vertical_bott_word_totalbet.png", kTitle);
    m_pMaxBetTitle = Hidden(AddFrame(m_pTotalFrame.get(), "slot_vertical_bott_word_maxbet.png", kTitle));
    ShowLook(LookOf(false));
    for (const auto& choice : m_pAutoBtn) {
        if (!choice) continue;
        AddFrame(m_pAutoPanel.get(), "slot_vertical_bott_pic_line.png", choice->getPosition() - Vec2{0, 29});
    }
    OpenBar();
}

// --- both

void Slot_BaseBottomUILayer::BuildParts(const Lettering& lettering) {
    for (const char* sheet : LookOf(false).sheets) AddPlist(sheet);
    if (!m_habits.sheet.empty()) AddPlist(m_habits.sheet);
    Sprite* bar = Sprite::create();
    addChild(bar);
    m_pTipsNode = bar;
    m_pMinusBtn = AddPart("minus", Clickable(ui::Button::create()));
    m_pPlusBtn = AddPart("plus", Clickable(ui::Button::create()), 1);
    m_pTotalBetLabel =
        AddPart("total_bet", CreateDigits(lettering.font, "0", {.scale = lettering.totalBetScale}));
    m_pWinWord = AddPart("win_word", Hidden(Sprite::create()));
    m_pWinLabel = AddPart("win", Hidden(CreateDigits(lettering.font, "0")));
    m_pSpinTipsNode = AddPart("spin_tips", Node::create());
    m_pMaxBetBtn = AddPart("max_bet", Clickable(ui::Button::create()));
    for (auto& mark : m_pMaxBetMark) mark = Hidden(CreateFrame(lettering.maxBetMark));
    m_pMaxBetBtn->AddExtraImgAboveBtn(
        {m_pMaxBetMark[0].get(), m_pMaxBetMark[1].get(), m_pMaxBetMark[2].get()});
    m_pFreeSpinBg = AddPart("free_spins", Hidden(Sprite::create()));
    m_pFreeSpinLabel = AddDigits(m_pFreeSpinBg.get(), "gamemain_bet2_btn_mf_n.fnt", "0/0", {},
                                 {.scale = lettering.freeSpinScale});

    BuildChoices();
    if (!m_stSpinStyle.plate.empty()) AddPart("spin_plate", CreateFrame(m_stSpinStyle.plate));
    m_pSpinBtn = AddPart("spin", ui::Button::create());
    m_pSpinBtn->setTouchEnabled(false);  // the bar tells taps from long presses itself
    m_pStopBtn = AddPart("stop", Hidden(Clickable(ui::Button::create())));
    m_pStopBtn->setZoomScale(0);
}

ui::Button* Slot_BaseBottomUILayer::Clickable(ui::Button* button) {
    button->addClickEventListener([this](Ref* sender) { OnClickBtn(sender); });
    return button;
}

// How many automatic spins there may be: opened by a long press.
void Slot_BaseBottomUILayer::BuildChoices() {
    Node* panel = AddPart("choices", Hidden(Scale9Sprite::create()));
    panel->setAnchorPoint({0.5f, 0});
    m_pAutoPanel = panel;
    for (size_t i = 0; i < std::min<size_t>(m_habits.choices, m_pAutoBtn.size()); ++i) {
        m_pAutoBtn[i] = Clickable(ui::Button::create("slot_main_cishu_ct.png", "slot_main_cishu_xz.png",
                                                     "slot_main_cishu_ct.png", kFromSheet));
        m_pAutoBtn[i]->setScale9Enabled(true);
        m_pAutoBtn[i]->setContentSize({200, 58});
        panel->addChild(m_pAutoBtn[i].get());
    }
}

void Slot_BaseBottomUILayer::ShowLook(const BarLook& look) {
    Show(m_pTipsNode.get(), look.bar);
    for (const BarPart& part : look.parts) {
        if (Node* node = m_pTipsNode->getChildByName(part.name)) Show(node, part);
    }
    for (const auto& button : {m_pSpinBtn, m_pStopBtn}) button->setPosition(look.spinPlace);
    for (const auto& mark : m_pMaxBetMark) mark->setPosition(look.maxBetMark);
    m_pFreeSpinLabel->setPosition(look.freeSpinCount);
    if (Node* word = m_pFreeSpinBg->getChildByName("pFreeSpin")) word->setPosition(look.freeSpinWord);
    const Size panel = m_pAutoPanel->getContentSize();
    for (size_t i = 0; i < m_pAutoBtn.size(); ++i) {
        if (m_pAutoBtn[i]) m_pAutoBtn[i]->setPosition({panel.width / 2, look.firstChoice + 58.0f * i});
    }
    DrawSpinButtons();
}

void Slot_BaseBottomUILayer::DrawSpinButtons() {
    const Slot_SpinStyleInfo& style = m_stSpinStyle;
    DrawButton(m_pSpinBtn.get(), style.spin, style.spinWord, style.spinWordScale, style.spinWordPos,
               m_pSpinWord);
    m_pSpinWord[1]->setPositionY(style.spinWordPos.y - style.spinWordSinks);
    DrawButton(m_pStopBtn.get(), style.stop, style.stopWord, style.stopWordScale, style.stopWordPos,
               m_pStopWord);
    if (m_pAutoMark) m_pAutoMark->removeFromParent();
    if (!style.autoMark.empty()) m_pAutoMark = AddFrame(m_pSpinBtn.get(), style.autoMark, style.autoMarkPos);
    DrawAutoSpinCount();
    DrawSpinEffect();
}

void Slot_BaseBottomUILayer::DrawButton(ui::Button* button, const Slot_SpinStyleInfo::Looks& looks,
                                        const Slot_SpinStyleInfo::Looks& pictures, float scale,
                                        const Vec2& place, std::array<WeakRef<Sprite>, 3>& words) {
    button->loadTextures(looks[0], looks[1], looks[2], kFromSheet);
    button->RemoveExtraImgAboveBtn();
    for (size_t look = 0; look < words.size(); ++look) {
        words[look] = CreateFrame(pictures[look], scale);
        words[look]->setPosition(place);
    }
    button->AddExtraImgAboveBtn({words[0].get(), words[1].get(), words[2].get()});
}

void Slot_BaseBottomUILayer::DrawAutoSpinCount() {
    const Slot_SpinStyleInfo& style = m_stSpinStyle;
    if (m_pAutoCountLabel) m_pAutoCountLabel->removeFromParent();
    if (m_pAutoInfinite) m_pAutoInfinite->removeFromParent();
    const auto parent = [this](bool isBar) { return isBar ? m_pTipsNode.get() : m_pStopBtn.get(); };
    m_pAutoCountLabel = Hidden(AddDigits(parent(style.countOnBar), style.countFont, "0", style.countPos,
                                         {.scale = style.countScale}));
    m_pAutoInfinite = Hidden(AddFrame(parent(style.endlessOnBar), "slot_main_btn_RD_stop_wqd.png",
                                      style.endlessPos, {.scale = style.endlessScale}));
}

void Slot_BaseBottomUILayer::DrawSpinEffect() {
    static constexpr struct {
        const char *skeleton, *animation;
    } kEffects[] = {{"slot_btnEff_lanterns47", "btn"},
                    {"eff_spine_Tarvelstone_btn_slot", nullptr},  // its second one
                    {"slot_spinskin_EFF_universal", "idle"}};
    if (m_pSpinEffect) m_pSpinEffect->removeFromParent();
    const int kind = m_stSpinStyle.effectKind;
    if (kind == Slot_SpinStyleInfo::kNoEffect) return;
    SpineCache* cache = SpineCache::GetInstance();
    m_pSpinEffect = cache->getSpine(kEffects[kind].skeleton);
    if (!m_pSpinEffect) return;
    const char* animation = kEffects[kind].animation;
    m_pSpinEffect->setAnimation(0, animation ? animation : cache->getAniName(m_pSpinEffect.get(), 1), true);
    m_pSpinEffect->setPosition(m_stSpinStyle.effectPos);
    if (kind == Slot_SpinStyleInfo::kStars) return addChild(m_pSpinEffect.get(), -1);  // behind the bar
    const bool onBar = kind == Slot_SpinStyleInfo::kSkinEffect;
    (onBar ? m_pTipsNode.get() : m_pSpinBtn.get())->addChild(m_pSpinEffect.get(), 50);
}

void Slot_BaseBottomUILayer::ShowAutoSpinsLeft(int left) {
    m_pAutoCountLabel->setVisible(left > 0);
    m_pAutoCountLabel->setString(std::to_string(left));
    m_pAutoInfinite->setVisible(left == Slot_BaseLocalInfo::kEndless);
    for (size_t look = 0; look < 2; ++look) {
        m_pStopWord[look]->setPosition(left != 0 ? m_stSpinStyle.stopWordPosWithCount
                                                 : m_stSpinStyle.stopWordPos);
    }
}

void Slot_BaseBottomUILayer::OpenBar() {
    setSpinTips(kWelcomeTip, nullptr);
    ShowOwnSkin();
    SetReplaySpinType();
    setTouchMode(TouchMode::AllAtOnce);
    setTouchEnabled(true);
}

}  // namespace SLOTCOMMON_NS
