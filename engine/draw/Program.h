// Shader programs, and what one node sets in them.
#pragma once

#include <map>
#include <string>
#include <variant>

#include "engine/draw/Texture.h"

namespace engine {

// The programs that the engine itself draws with.
enum class BuiltInProgram {
    PositionColor,  // without a texture
    PositionTextureColor,
    // The renderer transforms all vertices itself, so the two are one.
    PositionTextureColorNoMvp = PositionTextureColor,
    AlphaTest,  // the same, but leaves out what isn't above "u_alpha_value"
    Gray,
};

// Where custom draw commands put their vertices.
constexpr unsigned kPositionAttribute = 0, kColorAttribute = 1, kTextureAttribute = 2;

// Compiled from two texts, when it's first used with a graphics context; without one it exists and does
// nothing. Attributes: "a_position", "a_color", "a_texCoord". Uniforms that are always set: "u_mvp",
// "u_texture" and "u_time" (seconds). The engine's vertex texts hand on "v_color" (vec4) and "v_texCoord"
// (vec2).
class Program : public Ref {
public:
    // Null (and the compiler's words in the log) if a text doesn't compile, or a file is missing.
    static Program* createWithByteArrays(const std::string& vertexText, const std::string& fragmentText);
    static Program* createWithFilenames(const std::string& vertexFile, const std::string& fragmentFile);
    static Program* builtIn(BuiltInProgram which);
    ~Program() override;

    // False if it can't be used.
    bool use();
    // -1 if the program has no such uniform, or there is no graphics context.
    int getUniformLocation(const std::string& name) const;
    unsigned getHandle() const { return m_handle; }
    const std::string& getVertexText() const { return m_vertexText; }

    // The context is gone: all programs compile again when they are next used.
    static void forgetAllHandles();

private:
    Program(std::string vertexText, std::string fragmentText);
    bool build();

    std::string m_vertexText, m_fragmentText;
    unsigned m_handle = 0;
    bool m_failed = false;
    mutable std::map<std::string, int> m_locations;
};

// Programs by name, kept for the whole run.
class ProgramCache {
public:
    static ProgramCache* getInstance();
    // Null if there is none.
    Program* getProgram(const std::string& name) const;
    // Null forgets the name.
    void addProgram(Program* program, const std::string& name);

private:
    std::map<std::string, RefPtr<Program>> m_programs;
};

// A program with values for its uniforms, by name. Nodes that share a state are drawn together.
class ProgramState : public Ref {
public:
    explicit ProgramState(Program* program) : m_program(program) {}
    static ProgramState* create(Program* program) { return make<ProgramState>(program); }
    // One for all who set no values of their own.
    static ProgramState* builtIn(BuiltInProgram which);

    Program* getProgram() const { return m_program; }
    void setUniformInt(const std::string& name, int value) { m_values[name] = value; }
    void setUniformFloat(const std::string& name, float value) { m_values[name] = value; }
    void setUniformVec2(const std::string& name, const Vec2& value) { m_values[name] = value; }
    void setUniformVec3(const std::string& name, const Vec3& value) { m_values[name] = value; }
    void setUniformVec4(const std::string& name, const Color4F& value) { m_values[name] = value; }
    void setUniformMat4(const std::string& name, const Mat4& value) { m_values[name] = value; }
    void setUniformTexture(const std::string& name, Texture2D* texture) {
        m_values[name] = RefPtr<Texture2D>(texture);
    }
    // Uses the program and sets all values; false if it can't be used. Only within a custom draw command.
    bool apply(const Mat4& modelView, const Mat4& projection);

private:
    using UniformValue = std::variant<int, float, Vec2, Vec3, Color4F, Mat4, RefPtr<Texture2D>>;
    RefPtr<Program> m_program;
    std::map<std::string, UniformValue> m_values;
};

}  // namespace engine
