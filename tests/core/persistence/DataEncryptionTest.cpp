/*
 * Pins down the text format of the save cipher and how it treats damaged input. Fixed pairs of
 * plain and enciphered text guard the format itself, while round trips cover the other modes.
 * Unreadable text must come back as nullopt, not as an exception or garbage, and the settings
 * reader must throw without revealing what it read.
 */
#include "core/persistence/DataEncryption.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/persistence/CipherSettings.h"
#include "core/persistence/HashHelper.h"
#include "engine/FileStore.h"
#include "engine/data/Fields.h"

namespace game {
namespace {

const CipherSettings kSettings{"test-password", "test-salt", 77};

TEST(DataEncryptionTest, WritesTheKnownFormat) {
  const DataEncryption cipher(kSettings);
  // A text is kept as Base64, a semicolon and the MD5 digest of the plain text in hexadecimal. The
  // same input must give the same output, since tags are enciphered too and are looked up by the
  // result.
  const struct {
    std::string plain, enciphered;
  } cases[] = {
      {"", ""},
      {"abc", "6c/MbZUgvV2hsZoe9eBPfg==;900150983cd24fb0d6963f7d28e17f72"},
      {"5", "d4MPbhuE9SDZGBrMRFegOg==;e4da3b7fbbce2345d7772b0674a318d5"},
      {"ا", "++KjFUtv/jwvwmlZWE6/QA==;3590cb8af0bbb9e78c343b52b93773c9"},
      {"😀", "v2IIerj9yYdV9YQy0e///w==;c151c5fa0f424dbf71e349896c45ec16"},
  };
  for (const auto& [plain, enciphered] : cases) {
    EXPECT_EQ(cipher.encrypt(plain), enciphered);
    EXPECT_EQ(cipher.decrypt(enciphered), plain);
  }
}

TEST(DataEncryptionTest, DamagedTextsReadAsAbsent) {
  const DataEncryption cipher(kSettings);
  const std::string good = *cipher.encrypt("some longer text, more than one block");
  // In turn: no separator, a first character lost, junk in front, a digest one character short, a
  // text written with another password, a digest with nothing before it, and bare padding with no
  // usable block.
  for (const std::string& damaged :
       {std::string("abc"), good.substr(1), "####" + good, good.substr(0, good.size() - 1),
        *DataEncryption({"other", "test-salt"}).encrypt("some longer text, more than one block"),
        std::string(";d41d8cd98f00b204e9800998ecf8427e"), std::string("=;"), std::string("====;x")})
    EXPECT_EQ(cipher.decrypt(damaged), std::nullopt) << damaged;
}

TEST(DataEncryptionTest, TablesAreReadWhateverTheirDigest) {
  const DataEncryption cipher(kSettings);
  // decrypt2 ignores what the digest says, so "old" will do, but the semicolon must be there: the
  // same text without it is refused.
  EXPECT_EQ(cipher.decrypt2("6c/MbZUgvV2hsZoe9eBPfg==;old"), "abc");
  EXPECT_EQ(cipher.decrypt2("6c/MbZUgvV2hsZoe9eBPfg=="), std::nullopt);
}

TEST(DataEncryptionTest, EveryModeReadsWhatItWrote) {
  for (const auto mode :
       {DataEncryption::MODE_0_NO_ENCRYPTION, DataEncryption::MODE_1_MAXIMIZE_SPEED,
        DataEncryption::MODE_3_MAXIMIZE_SECURITY}) {
    const DataEncryption cipher(kSettings, mode);
    // The second text holds semicolons and commas, the separators of the formats, as well as
    // characters of several bytes; none of them may upset the reading.
    for (const std::string& plain : {std::string("a"), std::string("سلام; 1,000 😀"), std::string()})
      EXPECT_EQ(cipher.decrypt(*cipher.encrypt(plain)), plain) << mode;
  }
  const DataEncryption simple(kSettings, DataEncryption::MODE_1_MAXIMIZE_SPEED);
  // 'c' ^ 77 = 46, 'a' ^ 77 = 44, 'b' ^ 77 = 47
  const std::string digest = HashHelper::md5("cabtest-password77");
  // The digest covers the plain text, the password and the number 77 joined together, and stands
  // before the numbers here, not after them.
  EXPECT_EQ(simple.encrypt("cab"), digest + ";,3;,2;,44;,3;,");
  // A bare digest, a changed first number (3 to 9) and a changed character (44 to 45) must each be
  // refused.
  for (const std::string& damaged :
       {digest, digest + ";,9;,2;,44;,3;,", digest + ";,3;,2;,45;,3;,"})
    EXPECT_EQ(simple.decrypt(damaged), std::nullopt) << damaged;
}

TEST(CipherSettingsTest, MessagesAboutABrokenFileDoNotQuoteIt) {
  MemoryFiles files;
  // The cases are a file cut short, text where a number belongs, values of the right types that
  // are still refused, an empty file and a list instead of an object.
  for (const char* broken :
       {R"({"password": "secret", "salt": )",
        R"({"password": "secret", "salt": "secret", "xorKey": "secret"})",
        R"({"password": "secret", "salt": "secret", "xorKey": 1})", "", "[]"}) {
    files.files["settings/cipher.json"] = broken;
    try {
      CipherSettings::Read(files);
      // Reached only when Read accepts the broken file; an exception of another type leaves the
      // test and fails it as well.
      ADD_FAILURE() << broken;
    } catch (const DataError& error) {
      EXPECT_THAT(error.what(), testing::Not(testing::HasSubstr("secret")));
    }
  }
  // The path is relative, so the test has to run from the folder that holds assets.
  EXPECT_FALSE(CipherSettings::Read(DiskFiles("assets")).password.empty());
}

}  // namespace
}  // namespace game
