// One request on its way. HttpClient and Downloader are built on it; nobody else needs it.
#pragma once

#include <atomic>
#include <functional>
#include <memory>
#include <string>

#include "engine/files/Files.h"
#include "engine/net/HttpClient.h"

namespace engine {

// All transfers share one network thread. Both functions are called there, so they must be quick and mustn't
// wait for another transfer.
struct Transfer {
    HttpRequest request;
    int connectSeconds = 30;
    int silentSeconds = 60;  // how long the server may send nothing
    // Where the body goes; null: into the response.
    std::unique_ptr<FileReplacement> file;
    std::function<void(int64_t soFar, int64_t inAll)> progress;  // of the file; `inAll` is 0 while unknown
    // Always called, once. The code is libcurl's, 0 if the server has answered.
    std::function<void(HttpResponse response, int code)> done;
    // Once it's true the transfer ends soon, as a failure. Null if nobody will cancel it.
    std::shared_ptr<const std::atomic<bool>> cancelled;
};

void StartTransfer(std::shared_ptr<Transfer> transfer);
// To be called after a transfer was cancelled.
void WakeTransfers();
// Trusts the certificates of a PEM text besides those of the system.
void TrustCertificates(std::string certificates);

}  // namespace engine
