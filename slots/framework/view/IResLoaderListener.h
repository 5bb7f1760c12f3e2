// Who hears of the update of a theme's resources.
#pragma once

#include <algorithm>
#include <string>
#include <utility>
#include <vector>

namespace SLOTCOMMON_NS {

// Listens from its construction to its end.
class IResLoaderListener {
public:
    IResLoaderListener() { g_vcAllListener.push_back(this); }
    virtual ~IResLoaderListener() { std::erase(g_vcAllListener, this); }
    IResLoaderListener(const IResLoaderListener&) = delete;
    IResLoaderListener& operator=(const IResLoaderListener&) = delete;

    // 0 the resources are up to date, 1 there is no resource server, 2 the download failed.
    virtual void CallBackResUpdateEnd(int code) {}
    // The first file has the index 1.
    virtual void CallBackDownloadProcessSize(const std::string& fileName, int doneBytes, int totalBytes,
                                             int fileIndex, int fileCount) {}
    virtual void CallBackCheckStart() {}

    // Calls all listeners that are still there when their turn comes.
    template <class Method, class... Arguments>
    static void TellAll(Method method, const Arguments&... arguments) {
        const std::vector<IResLoaderListener*> listeners = g_vcAllListener;
        for (IResLoaderListener* listener : listeners)
            if (std::ranges::find(g_vcAllListener, listener) != g_vcAllListener.end())
                (listener->*method)(arguments...);
    }

    static inline std::vector<IResLoaderListener*> g_vcAllListener;
};

}  // namespace SLOTCOMMON_NS
