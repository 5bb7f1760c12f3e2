#include "engine/net/Transfer.h"

#include <curl/curl.h>
#include <pthread.h>

#include <algorithm>
#include <csignal>
#include <cstdlib>
#include <map>
#include <mutex>
#include <thread>
#include <utility>
#include <vector>

#include "engine/files/FileUtils.h"

namespace engine {
namespace {

constexpr long kMostRedirects = 5;
constexpr size_t kLongestHeader = 256 * 1024;
constexpr size_t kLongestBody = 64 * 1024 * 1024;  // in memory; files may be longer

struct FreeHandle {
    void operator()(CURL* handle) const { curl_easy_cleanup(handle); }
};
struct FreeList {
    void operator()(curl_slist* list) const { curl_slist_free_all(list); }
};
using List = std::unique_ptr<curl_slist, FreeList>;

void append(List& list, const std::string& line) {
    list.reset(curl_slist_append(list.release(), line.c_str()));
}

// A transfer and what libcurl needs until its end.
struct Running {
    std::shared_ptr<Transfer> transfer;
    std::shared_ptr<const std::string> certificates;
    HttpResponse response{};
    int64_t received = 0;  // of the file
    char error[CURL_ERROR_SIZE] = "";
    List headers{}, connectTo{};
    std::unique_ptr<CURL, FreeHandle> handle{};
};

size_t takeHeader(char* bytes, size_t, size_t count, void* target) {
    std::string& header = static_cast<Running*>(target)->response.header;
    const std::string_view line(bytes, count);
    if (line.starts_with("HTTP/")) header.clear();  // there was a redirect
    if (header.size() + count > kLongestHeader) return 0;
    header += line;
    return count;
}

size_t takeBody(char* bytes, size_t, size_t count, void* target) {
    std::string& data = static_cast<Running*>(target)->response.data;
    if (data.size() + count > kLongestBody) return 0;
    data.append(bytes, count);
    return count;
}

size_t takeFile(char* bytes, size_t, size_t count, void* target) {
    auto& running = *static_cast<Running*>(target);
    if (!running.transfer->file->Write({bytes, count})) return 0;
    running.received += static_cast<int64_t>(count);
    curl_off_t inAll = 0;
    curl_easy_getinfo(running.handle.get(), CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &inAll);
    if (running.transfer->progress) running.transfer->progress(running.received, std::max<int64_t>(inAll, 0));
    return count;
}

// Called on each connection before the request goes out. After a redirect there is a header.
int refuseToRepeat(void* target, char*, char*, int, int) {
    const auto& running = *static_cast<Running*>(target);
    long sentBytes = 0;
    curl_easy_getinfo(running.handle.get(), CURLINFO_REQUEST_SIZE, &sentBytes);
    const bool isRepeated = sentBytes > 0 && running.response.header.empty();
    return isRepeated ? CURL_PREREQFUNC_ABORT : CURL_PREREQFUNC_OK;
}

std::string hostOf(const std::string& url) {
    CURLU* parts = curl_url();
    char* host = nullptr;
    if (curl_url_set(parts, CURLUPART_URL, url.c_str(), 0) == CURLUE_OK) {
        curl_url_get(parts, CURLUPART_HOST, &host, 0);
    }
    std::string result = host ? host : "";
    curl_free(host);
    curl_url_cleanup(parts);
    return result;
}

void setMethod(CURL* handle, const HttpRequest& request) {
    static constexpr const char* kNames[] = {"GET", "POST", "PUT", "DELETE"};
    if (request.type != HttpRequest::Type::Get || !request.data.empty()) {
        curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.data.size()));
        curl_easy_setopt(handle, CURLOPT_POSTFIELDS, request.data.data());
    }
    if (request.type != HttpRequest::Type::Post) {
        curl_easy_setopt(handle, CURLOPT_CUSTOMREQUEST, kNames[static_cast<int>(request.type)]);
    }
}

