// The way into the platform application: static methods, by name.
#pragma once

#include <jni.h>

#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

// A Java string or byte array as bytes, strings in UTF-8; empty for null.
std::string BytesFromJava(JNIEnv* env, jobject object);

// A class of the platform application. Arguments and answers are texts; numbers travel as decimal text. A
// method that is missing or throws leaves a line in the log and counts as not called. Only threads that Java
// knows, the main thread above all, can call.
class JavaClass {
public:
    explicit constexpr JavaClass(const char* path) : m_path(path) {}

    // False if the method couldn't be called.
    template <class... Arguments>
    bool Call(const char* method, const Arguments&... arguments) const {
        return Invoke(method, {Argument(arguments)...}, "V").has_value();
    }
    // The answer; empty if there is none.
    template <class... Arguments>
    std::string Ask(const char* method, const Arguments&... arguments) const {
        return Invoke(method, {Argument(arguments)...}, kText).value_or("");
    }
    // Hands over two texts and bytes, and gets bytes.
    std::string Convert(const char* method, const std::string& from, const std::string& to,
                        std::string_view bytes) const {
        return Invoke(method, {from, to, {bytes, kBytes}}, kBytes).value_or("");
    }

private:
    // Types as method signatures name them.
    static constexpr const char* kText = "Ljava/lang/String;";
    static constexpr const char* kBytes = "[B";

    struct Argument {
        template <class Number>
            requires std::is_arithmetic_v<Number>
        Argument(Number number) : value(std::to_string(number)) {}
        Argument(std::string_view text, const char* type = kText) : value(text), type(type) {}
        Argument(const std::string& text) : value(text) {}
        Argument(const char* text) : value(text) {}

        std::string value;
        const char* type = kText;
    };

    std::optional<std::string> Invoke(const char* method, const std::vector<Argument>& arguments,
                                      const char* resultType) const;
    static jobject ToJava(JNIEnv* env, const Argument& argument);

    const char* m_path;
};
