/*
 * Builds shader programs from text and supplies their uniforms before drawing. A Program keeps its
 * texts, so its GL handle can be made on first use and made again after forgetAllHandles.
 * ProgramState::apply first puts the program into use, then sends the matrices, the time and the
 * state's own values. The built-in programs, their states and the cache are each made once and
 * kept for the life of the process.
 */
#include "engine/draw/Program.h"

#include <GLES2/gl2.h>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/draw/Renderer.h"
#include "engine/files/FileUtils.h"

namespace engine {
namespace {

// The attribute names must match those that build ties to fixed numbers; renderer and shaders meet
// only through these.
constexpr const char* kVertexText = R"(
attribute vec4 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
uniform mat4 u_mvp;
varying vec4 v_color;
varying vec2 v_texCoord;
void main() {
    gl_Position = u_mvp * a_position;
    v_color = a_color;
    v_texCoord = a_texCoord;
}
)";

// Put in front of every built-in fragment text. A text that ignores u_texture does no harm: GL
// then reports location -1 and skips values sent there.
constexpr const char* kFragmentHead = R"(
precision mediump float;
varying vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D u_texture;
)";

// By the numbers of BuiltInProgram.
constexpr const char* kFragmentTexts[] = {
    // PositionColor
    "void main() { gl_FragColor = v_color; }",
    // PositionTextureColor
    "void main() { gl_FragColor = v_color * texture2D(u_texture, v_texCoord); }",
    // AlphaTest
    R"(uniform float u_alpha_value;
void main() {
    vec4 color = v_color * texture2D(u_texture, v_texCoord);
    if (color.a <= u_alpha_value) discard;
    gl_FragColor = color;
})",
    // Gray
    R"(void main() {
    vec4 color = v_color * texture2D(u_texture, v_texCoord);
    gl_FragColor = vec4(vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), color.a);
})",
};

// All that exist.
std::set<Program*>& programs() {
    // Never destroyed, so a Program that dies while the process ends can still take itself off the
    // list.
    static auto* instance = new std::set<Program*>;
    return *instance;
}

// Gives 0 on failure, which is never the name of a shader. The caller owns the shader otherwise.
unsigned compile(GLenum kind, const std::string& text) {
    const unsigned shader = glCreateShader(kind);
    const char* begin = text.c_str();
    glShaderSource(shader, 1, &begin, nullptr);
    glCompileShader(shader);
    GLint compiled = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
    if (compiled) return shader;
    char words[1024] = "";
    glGetShaderInfoLog(shader, sizeof words, nullptr, words);
    log("a shader doesn't compile: %s", words);
    glDeleteShader(shader);
    return 0;
}

}  // namespace

Program::Program(std::string vertexText, std::string fragmentText)
    : m_vertexText(std::move(vertexText)), m_fragmentText(std::move(fragmentText)) {
    programs().insert(this);
}

Program::~Program() {
    programs().erase(this);
    // After forgetAllHandles the handle is 0, and nothing is deleted in a context that didn't make
    // it.
    if (m_handle) glDeleteProgram(m_handle);
}

Program* Program::createWithByteArrays(const std::string& vertexText, const std::string& fragmentText) {
    auto* program = new Program(vertexText, fragmentText);
    program->autorelease();
    // With a renderer, faulty text shows at once as null. Without one the build waits for the
    // first use. The program is autoreleased beforehand, so the null path needs no clean-up.
    return Renderer::getInstance() && !program->build() ? nullptr : program;
}

Program* Program::createWithFilenames(const std::string& vertexFile, const std::string& fragmentFile) {
    const auto vertexText = FileUtils::getInstance()->getDataFromFile(vertexFile);
    const auto fragmentText = FileUtils::getInstance()->getDataFromFile(fragmentFile);
    if (vertexText && fragmentText) return createWithByteArrays(*vertexText, *fragmentText);
    // If both files are missing, only the vertex file is named.
    log("shader file %s is missing", (vertexText ? fragmentFile : vertexFile).c_str());
    return nullptr;
}

Program* Program::builtIn(BuiltInProgram which) {
    static auto* instances = new std::array<RefPtr<Program>, std::size(kFragmentTexts)>;
    const auto index = static_cast<size_t>(which);
    RefPtr<Program>& program = (*instances)[index];
    // A null result isn't remembered, so the next request tries again.
    if (!program)
        program = createWithByteArrays(kVertexText, std::string(kFragmentHead) + kFragmentTexts[index]);
    return program;
}

