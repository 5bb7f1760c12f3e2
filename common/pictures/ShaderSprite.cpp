/*
 * Draws sprites with programs that their subclasses describe, and rebuilds those programs after a
 * stay in the background. Initialising a sprite ends in initProgram, which takes the subclass's
 * name, looks for the program under it, and compiles the fragment text only if there is none. The
 * program is shared by name through ProgramCache, while each sprite gets a state of its own for
 * its uniforms.
 */
#include "common/pictures/ShaderSprite.h"

#include <algorithm>
#include <set>

namespace {

constexpr const char* kFragmentHead = R"(
precision mediump float;
varying vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D u_texture;
)";

std::set<std::string>& ProgramNames() {
    static auto* names = new std::set<std::string>;
    return *names;
}

// A name must stand for one fragment text: when the cache has the name, the text isn't looked at.
Program* GetProgram(const std::string& name, const char* fragmentText) {
    ProgramCache* cache = ProgramCache::getInstance();
    if (Program* program = cache->getProgram(name)) return program;
    Program* program = Program::createWithByteArrays(
        Program::builtIn(BuiltInProgram::PositionTextureColorNoMvp)->getVertexText(),
        std::string(kFragmentHead) + fragmentText);
    if (!program) return nullptr;
    cache->addProgram(program, name);
    ProgramNames().insert(name);
    return program;
}

void DropProgram(const std::string& name) { ProgramCache::getInstance()->addProgram(nullptr, name); }

}  // namespace

bool ShaderSprite::initWithTexture(Texture2D* texture, const Rect& rect, bool rotated) {
    if (!Sprite::initWithTexture(texture, rect, rotated)) return false;
    // A sprite may be initialised more than once; the flag keeps it from listening twice.
    if (!std::exchange(m_bListens, true)) {
        Listen(kEventComeToBackground, [this] { DropProgram(ProgramName()); });
        Listen(kEventComeToForeground, [this] { initProgram(); });
    }
    // Comes after the base class has set the texture, since names and uniforms may depend on it.
    initProgram();
    return true;
}

void ShaderSprite::Listen(const char* event, std::function<void()> function) {
    // This priority ties the listener to the sprite, so it goes with the sprite and doesn't
    // outlive the captured `this`.
    Director::getInstance()->getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create(event, [function = std::move(function)](Event*) { function(); }), this);
}

void ShaderSprite::initProgram() {
    const std::string name = ProgramName();
    Program* program = name.empty() ? nullptr : GetProgram(name, FragmentText());
    // Without a name or a program the sprite keeps the state it has.
    if (!program) return;
    auto* state = ProgramState::create(program);
    SetUniforms(state);
    setProgramState(state);
}

void ShaderSprite::ReleaseAllSaveProgram() { std::ranges::for_each(ProgramNames(), DropProgram); }
