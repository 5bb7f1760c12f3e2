/*
 * Reads PNG and JPEG files into pixels of four bytes and writes them back. In memory the colours
 * are multiplied by alpha: decoding a PNG does that, encoding one undoes it, and a JPEG is opaque.
 * `load` and `decode` lead to the decoder that fits the first bytes; `save` picks the encoder by
 * the path. Both C libraries leave on an error by a long jump, so the functions with `setjmp` get
 * their strings and vectors from small wrappers. Failure comes out as no image, an empty string or
 * false.
 */
#include "engine/draw/Image.h"

#include <png.h>

#include <csetjmp>
#include <cstdio>
#include <cstring>
// These two need <cstdio> before them.
#include <jerror.h>
#include <jpeglib.h>

#include "engine/files/FileUtils.h"
#include "engine/files/Files.h"
#include "engine/scene/Hooks.h"

namespace engine {
namespace {

// 64 MB of pixels: larger than any screen needs.
constexpr uint64_t kMostPixels = 4096 * 4096;
// A progressive JPEG sends the whole picture again with each scan. Usual ones have 10.
constexpr int kMostScans = 50;

// Each side is checked before the product, so the multiplication can't overflow: both are at most
// 2^24, the product at most 2^48. 4096 by 4096 still passes, and so does 8192 by 2048.
bool isReasonable(uint64_t width, uint64_t height) {
    return width > 0 && height > 0 && width <= kMostPixels && height <= kMostPixels &&
           width * height <= kMostPixels;
}

void multiplyByAlpha(std::vector<uint8_t>& pixels) {
    for (uint8_t *pixel = pixels.data(), *end = pixel + pixels.size(); pixel != end; pixel += 4) {
        const unsigned alpha = pixel[3];
        if (alpha == 255) continue;
        // Rounds to the nearest: 200 at alpha 128 is 25727 / 255, which gives 100. Alpha 0 turns
        // the colour to black.
        for (int k = 0; k < 3; ++k) pixel[k] = static_cast<uint8_t>((pixel[k] * alpha + 127) / 255);
    }
}

void divideByAlpha(std::vector<uint8_t>& pixels) {
    for (uint8_t *pixel = pixels.data(), *end = pixel + pixels.size(); pixel != end; pixel += 4) {
        const unsigned alpha = pixel[3];
        // Nothing to undo at 255. At 0 the colour is lost already, and the division would be by
        // zero.
        if (alpha == 255 || alpha == 0) continue;
        // Not an exact inverse: 100 at alpha 128 gives 25564 / 128 = 199, where 200 went in. The
        // limit catches colours larger than their alpha, which would leave the byte.
        for (int k = 0; k < 3; ++k)
            pixel[k] = static_cast<uint8_t>(std::min(255u, (pixel[k] * 255 + alpha / 2) / alpha));
    }
}

std::optional<Image> decodePng(std::string_view file) {
    png_image header{};
    header.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_memory(&header, file.data(), file.size())) return std::nullopt;
    std::optional<Image> image;
    // The size is known from the header alone, so a huge picture is refused before its pixels are
    // allocated.
    if (isReasonable(header.width, header.height)) {
        image = Image::blank(static_cast<int>(header.width), static_cast<int>(header.height));
        // Must be read before the next line replaces the format of the file with the wanted one.
        image->hasAlpha = header.format & PNG_FORMAT_FLAG_ALPHA;
        header.format = PNG_FORMAT_RGBA;
        if (!png_image_finish_read(&header, nullptr, image->pixels.data(), 0, nullptr)) image.reset();
    }
    // Also releases the reader when the size was refused and nothing more was read.
    png_image_free(&header);
    if (image && image->hasAlpha) multiplyByAlpha(image->pixels);
    return image;
}

// libjpeg reports errors by a call that must not return.
struct JpegErrors : jpeg_error_mgr {
    // Has to be filled by `setjmp` before the first call that can report an error.
    std::jmp_buf back;

