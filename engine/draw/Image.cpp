#include "engine/draw/Image.h"

#include <png.h>

#include <csetjmp>
#include <cstdio>
// These two need <cstdio> before them.
#include <jerror.h>
#include <jpeglib.h>

#include "engine/files/FileUtils.h"
#include "engine/scene/Hooks.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

// 128 MB of pixels: larger than any screen needs and small enough for a phone to refuse gracefully.
constexpr uint64_t kMostPixels = 32'000'000;

bool isReasonable(uint64_t width, uint64_t height) {
    return width > 0 && height > 0 && width <= kMostPixels && height <= kMostPixels &&
           width * height <= kMostPixels;
}

void multiplyByAlpha(std::vector<uint8_t>& pixels) {
    for (size_t i = 0; i < pixels.size(); i += 4) {
        const unsigned alpha = pixels[i + 3];
        if (alpha == 255) continue;
        for (size_t k = i; k < i + 3; ++k) pixels[k] = static_cast<uint8_t>((pixels[k] * alpha + 127) / 255);
    }
}

std::vector<uint8_t> dividedByAlpha(std::vector<uint8_t> pixels) {
    for (size_t i = 0; i < pixels.size(); i += 4) {
        const unsigned alpha = pixels[i + 3];
        if (alpha == 255 || alpha == 0) continue;
        for (size_t k = i; k < i + 3; ++k) {
            pixels[k] = static_cast<uint8_t>(std::min(255u, (pixels[k] * 255 + alpha / 2) / alpha));
        }
    }
    return pixels;
}

std::optional<Image> decodePng(std::string_view file) {
    png_image header{};
    header.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_memory(&header, file.data(), file.size())) return std::nullopt;
    std::optional<Image> image;
    if (isReasonable(header.width, header.height)) {
        image = Image::blank(static_cast<int>(header.width), static_cast<int>(header.height));
        image->hasAlpha = header.format & PNG_FORMAT_FLAG_ALPHA;
        header.format = PNG_FORMAT_RGBA;
        if (!png_image_finish_read(&header, nullptr, image->pixels.data(), 0, nullptr)) image.reset();
    }
    png_image_free(&header);
    if (image && image->hasAlpha) multiplyByAlpha(image->pixels);
    return image;
}

// libjpeg reports errors by a call that must not return.
struct JpegErrors : jpeg_error_mgr {
    std::jmp_buf back;

    JpegErrors() {
        jpeg_std_error(this);
        error_exit = [](j_common_ptr codec) { std::longjmp(static_cast<JpegErrors*>(codec->err)->back, 1); };
        // Missing data is no mere warning: half a picture is a damaged one.
        emit_message = [](j_common_ptr codec, int level) {
            if (level < 0 && codec->err->msg_code == JWRN_JPEG_EOF) codec->err->error_exit(codec);
        };
    }
};

// No object with a destructor is created between setjmp and the end: longjmp would skip it.
bool readJpeg(std::string_view file, Image& image) {
    JpegErrors errors;
    jpeg_decompress_struct codec{};
    codec.err = &errors;
    if (setjmp(errors.back)) {
        jpeg_destroy_decompress(&codec);
        return false;
    }
    jpeg_create_decompress(&codec);
    jpeg_mem_src(&codec, reinterpret_cast<const unsigned char*>(file.data()), file.size());
    jpeg_read_header(&codec, TRUE);
    if (!isReasonable(codec.image_width, codec.image_height)) std::longjmp(errors.back, 1);
    codec.out_color_space = JCS_EXT_RGBA;
    jpeg_start_decompress(&codec);
    image.width = static_cast<int>(codec.output_width);
    image.height = static_cast<int>(codec.output_height);
    image.pixels.resize(size_t(image.width) * image.height * 4);
    while (codec.output_scanline < codec.output_height) {
        JSAMPROW row = image.pixels.data() + size_t(codec.output_scanline) * image.width * 4;
        jpeg_read_scanlines(&codec, &row, 1);
    }
    jpeg_finish_decompress(&codec);
    jpeg_destroy_decompress(&codec);
    return true;
}

std::optional<Image> decodeJpeg(std::string_view file) {
    Image image;
    image.hasAlpha = false;
    if (!readJpeg(file, image)) return std::nullopt;
    return image;
}

std::string encodePng(const Image& image) {
    png_image header{};
    header.version = PNG_IMAGE_VERSION;
    header.width = image.width;
    header.height = image.height;
    header.format = PNG_FORMAT_RGBA;
    const std::vector<uint8_t> pixels = dividedByAlpha(image.pixels);
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(header);
    std::string file(size, '\0');
    if (!png_image_write_to_memory(&header, file.data(), &size, 0, pixels.data(), 0, nullptr)) return {};
    file.resize(size);
    return file;
}

// The alpha channel is left out, which shows the picture on black.
bool writeJpeg(const Image& image, unsigned char*& file, unsigned long& size) {
    constexpr int kQuality = 90;
    JpegErrors errors;
    jpeg_compress_struct codec{};
    codec.err = &errors;
    if (setjmp(errors.back)) {
        jpeg_destroy_compress(&codec);
        return false;
    }
    jpeg_create_compress(&codec);
    jpeg_mem_dest(&codec, &file, &size);
    codec.image_width = image.width;
    codec.image_height = image.height;
    codec.input_components = 4;
    codec.in_color_space = JCS_EXT_RGBX;
    jpeg_set_defaults(&codec);
    jpeg_set_quality(&codec, kQuality, TRUE);
    jpeg_start_compress(&codec, TRUE);
    while (codec.next_scanline < codec.image_height) {
        JSAMPROW row =
            const_cast<uint8_t*>(image.pixels.data()) + size_t(codec.next_scanline) * image.width * 4;
        jpeg_write_scanlines(&codec, &row, 1);
    }
    jpeg_finish_compress(&codec);
    jpeg_destroy_compress(&codec);
    return true;
}

std::string encodeJpeg(const Image& image) {
    unsigned char* bytes = nullptr;
    unsigned long size = 0;
    std::string file;
    if (writeJpeg(image, bytes, size)) file.assign(reinterpret_cast<char*>(bytes), size);
    std::free(bytes);
    return file;
}

}  // namespace

Image Image::blank(int width, int height) {
    Image image;
    image.width = width;
    image.height = height;
    image.pixels.resize(size_t(width) * height * 4);
    return image;
}

std::optional<Image> Image::decode(std::string_view file) {
    if (file.starts_with("\x89PNG")) return decodePng(file);
    if (file.starts_with("\xff\xd8")) return decodeJpeg(file);
    return std::nullopt;
}

std::optional<Image> Image::load(const std::string& fullPath) {
    Hooks* hooks = Hooks::installed();
    const auto file =
        hooks ? hooks->readImageFile(fullPath) : FileUtils::getInstance()->getDataFromFile(fullPath);
    return file ? decode(*file) : std::nullopt;
}

bool Image::save(const std::string& path) const {
    if (!isValid()) return false;
    const std::string file = path.ends_with(".jpg") ? encodeJpeg(*this) : encodePng(*this);
    return !file.empty() && ReplaceFile(path, file);
}

}  // namespace engine
