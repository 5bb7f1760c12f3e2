// Shader programs, and what one node sets in them.
#pragma once

#include <map>
#include <string>
#include <variant>

#include "engine/draw/Texture.h"

namespace engine {

// The programs that the engine itself draws with. "NoMvp" ones take vertices that are already transformed, as
// batched quads are.
enum class BuiltInProgram {
    PositionColor,             // colours only
    PositionTextureColor,      // with model-view-projection
    PositionTextureColorNoMvp,
    AlphaTest,                 // discards what is fainter than "u_alpha_value"
    Gray,
    LabelNormal,               // glyphs from an alpha texture
    LabelOutline,
    LabelDistanceFieldNormal,
    LabelDistanceFieldGlow,
    SkinnedModel,
};

// Compiled from two texts. Without a graphics context it exists and does nothing. Attributes are "a_position",
// "a_color" and "a_texCoord"; Uniforms that are always set: "u_mvp",
// "u_texture" and "u_time".
class Program : public Ref {
public:
    // Null (and the compiler's words in the log) if a text doesn't compile.
    static Program* createWithByteArrays(const std::string& vertexText, const std::string& fragmentText);
    static Program* createWithFilenames(const std::string& vertexFile, const std::string& fragmentFile);
    static Program* builtIn(BuiltInProgram which);
    ~Program() override;

    void use();
    // -1 if the program has no such uniform.
    int getUniformLocation(const std::string& name) const;
    unsigned getHandle() const { return m_handle; }
    const std::string& getVertexText() const { return m_vertexText; }
    // Compiles again after the graphics context was made anew.
    bool rebuild();

private:
    Program() = default;
    std::string                        m_vertexText, m_fragmentText;
    unsigned                           m_handle = 0;
    mutable std::map<std::string, int> m_locations;
};

// Programs by name, kept for the whole run and rebuilt with the graphics context.
class ProgramCache {
public:
    static ProgramCache* getInstance();
    Program* getProgram(const std::string& name) const;
    void addProgram(Program* program, const std::string& name);
    void rebuildAll();

private:
    std::map<std::string, RefPtr<Program>> m_programs;
};

// A program with values for its uniforms, by name.
class ProgramState : public Ref {
public:
    explicit ProgramState(Program* program) : m_program(program) {}
    static ProgramState* create(Program* program) { return make<ProgramState>(program); }

    Program* getProgram() const { return m_program; }
    void setUniformInt(const std::string& name, int value) { m_values[name] = value; }
    void setUniformFloat(const std::string& name, float value) { m_values[name] = value; }
    void setUniformVec2(const std::string& name, const Vec2& value) { m_values[name] = value; }
    void setUniformVec3(const std::string& name, const Vec3& value) { m_values[name] = value; }
    void setUniformVec4(const std::string& name, const Color4F& value) { m_values[name] = value; }
    void setUniformMat4(const std::string& name, const Mat4& value) { m_values[name] = value; }
    void setUniformTexture(const std::string& name, Texture2D* texture) { m_values[name] = RefPtr<Texture2D>(texture); }
    // Uses the program and sets all values. Only within a draw command.
    void apply(const Mat4& modelView, const Mat4& projection);

private:
    using UniformValue = std::variant<int, float, Vec2, Vec3, Color4F, Mat4, RefPtr<Texture2D>>;
    RefPtr<Program>                     m_program;
    std::map<std::string, UniformValue> m_values;
};

}  // namespace engine