    JpegErrors() {
        // Fills in all the default handlers, so the two replacements must come after it.
        jpeg_std_error(this);
        error_exit = [](j_common_ptr codec) { std::longjmp(static_cast<JpegErrors*>(codec->err)->back, 1); };
        // Missing data is no mere warning: half a picture is a damaged one.
        emit_message = [](j_common_ptr codec, int level) {
            const int code = codec->err->msg_code;
            // A negative level is a warning. Only these two, for data that ends too early, are
            // made errors; other messages are dropped silently.
            if (level < 0 && (code == JWRN_JPEG_EOF || code == JWRN_HIT_MARKER))
                codec->err->error_exit(codec);
        };
    }
};

void refuseManyScans(j_common_ptr codec) {
    // Called by libjpeg as it proceeds. Scan 50 still passes; scan 51 ends the decoding through
    // the jump in `readJpeg`.
    if (reinterpret_cast<j_decompress_ptr>(codec)->input_scan_number > kMostScans)
        codec->err->error_exit(codec);
}

// No object with a destructor is created between setjmp and the end: longjmp would skip it.
bool readJpeg(std::string_view file, Image& image) {
    JpegErrors errors;
    jpeg_decompress_struct codec{};
    jpeg_progress_mgr progress{};
    progress.progress_monitor = refuseManyScans;
    codec.err = &errors;
    // Returns 0 at first and 1 after a jump from any call below. The codec starts zeroed, so
    // destroying it works even if its creation failed.
    if (setjmp(errors.back)) {
        jpeg_destroy_decompress(&codec);
        return false;
    }
    jpeg_create_decompress(&codec);
    // Only after the creation, which clears the struct except for a few fields such as `err`.
    codec.progress = &progress;
    jpeg_mem_src(&codec, reinterpret_cast<const unsigned char*>(file.data()), file.size());
    jpeg_read_header(&codec, TRUE);
    // Before decompression starts and the pixels are allocated. The jump shares the cleanup above.
    if (!isReasonable(codec.image_width, codec.image_height)) std::longjmp(errors.back, 1);
    // Reading the header sets a default here, so the choice has to stand between it and the start.
    // The fourth byte is filled as opaque.
    codec.out_color_space = JCS_EXT_RGBA;
    jpeg_start_decompress(&codec);
    image.width = static_cast<int>(codec.output_width);
    image.height = static_cast<int>(codec.output_height);
    image.pixels.resize(size_t(image.width) * image.height * 4);
    // `jpeg_read_scanlines` advances `output_scanline`, which also picks the row to write to.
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

// Row by row through `row`, so that a large picture isn't held twice.
bool writePng(const Image& image, std::vector<uint8_t>& row, std::string& file) {
    constexpr int kQuickCompression = 3;
    png_structp codec = png_create_write_struct(PNG_LIBPNG_VER_STRING, nullptr, nullptr, nullptr);
    if (!codec) return false;
    png_infop header = png_create_info_struct(codec);
    // `row` and `file` belong to the caller, so a jump back here skips no destructor and they are
    // still released.
    if (setjmp(png_jmpbuf(codec))) {
        png_destroy_write_struct(&codec, &header);
        return false;
    }
    const auto append = [](png_structp from, png_bytep bytes, size_t size) {
        static_cast<std::string*>(png_get_io_ptr(from))->append(reinterpret_cast<char*>(bytes), size);
    };
    png_set_write_fn(codec, &file, append, [](png_structp) {});
    png_set_IHDR(codec, header, image.width, image.height, 8, PNG_COLOR_TYPE_RGB_ALPHA, PNG_INTERLACE_NONE,
                 PNG_COMPRESSION_TYPE_DEFAULT, PNG_FILTER_TYPE_DEFAULT);
    png_set_filter(codec, PNG_FILTER_TYPE_BASE, PNG_FILTER_NONE);
    png_set_compression_level(codec, kQuickCompression);
    png_write_info(codec, header);
    // `row` is exactly one line long: for 2 by 3 pixels the steps are 0, 8 and 16.
    for (size_t at = 0; at < image.pixels.size(); at += row.size()) {
        std::memcpy(row.data(), &image.pixels[at], row.size());
        // Works on the copy, so the image itself keeps its multiplied colours.
        divideByAlpha(row);
        png_write_row(codec, row.data());
    }
    png_write_end(codec, nullptr);
    png_destroy_write_struct(&codec, &header);
    return true;
}

std::string encodePng(const Image& image) {
    std::vector<uint8_t> row(size_t(image.width) * 4);
    std::string file;
    return writePng(image, row, file) ? file : std::string();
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
    // Given a null pointer, libjpeg allocates the buffer itself and sets pointer and size when the
    // compression finishes.
    jpeg_mem_dest(&codec, &file, &size);
    codec.image_width = image.width;
    codec.image_height = image.height;
    codec.input_components = 4;
    // The fourth byte is skipped. The colours are multiplied already, so half transparent white,
    // stored as 128, becomes the grey it shows on black.
    codec.in_color_space = JCS_EXT_RGBX;
    // Derives its settings from the input colour space, so that must be set before, and the
    // quality after.
    jpeg_set_defaults(&codec);
    jpeg_set_quality(&codec, kQuality, TRUE);
    jpeg_start_compress(&codec, TRUE);
    while (codec.next_scanline < codec.image_height) {
        // libjpeg wants a pointer to bytes it could change, but only reads the input rows.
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
    // New bytes are zero, so the picture starts fully transparent. The cast keeps the product from
    // overflowing an int.
    image.pixels.resize(size_t(width) * height * 4);
    return image;
}

std::optional<Image> Image::decode(std::string_view file) {
    // The first bytes decide, not the file's name, so a PNG named ".jpg" is still read.
    if (file.starts_with("\x89PNG")) return decodePng(file);
    if (file.starts_with("\xff\xd8")) return decodeJpeg(file);
    return std::nullopt;
}

std::optional<Image> Image::load(const std::string& fullPath) {
    Hooks* hooks = Hooks::installed();
    // An installed hook takes the place of the usual file reading.
    const auto file =
        hooks ? hooks->readImageFile(fullPath) : FileUtils::getInstance()->getDataFromFile(fullPath);
    return file ? decode(*file) : std::nullopt;
}

bool Image::save(const std::string& path) const {
    if (!isValid()) return false;
    const std::string file = path.ends_with(".jpg") ? encodeJpeg(*this) : encodePng(*this);
    // An encoder that failed returns an empty string, and then the file at `path` isn't touched.
    return !file.empty() && ReplaceFile(path, file);
}

}  // namespace engine
