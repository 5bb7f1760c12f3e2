#include "platform/android/JavaClass.h"

#include <algorithm>

#include "engine/core/Log.h"

namespace {

JavaVM* g_machine = nullptr;
// Knows the application's classes; threads that Java didn't start find only those of the system by
// themselves.
jobject g_loader = nullptr;

// The Java objects that a call makes live as long as this.
class LocalFrame {
public:
    LocalFrame() {
        void* found = nullptr;
        if (!g_machine || g_machine->GetEnv(&found, JNI_VERSION_1_6) != JNI_OK) return;
        auto* candidate = static_cast<JNIEnv*>(found);
        if (candidate->PushLocalFrame(32) == 0) env = candidate;
    }
    ~LocalFrame() {
        if (env) env->PopLocalFrame(nullptr);
    }
    LocalFrame(const LocalFrame&) = delete;
    LocalFrame& operator=(const LocalFrame&) = delete;

    JNIEnv* env = nullptr;
};

// Whether the last call has thrown. Nothing else may be called before this has been asked.
bool HasThrown(JNIEnv* env) {
    if (!env->ExceptionCheck()) return false;
    env->ExceptionClear();
    return true;
}

jclass LoadClass(JNIEnv* env, std::string path) {
    std::replace(path.begin(), path.end(), '/', '.');
    const jmethodID load =
        env->GetMethodID(env->GetObjectClass(g_loader), "loadClass", "(Ljava/lang/String;)Ljava/lang/Class;");
    auto* loaded =
        static_cast<jclass>(env->CallObjectMethod(g_loader, load, env->NewStringUTF(path.c_str())));
    return HasThrown(env) ? nullptr : loaded;
}

}  // namespace

std::string BytesFromJava(JNIEnv* env, jobject object) {
    if (!object) return {};
    const jclass text = env->FindClass("java/lang/String");
    if (env->IsInstanceOf(object, text)) {
        const jmethodID getBytes = env->GetMethodID(text, "getBytes", "(Ljava/lang/String;)[B");
        const jstring encoding = env->NewStringUTF("utf-8");
        object = env->CallObjectMethod(object, getBytes, encoding);
        if (HasThrown(env) || !object) return {};
    }
    auto* array = static_cast<jbyteArray>(object);
    std::string bytes(env->GetArrayLength(array), '\0');
    env->GetByteArrayRegion(array, 0, static_cast<jsize>(bytes.size()),
                            reinterpret_cast<jbyte*>(bytes.data()));
    return bytes;
}

// Texts go as bytes, since NewStringUTF knows no characters beyond the first 65,536.
jobject JavaClass::ToJava(JNIEnv* env, const Argument& argument) {
    const auto size = static_cast<jsize>(argument.value.size());
    const jbyteArray bytes = env->NewByteArray(size);
    if (!bytes) return nullptr;
    env->SetByteArrayRegion(bytes, 0, size, reinterpret_cast<const jbyte*>(argument.value.data()));
    if (*argument.type == '[') return bytes;
    const jclass text = env->FindClass("java/lang/String");
    const jmethodID make = env->GetMethodID(text, "<init>", "([BLjava/lang/String;)V");
    return env->NewObject(text, make, bytes, env->NewStringUTF("utf-8"));
}

std::optional<std::string> JavaClass::Invoke(const char* method, const std::vector<Argument>& arguments,
                                             const char* resultType) const {
    const auto invoke = [&](JNIEnv* env) -> std::optional<std::string> {
        const jclass type = LoadClass(env, m_path);
        if (!type) return std::nullopt;
        std::string signature = "(";
        for (const Argument& argument : arguments) signature += argument.type;
        signature.append(")").append(resultType);
        const jmethodID id = env->GetStaticMethodID(type, method, signature.c_str());
        if (HasThrown(env)) return std::nullopt;

        std::vector<jvalue> values(arguments.size());
        for (size_t i = 0; i < values.size(); ++i) {
            values[i].l = ToJava(env, arguments[i]);
            if (HasThrown(env)) return std::nullopt;
        }
        jobject answer = nullptr;
        if (*resultType == 'V') {
            env->CallStaticVoidMethodA(type, id, values.data());
        } else {
            answer = env->CallStaticObjectMethodA(type, id, values.data());
        }
        if (HasThrown(env)) return std::nullopt;
        return BytesFromJava(env, answer);
    };

    const LocalFrame frame;
    std::optional<std::string> answer;
    if (frame.env) answer = invoke(frame.env);
    if (!answer) engine::log("%s.%s error", m_path, method);
    return answer;
}

// Runs when the platform application loads the library, on whatever thread does that. Without the
// application's main class the library doesn't load.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* machine, void*) {
    JNIEnv* env = nullptr;
    if (machine->GetEnv(reinterpret_cast<void**>(&env), JNI_VERSION_1_6) != JNI_OK) return JNI_ERR;
    const jclass application = env->FindClass("com/kestrova/publicFunc/VornMainApi");
    if (!application) return JNI_ERR;
    const jmethodID getLoader =
        env->GetMethodID(env->GetObjectClass(application), "getClassLoader", "()Ljava/lang/ClassLoader;");
    const jobject loader = env->CallObjectMethod(application, getLoader);
    if (HasThrown(env) || !loader) return JNI_ERR;
    g_loader = env->NewGlobalRef(loader);
    g_machine = machine;
    return JNI_VERSION_1_6;
}