void setAddress(Running& running) {
    std::string url = running.transfer->request.url;
    for (size_t space; (space = url.find(' ')) != url.npos;) url.replace(space, 1, "%20");
    curl_easy_setopt(running.handle.get(), CURLOPT_URL, url.c_str());
    std::string address = running.transfer->request.connectTo;
    if (address.empty()) return;
    if (address.find(':') != address.npos && !address.starts_with('[')) address = "[" + address + "]";
    append(running.connectTo, hostOf(url) + "::" + address + ":");
    curl_easy_setopt(running.handle.get(), CURLOPT_CONNECT_TO, running.connectTo.get());
}

// Certificates are checked, which is libcurl's way unless it's told otherwise.
void setSecurity(Running& running) {
    CURL* handle = running.handle.get();
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
    const bool isSecure = curl_strnequal(running.transfer->request.url.c_str(), "https:", 6);
    curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, isSecure ? "https" : "http,https");
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, kMostRedirects);
    if (running.certificates->empty()) return;
    curl_blob certificates{const_cast<char*>(running.certificates->data()), running.certificates->size(),
                           CURL_BLOB_NOCOPY};
    curl_easy_setopt(handle, CURLOPT_CAINFO_BLOB, &certificates);
}

// A server may have acted on a request even if it hangs up without an answer.
void sendOnce(Running& running) {
    constexpr long kOldestConnection = 15;  // seconds; older ones are often closed by now
    CURL* handle = running.handle.get();
    curl_easy_setopt(handle, CURLOPT_PREREQFUNCTION, refuseToRepeat);
    curl_easy_setopt(handle, CURLOPT_PREREQDATA, &running);
    curl_easy_setopt(handle, CURLOPT_MAXAGE_CONN, kOldestConnection);
}

void prepare(Running& running) {
    const Transfer& transfer = *running.transfer;
    running.handle.reset(curl_easy_init());
    CURL* handle = running.handle.get();
    setAddress(running);
    setSecurity(running);
    setMethod(handle, transfer.request);
    if (transfer.request.once) sendOnce(running);
    for (const std::string& header : transfer.request.headers) append(running.headers, header);
    curl_easy_setopt(handle, CURLOPT_HTTPHEADER, running.headers.get());
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(handle, CURLOPT_CONNECTTIMEOUT, static_cast<long>(transfer.connectSeconds));
    curl_easy_setopt(handle, CURLOPT_LOW_SPEED_LIMIT, 1L);
    curl_easy_setopt(handle, CURLOPT_LOW_SPEED_TIME, static_cast<long>(transfer.silentSeconds));
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L);  // whoever gives up doesn't wait for the name server
    curl_easy_setopt(handle, CURLOPT_ERRORBUFFER, running.error);
    curl_easy_setopt(handle, CURLOPT_HEADERFUNCTION, takeHeader);
    curl_easy_setopt(handle, CURLOPT_HEADERDATA, &running);
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, transfer.file ? takeFile : takeBody);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, &running);
    curl_easy_setopt(handle, CURLOPT_FAILONERROR, transfer.file ? 1L : 0L);
}

bool isSound(const HttpRequest& request) {
    return std::none_of(request.headers.begin(), request.headers.end(), [](const std::string& header) {
        return header.find_first_of("\r\n") != header.npos;
    });
}

void report(Running& running, CURLcode code) {
    Transfer& transfer = *running.transfer;
    HttpResponse& response = running.response;
    curl_easy_getinfo(running.handle.get(), CURLINFO_RESPONSE_CODE, &response.code);
    long sentBytes = 0;
    curl_easy_getinfo(running.handle.get(), CURLINFO_REQUEST_SIZE, &sentBytes);
    response.wasSent = sentBytes > 0 || response.code != 0;
    if (code != CURLE_OK) {
        response.error = *running.error ? running.error : curl_easy_strerror(code);
    } else if (response.code < 200 || response.code > 299) {
        response.error = "the server answered " + std::to_string(response.code);
    } else if (transfer.file && !transfer.file->Finish()) {
        response.error = "the file could not be saved";
    } else {
        response.succeeded = true;
    }
    transfer.file.reset();
    response.request = std::move(transfer.request);
    transfer.done(std::move(response), code);
}

