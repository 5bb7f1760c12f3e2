#include "tests/kit/Wire.h"

#include <openssl/err.h>
#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <memory>
#include <stdexcept>

namespace {

void Require(bool done) {
    if (!done) throw std::runtime_error("the test's certificate can't be made");
}

void AddExtension(X509* certificate, int kind, const std::string& value) {
    const std::unique_ptr<X509_EXTENSION, decltype(&X509_EXTENSION_free)> extension(
        X509V3_EXT_conf_nid(nullptr, nullptr, kind, value.c_str()), X509_EXTENSION_free);
    Require(extension && X509_add_ext(certificate, extension.get(), -1) == 1);
}

void Fill(X509* certificate, EVP_PKEY* key, const std::vector<std::string>& names) {
    constexpr long kDay = 24 * 60 * 60;
    X509_set_version(certificate, 2);
    ASN1_INTEGER_set(X509_get_serialNumber(certificate), 1);
    X509_gmtime_adj(X509_getm_notBefore(certificate), -kDay);
    X509_gmtime_adj(X509_getm_notAfter(certificate), kDay);
    X509_set_pubkey(certificate, key);
    X509_NAME* subject = X509_get_subject_name(certificate);
    X509_NAME_add_entry_by_txt(subject, "CN", MBSTRING_ASC, reinterpret_cast<const uint8_t*>("localhost"), -1,
                               -1, 0);
    X509_set_issuer_name(certificate, subject);
    std::string all = "DNS:localhost,IP:127.0.0.1";
    for (const std::string& name : names) all += ",DNS:" + name;
    AddExtension(certificate, NID_subject_alt_name, all);
    AddExtension(certificate, NID_basic_constraints, "critical,CA:TRUE");
    Require(X509_sign(certificate, key, EVP_sha256()) > 0);
}

std::string ToPem(X509* certificate) {
    const std::unique_ptr<BIO, decltype(&BIO_free)> memory(BIO_new(BIO_s_mem()), BIO_free);
    Require(memory && PEM_write_bio_X509(memory.get(), certificate) == 1);
    char* text = nullptr;
    const long length = BIO_get_mem_data(memory.get(), &text);
    return {text, static_cast<size_t>(length)};
}

}  // namespace

Certificate::Certificate(const std::vector<std::string>& names)
    : m_context(SSL_CTX_new(TLS_server_method())) {
    const std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key(EVP_EC_gen("P-256"), EVP_PKEY_free);
    const std::unique_ptr<X509, decltype(&X509_free)> certificate(X509_new(), X509_free);
    Require(m_context && key && certificate);
    Fill(certificate.get(), key.get(), names);
    m_pem = ToPem(certificate.get());
    Require(SSL_CTX_use_certificate(m_context, certificate.get()) == 1 &&
            SSL_CTX_use_PrivateKey(m_context, key.get()) == 1);
}

Certificate::~Certificate() { SSL_CTX_free(m_context); }

Wire::Wire(int socket, const Certificate* certificate) : m_socket(socket) {
    if (!certificate) return;
    m_tls = SSL_new(certificate->m_context);
    SSL_set_mode(m_tls, SSL_MODE_ENABLE_PARTIAL_WRITE | SSL_MODE_ACCEPT_MOVING_WRITE_BUFFER);
    SSL_set_fd(m_tls, socket);
    SSL_set_accept_state(m_tls);
}

Wire::~Wire() {
    if (m_tls && SSL_is_init_finished(m_tls)) SSL_shutdown(m_tls);
    SSL_free(m_tls);
    close(m_socket);
}

ssize_t Wire::Outcome(ssize_t result) const {
    if (result > 0) return result;
    if (!m_tls) return result < 0 && errno == EAGAIN ? kNotNow : kOver;
    const int reason = SSL_get_error(m_tls, static_cast<int>(result));
    return reason == SSL_ERROR_WANT_WRITE || reason == SSL_ERROR_WANT_READ ? kNotNow : kOver;
}

ssize_t Wire::Read(char* buffer, size_t size) {
    ERR_clear_error();
    return Outcome(m_tls ? SSL_read(m_tls, buffer, static_cast<int>(size)) : recv(m_socket, buffer, size, 0));
}

ssize_t Wire::Write(const char* bytes, size_t size) {
    ERR_clear_error();
    const ssize_t outcome = Outcome(m_tls ? SSL_write(m_tls, bytes, static_cast<int>(size))
                                          : send(m_socket, bytes, size, MSG_NOSIGNAL));
    m_isFull = outcome == kNotNow && (!m_tls || SSL_want_write(m_tls));
    return outcome;
}

void Wire::Reset() {
    const linger atOnce{1, 0};
    setsockopt(m_socket, SOL_SOCKET, SO_LINGER, &atOnce, sizeof(atOnce));
    SSL_free(std::exchange(m_tls, nullptr));
}
