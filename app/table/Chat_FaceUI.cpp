#include "app/table/Chat_FaceUI.h"

#include "app/table/ChatData.h"
#include "app/table/Chat_UI.h"
#include "common/animation/SpineCache.h"
#include "common/pieces/Pictures.h"

namespace {

constexpr int kColumns = 3;
constexpr Size kGrid{412, 514}, kCell{130, 166};
constexpr float kLeftEdge = 10;  // of the first column
// Which face is where, row by row from the top.
constexpr int kFaceAt[ChatData::kFaces] = {0, 1, 8, 3, 4, 2, 6, 7, 5};

}  // namespace

void Chat_FaceUI::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    for (const float x : {140.0f, 270.0f}) AddLine(2, {x, kGrid.height / 2});
    for (const float y : {176.0f, 342.0f}) AddLine(1, {kGrid.width / 2, y});

    SpineCache* cache = SpineCache::GetInstance();
    for (int place = 0; place < ChatData::kFaces; ++place) {
        const int face = kFaceAt[place];
        SkeletonAnimation* node =
            cache->getSpine(ChatData::GetFaceAtlasName(face), ChatData::GetFaceAniName(face));
        if (!node) continue;
        const auto column = static_cast<float>(place % kColumns), row = static_cast<float>(place / kColumns);
        node->setPosition(kLeftEdge + (column + 0.5f) * kCell.width,
                          kGrid.height - (row + 0.5f) * kCell.height);
        node->setAnimation(0, cache->getAniName(node, 0), true);
        addChild(node);
    }
}

void Chat_FaceUI::AddLine(int kind, const Vec2& place) {
    Sprite* line = AddFrame(this, m_pPanel->OnGetLinePngFileName(kind), place);
    const Size& size = line->getContentSize();
    line->setStretchEnabled(true);
    line->setContentSize(kind == 1 ? Size{kGrid.width, size.height} : Size{size.width, kGrid.height - 30});
}

bool Chat_FaceUI::onTouchBegan(Touch* touch, Event*) {
    const Vec2 point = convertToNodeSpace(touch->getLocation()) - Vec2{kLeftEdge, kGrid.height};
    if (point.x <= 0 || point.y >= 0) return false;
    const int column = static_cast<int>(point.x / kCell.width),
              row = static_cast<int>(-point.y / kCell.height);
    if (column >= kColumns || row >= ChatData::kFaces / kColumns) return false;
    m_pPanel->CallBackSendFace(kFaceAt[row * kColumns + column]);
    return true;
}
