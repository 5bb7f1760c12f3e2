#include "script/casual/CasualGameModule.h"

#include "framework/FormatText.h"
#include "script/casual/CasualGameLayer.h"
#include "script/casual/CasualObjectPool.h"
#include "script/casual/ObjectCollision.h"

namespace {

using FrameList = SpriteFrameManage::Frames;

CasualTrackManage& Tracks() { return *CasualTrackManage::getInstance(); }
CasualObjectPool& Pool() { return *CasualObjectPool::getInstance(); }

// --- tracks and frames

OrNothing<std::tuple<int, int, float>> GetTrackStartPos(int id) {
    const TrackPoint start = Tracks().GetStartTrackPoint(id);
    if (start.x == 0 && start.y == 0) return NoResult();
    return std::tuple<int, int, float>(start.x, start.y, start.angle);
}

void OfferTracks(ScriptModule& module) {
    module
        .function("SetTrackResolution",
                  [](int width, int height) {
                      Tracks().SetTrackResolution(width, height);
                      return std::tuple(Tracks().GetScaleX(), Tracks().GetScaleY());
                  })
        .function("SetTrackReversal", [](ScriptBool on) { CasualTrackManage::g_bTrackReversal = on; })
        .function("LoadTrack",
                  [](const std::string& file, int type) { Tracks().LoadTrackFromFile(file, type); })
        .named("fileName trackType")
        .function("ClearAllTrack", [] { Tracks().ClearAll(); })
        .function("GetTrackSize", [](int id) { return Tracks().GetTrackSize(id); })
        .function("GetTrackStartPos", GetTrackStartPos);
}

OrNothing<FrameList> UnlessEmpty(const SpriteFrameManage::SharedFrames& frames) {
    if (frames->empty()) return NoResult();
    return *frames;
}

void PreloadFishFrame(const ScriptRest<int>& types) {
    for (const int type : types.values) {
        if (type >= 1 && type <= 99) SpriteFrameManage::getInstance()->LoadFFrames(type);
    }
}

void OfferFrames(ScriptModule& module) {
    module.function("PreloadFishFrame", PreloadFishFrame)
        .function("GetFishFrames",
                  [](int type) { return UnlessEmpty(SpriteFrameManage::getInstance()->GetFFrames(type)); })
        .function("GetStringFrames", [](const std::string& pattern) {
            return UnlessEmpty(SpriteFrameManage::getInstance()->GetStringFrames(pattern));
        });
}

// --- collisions

void CheckCount(lua_State* state, const char* function, int count) {
    if (lua_gettop(state) == count) return;
    luaL_error(state, "casual_game.%s has wrong number of arguments: %d, was expecting %d \n", function,
               lua_gettop(state), count);
}

int CoordinateAt(lua_State* state, int index) {
    constexpr int64_t kFarthest = CollisionPoint::kFarthest;
    return static_cast<int>(std::clamp(readScriptInteger(state, index), -kFarthest, kFarthest));
}

// The first or the second argument: {x1, y1, x2, y2, ...}. Its room is used again by the next call.
ObjectCollision::Outline OutlineAt(lua_State* state, const char* function, int argument) {
    static std::vector<CollisionPoint> outlines[2];
    const int length = lua_istable(state, argument) ? static_cast<int>(lua_objlen(state, argument)) : 0;
    if (length == 0 || length % 2 != 0)
        luaL_error(state, "invalid argument #%d in function '%s': no table of pairs", argument, function);
    std::vector<CollisionPoint>& outline = outlines[argument - 1];
    outline.clear();
    for (int pair = 1; pair <= length / 2; ++pair) {
        lua_rawgeti(state, argument, 2 * pair - 1);
        lua_rawgeti(state, argument, 2 * pair);
        if (!lua_isnumber(state, -2) || !lua_isnumber(state, -1))
            luaL_error(state, "invalid argument #%d in function '%s': pair %d", argument, function, pair);
        outline.push_back({CoordinateAt(state, -2), CoordinateAt(state, -1)});
        lua_pop(state, 2);
    }
    return outline;
}

int OccurCollision(lua_State* state) {
    constexpr const char* kName = "OccurCollision";
    CheckCount(state, kName, 2);
    const ObjectCollision::Outline target = OutlineAt(state, kName, 1), bullet = OutlineAt(state, kName, 2);
    return pushResult(state, ObjectCollision::OccurCollision(target, bullet));
}

int PtInCircle(lua_State* state) {
    constexpr const char* kName = "PtInCircle";
    CheckCount(state, kName, 4);
    const ObjectCollision::Outline outline = OutlineAt(state, kName, 1);
    for (int argument = 2; argument <= 4; ++argument) luaL_checknumber(state, argument);
    const CollisionPoint centre{CoordinateAt(state, 2), CoordinateAt(state, 3)};
    return pushResult(state, ObjectCollision::PtInCircle(outline, centre, CoordinateAt(state, 4)));
}

// --- the pool

std::string GetMemLeakInfo() {
    return FormatText("CasualSprite[%d] BulletSprite[%d] NSprite[%d]", CasualSprite::m_iMemCheckCount,
                      BulletSprite::m_iMemCheckCount, NSprite::m_iMemCheckCount);
}

void OfferPool(ScriptModule& module) {
    module.plainFunction("EnableDebugConsole", [] {})
        .plainFunction("SetShadowSkew", [] {})
        .function("GetMemLeakInfo", GetMemLeakInfo)
        .function("GetFreeSpriteFromFile",
                  [](const std::string& file) { return UnlessNull(Pool().GetFreeSprite(file)); })
        .function("GetFreeSpriteFromFrame", [](SpriteFrame* frame) { return Pool().GetFreeSprite(frame); })
        .function("GetFreeSpriteFromFrameName",
                  [](const std::string& name) { return UnlessNull(Pool().GetFreeSpriteFrameName(name)); })
        .function("ClearPool", [] { Pool().ReleaseAll(); })
        .function("InitPoolCacheSize",
                  [](int sprites, int bullets) { Pool().InitPoolCacheSize(sprites, bullets); })
        .named("nSprite nBullet");
}

// --- fish

// A result, and behind it where the fish stands and how it's turned.
template <class First>
std::tuple<First, float, float, float> WithPlace(First first, const Node* fish) {
    return {first, fish->getPositionX(), fish->getPositionY(), fish->getRotation()};
}

// Does the same to a fish and to its shadow.
template <auto kMethod, class... Arguments>
constexpr auto kWithShadow = [](CasualSprite* fish, Arguments... arguments) {
    (fish->*kMethod)(arguments...);
    if (CasualSprite* shadow = fish->GetShadowSprite()) (shadow->*kMethod)(arguments...);
};

OrNothing<std::tuple<CasualSprite*, float, float, float>> CreateFish(int type, int trackId,
                                                                     ScriptBool withShadow, int speed,
                                                                     uint32_t trackPos, uint32_t lifeFrame) {
    CasualSprite* fish = Pool().GetCasualSprite(type, trackId, withShadow, speed, trackPos, lifeFrame);
    if (!fish) return NoResult();
    return WithPlace(fish, fish);
}

void OfferFishSprites(ScriptModule& module) {
    module.type<CasualSprite, Sprite>("CasualSprite")
        .function("create", CreateFish)
        .named("fType trackID bShadow speed trackPos lifeFrame")
        .method("UpdateFish",
                [](CasualSprite* fish, int type) {
                    kWithShadow<&CasualSprite::Update, int>(fish, type);
                    return WithPlace(int{fish->IsTrackEnd()}, fish);
                })
        .method("SetTrackPos", &CasualSprite::SetTrackPos)
        .named("frameIndex")
        .withoutResult()
        .method("GetShadowSprite", [](CasualSprite* fish) { return UnlessNull(fish->GetShadowSprite()); })
        .method("LockFace", kWithShadow<&CasualSprite::LockFace, int>)
        .named("bFront")
        .withoutResult()
        .method("PauseAnimation", kWithShadow<&CasualSprite::PauseAnimation, ScriptBool>)
        .named("bManual")
        .withoutResult()
        .method("SetAniSpeed", kWithShadow<&CasualSprite::SetAniSpeed, int>)
        .named("speed")
        .withoutResult()
        .method("SetLifeFrame", &CasualSprite::SetLifeFrame)
        .named("iLifeFrame iNowFrame")
        .withoutResult()
        .method("SetExcursion", kWithShadow<&CasualSprite::SetExcursion, int, int>)
        .named("iX iY")
        .withoutResult()
        .method("SetPosition", kWithShadow<&CasualSprite::SetPosition, float, float, float>)
        .named("x y r")
        .withoutResult();
}

void OfferFishNodes(ScriptModule& module) {
    module.type<CasualNode, Node>("CasualNode")
        .function("create",
                  [](int, int trackId, uint32_t trackPos, uint32_t lifeFrame) {
                      CasualNode* fish = Pool().GetCasualNode(trackId, trackPos, lifeFrame);
                      return WithPlace(fish, fish);
                  })
        .named("fType trackID trackPos lifeFrame")
        .method("UpdateFish",
                [](CasualNode* fish, int type) { return WithPlace(int{fish->Update(type)}, fish); })
        .method("SetTrackPos", &CasualNode::SetTrackPos)
        .named("TrackPos")
        .withoutResult()
        .method("SetExcursion", &CasualNode::SetExcursion)
        .named("iX iY")
        .withoutResult()
        .method("LockAngle", &CasualNode::LockAngle)
        .named("angle")
        .withoutResult()
        .method("SetPosition", &CasualNode::SetPosition)
        .named("x y r")
        .withoutResult();
}

// --- bullets

OrNothing<BulletSprite*> CreateAnimatedBullet(const FrameList& frames, int showNum, float delay, int addX,
                                              int addY) {
    return UnlessNull(Pool().GetBulletSprite(frames, showNum, delay, addX, addY));
}

OrNothing<BulletSprite*> CreateBullet(SpriteFrame* frame, int showNum, int addX, int addY) {
    return CreateAnimatedBullet({frame}, showNum, 0, addX, addY);
}

void OfferBullets(ScriptModule& module) {
    module.type<BulletSprite, Node>("BulletSprite")
        .function("create",
                  [](SpriteFrame* frame, int showNum) { return CreateBullet(frame, showNum, 0, 0); })
        .function("create", CreateBullet)
        .named("pFrame iShowNum iAddX iAddY")
        .expecting("2 or 4")
        .function("createWithAni",
                  [](const FrameList& frames, int showNum, float delay) {
                      return CreateAnimatedBullet(frames, showNum, delay, 0, 0);
                  })
        .function("createWithAni", CreateAnimatedBullet)
        .named("frames iShowNum delay iAddX iAddY")
        .expecting("3 or 5")
        .method("UpdatePosition",
                [](BulletSprite* bullet, float x, float y, float angle, float scale) {
                    bullet->UpdatePosition(x, y, angle, scale);
                    return std::tuple(bullet->getPositionX(), bullet->getPositionY());
                })
        .named("dX dY dAngle dScale");
}

}  // namespace

void lua_register_all_casual_game() {
    ScriptModule module("casual_game");
    OfferTracks(module);
    OfferFrames(module);
    OfferPool(module);
    module.function("OccurCollision", OccurCollision).function("PtInCircle", PtInCircle);
    OfferFishSprites(module);
    OfferFishNodes(module);
    OfferBullets(module);
    module.type<CasualGameLayer, GameLayer>("CasualGameLayer")
        .constructor()
        .function("create", CasualGameLayer::create)
        .method("SetUpdateFun",
                [](CasualGameLayer* layer, ScriptFunction step) { layer->SetUpdateLuaID(step); })
        .method("SyncUpdate", &CasualGameLayer::SyncUpdateInterval)
        .withoutResult();
}