bool Program::build() {
    if (m_failed) return false;
    // Set in advance to cover each early return. A broken program would otherwise be compiled and
    // logged again at every use.
    m_failed = true;  // until it has worked
    const unsigned vertex = compile(GL_VERTEX_SHADER, m_vertexText);
    const unsigned fragment = vertex ? compile(GL_FRAGMENT_SHADER, m_fragmentText) : 0;
    if (!fragment) {
        if (vertex) glDeleteShader(vertex);
        return false;
    }
    const unsigned program = glCreateProgram();
    glAttachShader(program, vertex);
    glAttachShader(program, fragment);
    // Attribute numbers take effect only on linking, so they are bound before it.
    glBindAttribLocation(program, kPositionAttribute, "a_position");
    glBindAttribLocation(program, kColorAttribute, "a_color");
    glBindAttribLocation(program, kTextureAttribute, "a_texCoord");
    glLinkProgram(program);
    // Attached shaders are only marked here; GL frees them together with the program, also when
    // linking has failed.
    glDeleteShader(vertex);
    glDeleteShader(fragment);
    GLint linked = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &linked);
    if (!linked) {
        char words[1024] = "";
        glGetProgramInfoLog(program, sizeof words, nullptr, words);
        log("a shader program doesn't link: %s", words);
        glDeleteProgram(program);
        return false;
    }
    m_handle = program;
    m_failed = false;
    return true;
}

bool Program::use() {
    if (!m_handle && !build()) return false;
    glUseProgram(m_handle);
    return true;
}

int Program::getUniformLocation(const std::string& name) const {
    // Not stored, since the name may well have a location once the program is built.
    if (!m_handle) return -1;
    const auto known = m_locations.find(name);
    if (known != m_locations.end()) return known->second;
    // A -1 for a name the shader doesn't use is stored too, which saves asking GL again.
    return m_locations[name] = glGetUniformLocation(m_handle, name.c_str());
}

// For when the GL context is gone along with its objects. Handles are dropped, not deleted,
// because in a new context the same numbers may belong to something else. Stored locations go as
// well, and failed programs get another try.
void Program::forgetAllHandles() {
    for (Program* program : programs()) {
        program->m_handle = 0;
        program->m_failed = false;
        program->m_locations.clear();
    }
}

ProgramCache* ProgramCache::getInstance() {
    static auto* instance = new ProgramCache;
    return instance;
}

Program* ProgramCache::getProgram(const std::string& name) const {
    const auto found = m_programs.find(name);
    return found != m_programs.end() ? found->second.get() : nullptr;
}

// A null program takes the name out of the cache.
void ProgramCache::addProgram(Program* program, const std::string& name) {
    if (program) {
        m_programs[name] = program;
    } else {
        m_programs.erase(name);
    }
}

// All callers share one state per program, so a value set on it shows wherever that state is used.
ProgramState* ProgramState::builtIn(BuiltInProgram which) {
    static auto* instances = new std::array<RefPtr<ProgramState>, std::size(kFragmentTexts)>;
    RefPtr<ProgramState>& state = (*instances)[static_cast<size_t>(which)];
    if (!state) state = create(Program::builtIn(which));
    return state;
}

bool ProgramState::apply(const Mat4& modelView, const Mat4& projection) {
    // The time starts over each hour: 3605 seconds arrive as 5.
    constexpr double kWrap = 3600;  // keeps the shaders' small floats exact
    // Uniforms go to the program in use, so this has to come before any of them.
    if (!m_program || !m_program->use()) return false;
    const Mat4 mvp = projection * modelView;
    glUniformMatrix4fv(m_program->getUniformLocation("u_mvp"), 1, GL_FALSE, mvp.m);
    glUniform1i(m_program->getUniformLocation("u_texture"), 0);
    glUniform1f(m_program->getUniformLocation("u_time"),
                static_cast<float>(std::fmod(Clock::steadySeconds(), kWrap)));
    // Unit 0 belongs to the texture of the draw itself, read through u_texture. Textures among the
    // values take units from 1 on.
    int unit = 1;
    for (const auto& [name, value] : m_values) {
        const int location = m_program->getUniformLocation(name);
        // Values the shader doesn't know are skipped, so an unused texture takes up no unit.
        if (location < 0) continue;
        std::visit(
            [&](const auto& v) {
                using T = std::decay_t<decltype(v)>;
                if constexpr (std::is_same_v<T, int>) glUniform1i(location, v);
                if constexpr (std::is_same_v<T, float>) glUniform1f(location, v);
                if constexpr (std::is_same_v<T, Vec2>) glUniform2f(location, v.x, v.y);
                if constexpr (std::is_same_v<T, Vec3>) glUniform3f(location, v.x, v.y, v.z);
                if constexpr (std::is_same_v<T, Color4F>) glUniform4f(location, v.r, v.g, v.b, v.a);
                if constexpr (std::is_same_v<T, Mat4>) glUniformMatrix4fv(location, 1, GL_FALSE, v.m);
                if constexpr (std::is_same_v<T, RefPtr<Texture2D>>) {
                    if (!v) return;
                    glActiveTexture(GL_TEXTURE0 + unit);
                    v->bind();
                    // Counts up only for textures really bound: two of them land on units 1 and 2.
                    glUniform1i(location, unit++);
                }
            },
            value);
    }
    // Later binds expect unit 0; otherwise they would replace the last extra texture.
    glActiveTexture(GL_TEXTURE0);
    return true;
}

}  // namespace engine
