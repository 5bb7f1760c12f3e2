#include "lobby/gifts/share/ShareExchangeLayer.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"

namespace {

void AddSparkles(Node* picture) {
    // Their places are parts of the picture.
    constexpr std::pair<Vec2, float> kSparkles[] = {
        {{0.15f, 0.85f}, 1}, {{0.9f, 0.7f}, 0.7f}, {{0.75f, 0.15f}, 0.8f}};
    const Vec2 size = CornerOf(*picture);
    for (const auto& [part, scale] : kSparkles)
        AddFrame(picture, "VZ_zjfx_star.png", {size.x * part.x, size.y * part.y}, {.scale = scale});
}

Label* AddWords(Node* content, const std::string& text, const Size& size, const Vec2& place) {
    Sprite* plate = AddStretched(content, "VZ_zjfx_wordbg.png", size, place, {.insets = {100, 6, 2, 2}});
    Label* words =
        AddText(plate, text, {.size = 20, .color = {72, 191, 210}, .font = kSystem}, MiddleOf(*plate));
    words->setAlignment(TextHAlignment::Center, TextVAlignment::Center);
    return words;
}

}  // namespace

void ShareExchangeLayer::initShareExchange(int shareCode, int, const std::string& amount,
                                           IGameBaseCallBack* host) {
    m_iShareCode = shareCode;
    m_strAmount = amount;
    m_pHost = host;
}

void ShareExchangeLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VZ_djfx_res.plist", "viz_lobby_word_res.plist", "VZ_comm_kuang_res.plist"});
    AddModalMask(this);
    Sprite* panel = PutAt(this, Sprite::create("VZ_djfx_bg.jpg"));
    AddShareButton(panel, "VZ_lb_btn_lv_big.png", "VZ_lb_btn_lv_big_5.png", {0, -320});
    AddCloseButton(panel, "VZ_zjfx_btn_close.png", {424, 230});
    Node* content = AddGroup(panel, MiddleOf(*panel));
    if (m_iShareCode == kForCoins) ShowCoins(content);
    if (m_iShareCode == kForCard) ShowCard(content);
    GrowFrom(panel, 0.45f);
}

void ShareExchangeLayer::ShowCoins(Node* content) const {
    constexpr int kShareForCoinsText = 77;
    AddSparkles(AddFrame(content, "VZ_zjfx_jb.png", {60, 28}));
    AddWords(content, FormatText(LobbyText(kShareForCoinsText), Amount(ToInt64(m_strAmount), kShort)),
             {426, 60}, {50, -90});
}

void ShareExchangeLayer::ShowCard(Node* content) const {
    constexpr int kShareForCardText = 79;
    const PictureSource downloaded = FindPicture("VZ_dj_czk_bk.png");
    Sprite* card = downloaded.type == ui::TextureResType::Local ? Sprite::create(downloaded.name)
                                                                : CreateFrame("VZ_dj_czk.png");
    PutAt(content, card, {60, 38});
    AddDigits(card, "VZ_dj_czk_num.fnt", ComMethod::GetMonyString(ToInt64(m_strAmount), kSeparated),
              MiddleOf(*card) - Vec2{42, 0}, {.scale = 0.9f, .kerning = -2, .anchor = kLeft});
    AddSparkles(card);
    AddWords(content, FormatText(LobbyText(kShareForCardText), m_strAmount), {426, 86}, {60, -80})
        ->setDimensions(426, 86);
}