// Android keeps its certificates one by one, under names that the TLS library doesn't look for.
std::string systemCertificates() {
    std::string all;
    for (const std::string& path : FileUtils::getInstance()->listFiles("/system/etc/security/cacerts")) {
        all += ReadWholeFile(path).value_or(std::string()) + "\n";
    }
    return all;
}

// The one thread that uses libcurl. It's never destroyed: other threads may still wait for it at exit.
class Network {
public:
    static Network& instance() {
        static Network* network = new Network;
        return *network;
    }

    void start(std::shared_ptr<Transfer> transfer) {
        if (m_ending) {
            transfer->done({.request = std::move(transfer->request), .error = "the program ends"},
                           CURLE_FAILED_INIT);
            return;
        }
        {
            std::lock_guard lock(m_lock);
            m_new.push_back({.transfer = std::move(transfer), .certificates = m_certificates});
        }
        wake();
    }
    void wake() { curl_multi_wakeup(m_multi); }

    void trust(std::string certificates) {
        std::lock_guard lock(m_lock);
        m_certificates = std::make_shared<const std::string>(m_systemCertificates + certificates);
    }

private:
    Network() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        m_multi = curl_multi_init();
        m_thread = std::thread([this] { run(); });
        // Runs before the TLS library's own end, since that was registered earlier.
        std::atexit([] { instance().end(); });
    }

    // Transfers that are under way stay as they are, and their callers are told nothing more.
    void end() {
        m_ending = true;
        wake();
        m_thread.join();
    }

    void run() {
        sigset_t broken;
        sigemptyset(&broken);
        sigaddset(&broken, SIGPIPE);
        pthread_sigmask(SIG_BLOCK, &broken, nullptr);
        while (!m_ending) {
            startNew();
            int active = 0;
            curl_multi_perform(m_multi, &active);
            finishDone();
            finishCancelled();
            curl_multi_poll(m_multi, nullptr, 0, 1000, nullptr);
        }
    }

    void startNew() {
        std::vector<Running> added;
        {
            std::lock_guard lock(m_lock);
            added.swap(m_new);
        }
        for (Running& transfer : added) {
            auto running = std::make_unique<Running>(std::move(transfer));
            prepare(*running);
            CURL* handle = running->handle.get();
            if (isSound(running->transfer->request)) {
                curl_multi_add_handle(m_multi, handle);
                m_running[handle] = std::move(running);
            } else {
                report(*running, CURLE_BAD_FUNCTION_ARGUMENT);
            }
        }
    }

    void finishDone() {
        int left = 0;
        while (const CURLMsg* message = curl_multi_info_read(m_multi, &left)) {
            if (message->msg == CURLMSG_DONE) finish(message->easy_handle, message->data.result);
        }
    }

    void finishCancelled() {
        std::vector<CURL*> cancelled;
        for (const auto& [handle, running] : m_running) {
            const auto& flag = running->transfer->cancelled;
            if (flag && *flag) cancelled.push_back(handle);
        }
        for (CURL* handle : cancelled) finish(handle, CURLE_ABORTED_BY_CALLBACK);
    }

    void finish(CURL* handle, CURLcode code) {
        curl_multi_remove_handle(m_multi, handle);
        const auto running = m_running.extract(handle);
        report(*running.mapped(), code);
    }

    CURLM* m_multi;
    std::thread m_thread;
    std::atomic<bool> m_ending = false;
    std::map<CURL*, std::unique_ptr<Running>> m_running;  // the network thread's own

    const std::string m_systemCertificates = systemCertificates();
    std::mutex m_lock;
    std::vector<Running> m_new;
    std::shared_ptr<const std::string> m_certificates =
        std::make_shared<const std::string>(m_systemCertificates);
};

}  // namespace

void StartTransfer(std::shared_ptr<Transfer> transfer) { Network::instance().start(std::move(transfer)); }
void WakeTransfers() { Network::instance().wake(); }
void TrustCertificates(std::string certificates) { Network::instance().trust(std::move(certificates)); }

}  // namespace engine
