// The labels, pictures, skeletons and buttons of the module "wjGame".
#include "common/animation/ExSkeletonAnimation.h"
#include "common/animation/SpineCache.h"
#include "common/labels/LabelAsciiEx.h"
#include "common/labels/MyTTFLabel.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pictures/SpriteClip.h"
#include "common/pictures/SpriteInverseOp.h"
#include "script/application/ApplicationModules.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"

namespace {

MyTTFLabel* CreateGradientLabel(const std::string& text, const std::string& font, float size,
                                const Color4B& begin, const Color4B& end) {
    MyTTFLabel* label = MyTTFLabel::createWithTTF(text, font, size);
    label->setGradientOutLineColorBegin(begin);
    label->setGradientColorEnd(end);
    return label;
}

void OfferLabels(ScriptModule& module) {
    module.type<MyTTFLabel, Label>("MyTTFLabel").function("createWithTTF", CreateGradientLabel);
    module.type<LabelAsciiEx, Node>("LabelAsciiEx")
        .function("CreateLableAscIIEx",
                  pick<LabelAsciiEx*(const std::string&, const std::string&, int, TextHAlignment)>(
                      LabelAsciiEx::CreateLableAscIIEx),
                  0, TextHAlignment::Center)
        .method("SetString", &LabelAsciiEx::SetString)
        .method("SetNum", [](LabelAsciiEx* label, int64_t number) { label->SetNum(number); })
        .method("GetNum", &LabelAsciiEx::GetNum)
        .method("GetWidth", &LabelAsciiEx::GetWidth);
}

SpriteInverseOp* CreateVeil(const Size& size, const Color4B& color, Node* first, Node* second, Node* third,
                            Node* fourth, Node* fifth) {
    std::vector<Node*> holes{first, second, third, fourth, fifth};
    std::erase(holes, nullptr);
    return SpriteInverseOp::createWithStencilNodes(size, color, holes);
}

void InitUserIcon(RaVuzo_DedeViri* avatar, int userId, const std::string& url, int head, const Size& size,
                  int frameType, float frameMargin, const std::string& mask, int frameProp,
                  float propMargin) {
    avatar->initUserIcon(userId, url, head, size, frameType, frameMargin, mask, frameProp, propMargin);
}

void OfferPictures(ScriptModule& module) {
    module.type<SpriteInverseOp, Sprite>("SpriteInverseOp")
        .function("createWithStencilNodes", CreateVeil, nullptr, nullptr, nullptr, nullptr);
    module.type<SpriteClip, Sprite>("SpriteClip")
        .function("create", SpriteClip::create)
        .nilIs(ScriptTable::Nil::CreateError)
        .method("setStencil", [](SpriteClip* sprite, const std::string& file) { sprite->setStencil(file); });
    module.type<RaVuzo_DedeViri, PZGameLayer>("RaVuzo_DedeViri")
        .function("create", RaVuzo_DedeViri::create)
        .method("initUserIcon", InitUserIcon, -1, 10, "", 0, 30)
        .method("setUserIconMask", kStrict<&RaVuzo_DedeViri::setUserIconMask>)
        .function("GetLocalUserUrl", RaVuzo_DedeViri::GetLocalUserUrl)
        .function("GetUserIconKuanType", RaVuzo_DedeViri::GetUserIconKuanType);
}

void OfferSkeletons(ScriptModule& module) {
    module.type<SpineCache>("SpineCache")
        .function("GetInstance", SpineCache::GetInstance)
        .method("getSpine", &SpineCache::getSpine)
        .method("ClearCache", &SpineCache::ClearCache);
    module.type<ExSkeletonAnimation, SkeletonAnimation>("ExSkeletonAnimation")
        .function("createWithJsonFile", ExSkeletonAnimation::createWithJsonFile, 1)
        .function("createWithBinaryFile", ExSkeletonAnimation::createWithBinaryFile, 1)
        .method("addSlotExAttachment", kStrict<&ExSkeletonAnimation::addSlotExAttachment>);
}

void OfferSpeedButton(ScriptModule& module) {
    using Button = SLOTCOMMON_NS::Game_BaseAddSpeedLayer;
    module.type<Button, PZGameLayer>("Game_BaseAddSpeedLayer")
        .function("create", [] { return Button::create(nullptr); })
        .method("init", &Button::init)
        .named("iOrder iGameID iReplay")
        .method("ResetLock", &Button::ResetLock)
        .method("SmallGameGuideReset", &Button::SmallGameGuideReset)
        .method("SmallGameGuideLockBtn",
                [](Button* button, int lock) { button->SmallGameGuideLockBtn(lock == 0); })
        .silent()
        .method("GetSpeedIndex", &Button::GetSpeedIndex);
}

}  // namespace

void OfferWidgetsToScripts(ScriptModule& module) {
    OfferLabels(module);
    OfferPictures(module);
    OfferSkeletons(module);
    OfferSpeedButton(module);
}
