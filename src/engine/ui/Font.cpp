/*
 * Turns text into placed glyphs and draws them, when first needed, into shared texture pages. Set
 * finds a face for single letters through SourceOf and hands runs of Thai to HarfBuzz through
 * Shape; it yields glyph numbers with measures in parts of the size. Find takes such a number with
 * a pixel size and has Draw render it with FreeType into a page. The const methods fill the
 * mutable maps and pages and change the faces' state without a lock, so one font must not serve
 * two threads at once.
 */
#include "engine/ui/Font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H
#include <hb-ft.h>
#include <hb.h>

#include <algorithm>
#include <fstream>
#include <iterator>
#include <sstream>
#include <stdexcept>

#include "engine/World.h"
#include "engine/draw/Texture.h"

namespace engine {
namespace {

constexpr const char* kFallbackFile = "/usr/share/fonts/truetype/dejavu/DejaVuSans-Bold.ttf";
constexpr int kPageSize = 512;        // pixels; small, since a page goes to the screen whole
constexpr int kGap = 1;               // pixels between glyphs
constexpr float kLeastSpace = 0.25f;  // of the size: an outline takes up to 0.17 of it
constexpr std::uint32_t kClearWhite = 0x00ffffff;  // so that smoothed edges do not darken
constexpr FT_Int32 kLoadFlags = FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP;

// Marks that steer writing and are never seen, such as joiners.
bool IsInvisible(char32_t letter) {
  return letter < 0x20 || (letter >= 0x200b && letter <= 0x200f) ||
         (letter >= 0x202a && letter <= 0x202e) || letter == 0xfeff;
}

// Thai sets marks above and below its letters, and above each other.
bool IsThai(char32_t letter) { return letter >= 0xe00 && letter < 0xe80; }

// Glyphs of all faces in one row of numbers; 0 draws nothing.
constexpr unsigned kGlyphBits = 16;
// Faces count from 1 in the upper bits, so even glyph 0 of the first face gets 0x10000 and not 0.
// Glyph 5 of the second face is 0x20005. The index must fit into 16 bits.
std::uint32_t NumberOf(size_t face, unsigned index) {
  return static_cast<std::uint32_t>(face + 1) << kGlyphBits | index;
}

// Set for a glyph that is drawn upside down, as "?" is for "¿", which the game's font has mirrored.
constexpr std::uint32_t kTurned = 1u << 31;
// Must not be given 0, which would yield a place far beyond the faces.
size_t FaceOf(std::uint32_t number) { return ((number & ~kTurned) >> kGlyphBits) - 1; }

struct FreeGlyph {
  void operator()(FT_Glyph glyph) const { FT_Done_Glyph(glyph); }
};
using OwnedGlyph = std::unique_ptr<FT_GlyphRec_, FreeGlyph>;

void Check(FT_Error error, const char* what) {
  if (error) throw std::runtime_error(Text(what, ": FreeType error ", error));
}

float AdvanceOf(FT_Face face, unsigned index) {
  // Unscaled, so the advance is in font units and holds for any pixel size: 600 of 1000 units is
  // 0.6. A glyph that fails to load takes no room.
  if (FT_Load_Glyph(face, index, FT_LOAD_NO_SCALE) != 0) return 0;
  return static_cast<float>(face->glyph->advance.x) / face->units_per_EM;
}

// Where it stands.
void TurnRound(FT_Glyph glyph) {
  FT_BBox box;
  FT_Glyph_Get_CBox(glyph, FT_GLYPH_BBOX_UNSCALED, &box);
  // Minus one in 16.16 fixed point turns the glyph about the origin, and the shift brings its box
  // back. With x from 10 to 50, 10 goes to -10 and, plus 60, to 50.
  FT_Matrix halfTurn{-0x10000, 0, 0, -0x10000};
  FT_Vector back{box.xMin + box.xMax, box.yMin + box.yMax};
  FT_Glyph_Transform(glyph, &halfTurn, &back);
}

void Thicken(FT_Library library, OwnedGlyph& glyph, int pixels) {
  FT_Stroker stroker = nullptr;
  Check(FT_Stroker_New(library, &stroker), "an outline");
  FT_Stroker_Set(stroker, pixels * 64, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
  // The call below frees the glyph it is given and puts the new one into the pointer, so ownership
  // is given up before it and taken again after it.
  FT_Glyph thick = glyph.release();
  FT_Glyph_StrokeBorder(&thick, stroker, /*inside=*/false, /*destroy=*/true);
  glyph.reset(thick);
  FT_Stroker_Done(stroker);
}

// White, as solid as the glyph covers each pixel.
Picture PictureOf(const FT_Bitmap& bitmap) {
  Picture picture(bitmap.width, bitmap.rows);
  // Rows are pitch bytes apart, which may be more than the width. Coverage becomes the alpha in
  // the top byte: 128 gives 0x80ffffff.
  for (int y = 0; y < picture.height; ++y)
    for (int x = 0; x < picture.width; ++x)
      picture.pixels[y * picture.width + x] =
          kClearWhite | static_cast<std::uint32_t>(bitmap.buffer[y * bitmap.pitch + x]) << 24;
  return picture;
}

}  // namespace

Asset<Font> Font::Load(World& world, const std::string& path) {
  const std::shared_ptr<Font> font(new Font(path.substr(path.rfind('/') + 1)));
  const FileStore& content = *world.services.content;
  for (const std::string& file : content.List("fonts/" + font->name))
    if (file.ends_with(".woff2") || file.ends_with(".ttf"))
      if (!Guarded(file, [&] { font->AddFace(content.Read(file).value()); }))
        throw std::runtime_error("a font file is damaged");
  // Asked before the fallback joins, which would hide an empty folder. So a loaded font has at
  // least one face, on which SourceOf and SpaceAt rely.
  if (font->faces_.empty()) return nullptr;
  std::ifstream fallback(kFallbackFile, std::ios::binary);
  if (fallback) {
    std::ostringstream bytes;
    bytes << fallback.rdbuf();
    // Added last, so SourceOf turns to it only for letters that the faces before it lack.
    font->AddFace(std::move(bytes).str());
  } else {
    Log::Warning("some letters will be missing: there is no ", kFallbackFile);
  }
  return font;
}

Font::Font(std::string name) : name(std::move(name)) {
  Check(FT_Init_FreeType(&library_), "fonts");
}

Font::~Font() {
  // The shapers use the FreeType faces without owning them, so they go first; FT_Done_FreeType
  // then closes the faces too. The bytes in files_ are freed only after this body.
  for (const Face& face : faces_) hb_font_destroy(face.shaper);
  FT_Done_FreeType(library_);
}

void Font::AddFace(std::string file) {
  // FreeType reads these bytes as long as the face lives and does not copy them, so they need an
  // address that stays the same while files_ grows.
  const std::string& kept = *files_.emplace_back(std::make_unique<std::string>(std::move(file)));
  FT_Face face = nullptr;
  Check(FT_New_Memory_Face(library_, reinterpret_cast<const FT_Byte*>(kept.data()),
                           static_cast<FT_Long>(kept.size()), 0, &face),
        "a font file");
  hb_face_t* tables = hb_ft_face_create(face, nullptr);
  // A new HarfBuzz font is scaled to the face's units per em, which is why Shape divides by them.
  // It holds its own reference to the tables.
  faces_.push_back({face, hb_font_create(tables), AdvanceOf(face, FT_Get_Char_Index(face, ' '))});
  hb_face_destroy(tables);
}

// Looks a letter up once and keeps the answer; the first face that has it wins. The reference
// stays good while the map grows, since unordered_map does not move its elements.
const Font::Source& Font::SourceOf(char32_t letter) const {
  const auto [entry, isNew] = sources_.try_emplace(letter);
  Source& source = entry->second;
  if (!isNew || IsInvisible(letter)) return source;
  if (letter == U'¿') {
    const Source upright = SourceOf(U'?');
    return sources_[letter] = {upright.glyph | kTurned, upright.advance};
  }
  size_t place = 0;
  unsigned index = 0;  // 0: the sign for a missing letter
  for (; place < faces_.size(); ++place)
    if ((index = FT_Get_Char_Index(faces_[place].face, letter)) != 0) break;
  // No face has it, and place is one past the end. The last face lends its glyph 0: with three
  // faces the number is 0x30000.
  if (index == 0) --place;
  source.glyph = NumberOf(place, index);
  source.advance = AdvanceOf(faces_[place].face, index);
  return source;
}

// As the letters beside it want it: the space of a narrow face would join the words of a wide one.
float Font::SpaceAt(std::u32string_view letters, size_t place) const {
  float space = 0;
  for (const size_t beside : {place - 1, place + 1}) {
    // For the first letter, place - 1 wraps round to the largest size_t, so this one comparison
    // catches both ends.
    if (beside >= letters.size() || letters[beside] == ' ') continue;
    if (const std::uint32_t glyph = SourceOf(letters[beside]).glyph)
      space = std::max(space, faces_[FaceOf(glyph)].space);
  }
  // The wider neighbour wins: 0.26 and 0.3 give 0.3. With no visible letter beside it, a space
  // takes the first face's.
  return std::max(space > 0 ? space : faces_[0].space, kLeastSpace);
}

std::vector<SetGlyph> Font::Set(std::u32string_view letters) const {
  std::vector<SetGlyph> set;
  set.reserve(letters.size());
  for (size_t i = 0; i < letters.size(); ++i) {
    if (IsThai(letters[i])) {
      // The run is shaped whole, since its marks depend on their neighbours. i stops at its last
      // letter, and the loop steps past it.
      const size_t begin = i;
      while (i + 1 < letters.size() && IsThai(letters[i + 1])) ++i;
      Shape(letters, begin, i + 1, set);
    } else {
      const Source& source = SourceOf(letters[i]);
      set.push_back({source.glyph, i, letters[i] == ' ' ? SpaceAt(letters, i) : source.advance});
    }
  }
  return set;
}

void Font::Shape(std::u32string_view letters, size_t begin, size_t end,
                 std::vector<SetGlyph>& set) const {
  // The first letter's face shapes the whole run. No Thai letter counts as invisible, so the
  // number is not 0.
  const size_t place = FaceOf(SourceOf(letters[begin]).glyph);
  const float size = faces_[place].face->units_per_EM;
  const std::unique_ptr<hb_buffer_t, decltype(&hb_buffer_destroy)> buffer(hb_buffer_create(),
                                                                          hb_buffer_destroy);
  // HarfBuzz gets the whole text as context but shapes only the run. Its clusters thus count from
  // the start of letters and can serve as SetGlyph::letter.
  hb_buffer_add_utf32(buffer.get(), reinterpret_cast<const std::uint32_t*>(letters.data()),
                      static_cast<int>(letters.size()), static_cast<unsigned>(begin),
                      static_cast<int>(end - begin));
  hb_buffer_guess_segment_properties(buffer.get());
  hb_shape(faces_[place].shaper, buffer.get(), nullptr, 0);
  const unsigned count = hb_buffer_get_length(buffer.get());
  const hb_glyph_info_t* glyphs = hb_buffer_get_glyph_infos(buffer.get(), nullptr);
  const hb_glyph_position_t* positions = hb_buffer_get_glyph_positions(buffer.get(), nullptr);
  for (unsigned i = 0; i < count; ++i)
    set.push_back({NumberOf(place, glyphs[i].codepoint), glyphs[i].cluster,
                   static_cast<float>(positions[i].x_advance) / size,
                   Vec2{static_cast<float>(positions[i].x_offset),
                        static_cast<float>(positions[i].y_offset)} /
                       size});
}

const Glyph& Font::Find(std::uint32_t number, int pixels, int outline) const {
  // pixels and outline have 16 bits each and must lie between 0 and 65535, or different glyphs
  // would share a key.
  const std::uint64_t key =
      number | static_cast<std::uint64_t>(pixels) << 32 | static_cast<std::uint64_t>(outline) << 48;
  const auto [entry, isNew] = glyphs_.try_emplace(key);
  // The entry exists before Draw runs, so a glyph whose drawing throws stays empty and is not
  // tried again.
  if (isNew) Guarded("a glyph", [&] { entry->second = Draw(number, pixels, outline); });
  return entry->second;
}

Glyph Font::Draw(std::uint32_t number, int pixels, int outline) const {
  if (number == 0) return {};
  const FT_Face face = faces_[FaceOf(number)].face;
  const unsigned index = number & ((1u << kGlyphBits) - 1);
  Check(FT_Set_Pixel_Sizes(face, 0, pixels), "a font size");
  Check(FT_Load_Glyph(face, index, kLoadFlags), "a glyph");
  FT_Glyph loaded = nullptr;
  Check(FT_Get_Glyph(face->glyph, &loaded), "a glyph");
  OwnedGlyph glyph(loaded);
  if (number & kTurned) TurnRound(glyph.get());
  if (outline > 0) Thicken(library_, glyph, outline);
  FT_Glyph drawn = glyph.release();
  const FT_Error error =
      FT_Glyph_To_Bitmap(&drawn, FT_RENDER_MODE_NORMAL, nullptr, /*destroy=*/true);
  // Holds the bitmap on success and still the outline on failure. Taking it back before the check
  // means that either is freed if the check throws.
  glyph.reset(drawn);
  Check(error, "a glyph");

  const FT_BitmapGlyph bitmap = reinterpret_cast<FT_BitmapGlyph>(glyph.get());
  const Picture picture = PictureOf(bitmap->bitmap);
  if (picture.pixels.empty()) return {};
  Page& page = PageFor(picture.width, picture.height);
  page.texture->Change(page.x, page.y, picture);
  const Vec2 corner{static_cast<float>(page.x), static_cast<float>(page.y)};
  const Vec2 size{static_cast<float>(picture.width), static_cast<float>(picture.height)};
  // From the pen to the upper left corner, with y upwards: with top 20 and 26 rows, the area
  // reaches from -6 to 20.
  const Vec2 topLeft{static_cast<float>(bitmap->left), static_cast<float>(bitmap->top)};
  page.x += picture.width + kGap;
  page.rowHeight = std::max(page.rowHeight, picture.height + kGap);
  // The plain pointer outlives a growing pages_, since the texture itself does not move with its
  // Page.
  return {page.texture.get(),
          {corner / kPageSize, (corner + size) / kPageSize},
          {{topLeft.x, topLeft.y - size.y}, {topLeft.x + size.x, topLeft.y}}};
}

// The last page, with room for a glyph at its next place.
Font::Page& Font::PageFor(int width, int height) const {
  if (width + 2 * kGap > kPageSize || height + 2 * kGap > kPageSize)
    throw std::runtime_error("a glyph is too large");
  if (!pages_.empty()) {
    Page& page = pages_.back();
    // At x 490 a glyph 30 wide would need 521 pixels, so a new row begins below the tallest glyph
    // of this one. rowHeight already includes the gap.
    if (page.x + width + kGap > kPageSize) {
      page.x = kGap;
      page.y += std::exchange(page.rowHeight, 0);
    }
    if (page.y + height + kGap <= kPageSize) return page;
  }
  Picture blank(kPageSize, kPageSize);
  std::fill(blank.pixels.begin(), blank.pixels.end(), kClearWhite);
  return pages_.emplace_back(Page{std::make_shared<Texture>(std::move(blank)), kGap, kGap, 0});
}

}  // namespace engine
