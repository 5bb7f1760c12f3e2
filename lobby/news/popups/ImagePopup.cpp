#include "lobby/news/popups/ImagePopup.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/news/shared/NewsParts.h"

bool PopupPicture::Button::ShowsNow() const {
    const int version = VK_LogicLayer::m_LobbyInfo.iVersion;
    return isOn && versions.first <= version && version <= versions.second &&
           time.Surrounds(VK_LogicLayer::GetServerTime());
}

PopupPicture PopupPicture::Read(const NewsFile& file, const char* nameKey) {
    constexpr size_t kLongestArea = 32;
    PopupPicture picture{.name = file.Text(nameKey)};
    const auto area = CutString(file.Text("close_btn_rect").substr(0, kLongestArea), ",");
    if (area.size() == 4) picture.closeAreas.push_back(ReadNewsArea(area));
    picture.action = {file.Int("activity_other_event"), file.Text("activity_other_url")};
    const auto [x, y] = file.Pair("bottom_location", ",", "479,138");
    picture.button = {
        .isOn = file.Int("show_bottim_control") != 0,
        .versions = file.Pair("show_bottom_version", "|", "135|135"),
        .time = file.Span("show_bottom_start", "show_bottom_end"),
        .place = {static_cast<float>(x), static_cast<float>(y)},
        .caption = file.Text("bottom_text"),
        .scale = std::strtof(file.Text("bottom_scale", "0.9").c_str(), nullptr),
        .action = {file.Int("bottom_event"), file.Text("bottom_url"), file.Text("bottom_url_title")}};
    return picture;
}

bool PopupPicture::IsThere(const char* decider) const {
    if (!FindNewsPicture(name).empty()) return true;
    log("%s,%s", decider, name.empty() ? "no image" : "no download image");
    return false;
}

bool ImagePopup::ShowPicture(const PopupPicture& picture, bool withButton) {
    const std::string path = FindNewsPicture(picture.name);
    Sprite* sprite = path.empty() ? nullptr : Sprite::create(path);
    if (!sprite || !sprite->getTexture()) {
        RunLater(this, 0, [this] { Leave({}); });
        return false;
    }
    m_picture = picture;
    AddModalMask(this)->setTouchEnabled(false);
    sprite->setName("PopupPicture");
    m_pPicture = PutAt(this, sprite, ScreenMiddle());
    ComMethod::RunViewShowAction(sprite, 1);
    if (withButton) AddGoButton();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

void ImagePopup::AddGoButton() {
    const PopupPicture::Button& look = m_picture.button;
    PutAt(m_pPicture.get(), CreateGoButton(this, look.caption, look.scale, [this] { OnClickGoBtn(); }),
          look.place);
    m_hasButton = true;
}

bool ImagePopup::HasWayOut() const {
    const Rect whole({}, m_pPicture->getContentSize() * Director::getInstance()->getContentScaleFactor());
    const auto canBeHit = [&](const Rect& area) {
        return area.size.width > 0 && area.size.height > 0 && area.intersectsRect(whole);
    };
    return m_hasButton || m_picture.action.id >= 0 || std::ranges::any_of(m_picture.closeAreas, canBeHit);
}

bool ImagePopup::onTouchBegan(Touch* touch, Event*) {
    if (!m_pPicture || m_isLeaving) return m_isModal;
    const float factor = Director::getInstance()->getContentScaleFactor();
    const Vec2 point = m_pPicture->convertToNodeSpace(touch->getLocation()) * factor;
    const bool isInside =
        m_pPicture->getBoundingBox().containsPoint(convertToNodeSpace(touch->getLocation()) * factor);
    const auto isHit = [&](const Rect& area) { return area.containsPoint(point); };
    if (!HasWayOut() || (isInside && std::ranges::any_of(m_picture.closeAreas, isHit)))
        OnBtnClose();
    else if (isInside && m_picture.action.id >= 0)
        EnterNext();
    return m_isModal || isInside || m_isLeaving;
}

void ImagePopup::OnBtnClose() {
    ReportClose(m_picture.button.action.id);
    PlayClick();
    Leave({});
}

void ImagePopup::OnClickGoBtn() {
    const NewsAction& action = m_picture.button.action;
    ReportGo(action.id);
    Leave(action.id >= 1 ? action : NewsAction());
}

void ImagePopup::EnterNext() {
    PlayClick();
    Leave(m_picture.action);
}

void ImagePopup::Leave(const NewsAction& action) {
    if (!std::exchange(m_isLeaving, true)) LeaveNews(this, action);
}
