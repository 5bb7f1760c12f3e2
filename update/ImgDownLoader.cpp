/*
 * Turns a URL, a subfolder and an optional name into a GameImgDownLoad and gives m_vcDownLoad the
 * job that posts its request. The URL goes along as the request's tag, by which
 * onHttpRequestCompleted finds the open entries it belongs to. It stores the content for each of
 * them and then ends them, with success or without.
 */
#include "update/ImgDownLoader.h"

#include "framework/Files.h"
#include "framework/Paths.h"

namespace {

GameImgDownLoad WantedPicture(const std::string& url, const std::string& subDir,
                              const std::string& fileName) {
    const std::string name = fileName.empty() ? ImgDownLoader::GetUrlFileName(url) : fileName;
    return {name, url, AsFolder(ImgDownLoader::GetDownloadPath(subDir)), name};
}

void StorePicture(const GameImgDownLoad& request, std::string_view content) {
    const std::string path = request.Path();
    // A failure isn't reported from here; the caller notices it because the file isn't there.
    if (!CheckLocalDir(path) || !ReplaceFile(path, content)) return;
    // The endings are compared with case, so "A.PNG" is stored without going through LoadOrRemove.
    if (path.ends_with(".jpg") || path.ends_with(".png")) request.LoadOrRemove();
}

}  // namespace

ImgDownLoader* ImgDownLoader::getInstance() {
    static auto* loader = new ImgDownLoader;  // answers may still come at exit
    return loader;
}

int ImgDownLoader::AddFileDownLoad(const std::string& url, const std::string& subDir,
                                   IGameImgDownInterface* listener, const std::string& fileName) {
    // The job refers to url instead of copying it, so it may only run before this call returns.
    return m_vcDownLoad.AddIfMissing(WantedPicture(url, subDir, fileName), listener,
                                     [&] { postHttpRequest(url); });
}

bool ImgDownLoader::IsFileDownloadFinish(const std::string& url, const std::string& subDir,
                                         const std::string& fileName) {
    const GameImgDownLoad picture = WantedPicture(url, subDir, fileName);
    // The name is tested before the disk is asked, as it may be empty or come from a URL.
    return IsPlainFileName(picture.m_strName) && picture.IsThere();
}

// A query stays part of the name: "pics/a.png?v=2" gives "a.png?v=2". A URL that ends with a slash
// gives an empty one.
std::string ImgDownLoader::GetUrlFileName(const std::string& url) {
    const size_t slash = url.rfind('/');
    return slash == std::string::npos ? std::string() : url.substr(slash + 1);
}

std::string ImgDownLoader::GetDownloadPath(const std::string& subDir) {
    return FileUtils::getInstance()->getWritablePath() + subDir;
}

void ImgDownLoader::postHttpRequest(const std::string& url) {
    HttpClient::getInstance()->send(
        {.url = url, .tag = url}, [this](const HttpResponse& response) { onHttpRequestCompleted(response); });
}

// One answer serves all names under which its URL was asked for.
void ImgDownLoader::onHttpRequestCompleted(const HttpResponse& response) {
    log("response code: %d", static_cast<int>(response.code));
    log("%s", response.succeeded ? "response success" : "response failed");
    auto answered = m_vcDownLoad.Open();
    // This edits a container of its own, so ending requests below doesn't disturb the loop.
    std::erase_if(answered, [&](const auto& request) { return request->m_strUrl != response.request.tag; });
    if (response.succeeded) {
        for (const auto& request : answered) StorePicture(*request, response.data);
    }
    // The disk decides, not the response: a picture that couldn't be written is told as failed,
    // even if its transfer succeeded.
    for (const auto& request : answered) m_vcDownLoad.End(request, request->IsThere());
}
