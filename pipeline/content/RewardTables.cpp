// What the game gives away and sells beside the fights. An item of the kind Exp_Vip is a point on
// the VIP ladder: daily gifts, star chests, epic crates and packs hold some.
#include "core/data/DataArray.h"
#include "core/data/GiftArray.h"
#include "core/data/SpinData.h"
#include "menus/campaign/StarGift.h"
#include "pipeline/content/TableFiles.h"
#include "progression/daily/GachaData.h"
#include "progression/rewards/RankInfor.h"
#include "progression/rewards/VipData.h"
#include "progression/shop/DataShopItem.h"
#include "progression/shop/PackInforData.h"
#include "progression/shop/PackReward.h"
#include "progression/shop/SKU.h"
#include "weapons/profiles/EWeaponProfile.h"

namespace game {
namespace {

using enum Item;

// Lists are written in pairs so that an item stands beside its amount. The tables want two
// separate lists, so ItemsOf and AmountsOf split them. Both keep the order and drop nothing, which
// makes items[i] belong to amounts[i].
struct Reward {
  Item item;
  int amount;
};
using Rewards = std::vector<Reward>;

std::vector<Item> ItemsOf(const Rewards& rewards) {
  std::vector<Item> items;
  for (const Reward& reward : rewards) items.push_back(reward.item);
  return items;
}

std::vector<int> AmountsOf(const Rewards& rewards) {
  std::vector<int> amounts;
  for (const Reward& reward : rewards) amounts.push_back(reward.amount);
  return amounts;
}

void AddRanks(TableFiles& files) {
  // Writes one file for each rank, Rank0 to Rank18. The names are found by counting on from
  // Rank_Name_1, so the 19 names must follow one another in Localization0.
  for (int rank = 0; rank < 19; ++rank) {
    // Rank 0 needs nothing, and each step is larger than the one before. The result is cut down to
    // tens: rank 2 gives 70 * 4.59 = 321.6, which is stored as 320.
    const float exp = 70 * std::pow(static_cast<float>(rank), 2.2f);
    files.Add(SPaths::PathRank, "Rank", rank,
              RankInfor{.IdName = static_cast<Localization0>(
                            static_cast<int>(Localization0::Rank_Name_1) + rank),
                        .Exp = static_cast<int>(exp / 10) * 10,
                        .Gold = 1000 + 600 * rank,
                        .Gem = 5 + 2 * rank,
                        .Gacha_C = 1 + rank / 4,
                        .Gacha_B = rank / 5});
  }
}

// Says everything that the benefits hold, so that it is always true.
void Describe(VipLevel& level) {
  // Reads what AddVip has put into dailyReward, so that must be filled before the call.
  const VipReward& benefits = level.dailyReward;
  // Adds one entry to both lists, even when a text has no values, so that idDes[i] and valueDes[i]
  // stay a pair.
  const auto say = [&level](Localization0 text, std::vector<std::string> values = {}) {
    level.idDes.push_back(text);
    level.valueDes.push_back(std::move(values));
  };
  // A benefit of 0 is left out: the first VIP level has no cheaper spins, revives or achievement
  // gems, so its list goes from the boss gems straight to the daily item.
  const auto sayAmount = [&say](Localization0 text, int amount) {
    if (amount > 0) say(text, {Text(amount)});
  };
  using enum Localization0;
  sayAmount(Vip_Medkits, benefits.MedkitMax);
  sayAmount(Vip_Boss_Gems, benefits.GemBonusBossInCampaign);
  // The fraction becomes per cent, 0.3f to 30. It is rounded because 0.3f is not exact and cutting
  // could lose one.
  sayAmount(Vip_Spin_Price, static_cast<int>(std::lround(benefits.ReducedPriceTicketSpin * 100)));
  sayAmount(Vip_Revives, benefits.AddReviveWithGem);
  sayAmount(Vip_Achievement_Gems, benefits.GemBonusAchievement);
  if (benefits.isX2RewarDailyGift) say(Vip_Double_Daily_Gift);
  if (benefits.isX2RewardDailyQuest) say(Vip_Double_Quests);
  if (benefits.isX2Achievement) say(Vip_Double_Achievements);
  if (benefits.isX2RewardBossMode) say(Vip_Double_Boss_Mode);
  for (size_t i = 0; i < benefits.items.size(); ++i) {
    // Plain Medkit would mean the text of Localization0 here, so the item is spelled out. The
    // choice knows two kinds, which suits the daily lists of AddVip: they hold nothing but medkits
    // and gems. A third kind needs a text of its own.
    const bool isMedkit = benefits.items[i] == Item::Medkit;
    say(Vip_Daily_Item,
        {Text(benefits.amounts[i]), TextOf(isMedkit ? Localization0::Medkit : Localization0::Gem)});
  }
}

void AddVip(TableFiles& files) {
  // One line for each VIP level, with rising points. `gift` goes into nowReward, `daily` into the
  // items of dailyReward. The doublings have no column, for they follow from the line's place.
  const struct {
    int points;
    int medkits;
    int bossGems;
    float cheaperSpins;
    int revives;
    int achievementGems;
    Rewards gift;
    Rewards daily;
  } kLevels[] = {
      {20, 3, 2, 0, 0, 0, {{Gem, 20}}, {{Item::Medkit, 1}}},
      {60, 3, 3, 0.1f, 0, 2, {{Gem, 30}, {Common_Crate, 2}}, {{Item::Medkit, 1}}},
      {140, 4, 5, 0.1f, 1, 2, {{Gem, 50}, {Epic_Crate, 1}}, {{Item::Medkit, 2}}},
      {300, 4, 5, 0.2f, 1, 5, {{Gem, 80}, {Epic_Crate, 2}}, {{Item::Medkit, 2}, {Gem, 2}}},
      {600, 5, 8, 0.2f, 1, 5, {{Gem, 120}, {Epic_Crate, 3}}, {{Item::Medkit, 2}, {Gem, 3}}},
      {1000, 5, 10, 0.3f, 2, 8, {{Gem, 200}, {Epic_Crate, 4}}, {{Item::Medkit, 3}, {Gem, 5}}},
      {1600, 6, 12, 0.4f, 2, 10, {{Gem, 300}, {Epic_Crate, 6}}, {{Item::Medkit, 3}, {Gem, 8}}},
      {2500, 8, 15, 0.5f, 3, 15, {{Gem, 500}, {Epic_Crate, 10}}, {{Item::Medkit, 5}, {Gem, 12}}},
  };
  VipData table;
  for (const auto& row : kLevels) {
    // Counted before the level is added, so the first one is 1. The fourth line, with 300 points,
    // is the first with double daily gifts; the fifth adds quests, the sixth the boss mode, the
    // seventh achievements. A line put in between shifts these doublings to other points.
    const int number = static_cast<int>(table.Levels.size()) + 1;
    VipLevel& level = table.Levels.emplace_back();
    level.point = row.points;
    level.nowReward = {.items = ItemsOf(row.gift), .amounts = AmountsOf(row.gift)};
    level.dailyReward = {.MedkitMax = row.medkits,
                         .GemBonusBossInCampaign = row.bossGems,
                         .ReducedPriceTicketSpin = row.cheaperSpins,
                         .AddReviveWithGem = row.revives,
                         .GemBonusAchievement = row.achievementGems,
                         .items = ItemsOf(row.daily),
                         .amounts = AmountsOf(row.daily),
                         .isX2RewarDailyGift = number >= 4,
                         .isX2RewardDailyQuest = number >= 5,
                         .isX2Achievement = number >= 7,
                         .isX2RewardBossMode = number >= 6};
    Describe(level);
  }
  files.Add(SPaths::PathVip, "VipData", table);
}

// For 12, 24 and 36 stars on a map. Everybody has the first chest halfway through a map, but many
// just miss the second one. So the first ones lead from gun to gun: they hold the fragments and
// gems for the rank-ups of the first one, and by and by for a better one with its ranks. Normal is
// won with two ranks: the last one's fragments are complete on the last map. Nobody should begin
// the next difficulty without the gems for the soldier's last rank, so that map has many.
void AddStarChests(TableFiles& files) {
  // By map, then by difficulty, for the first chest alone. Down the Normal column M4A1 adds up to
  // 80 fragments and the machine gun to 160, and the last map brings 40 of the spread gun. On each
  // of the other two difficulties one gun comes to 120 before the last map starts another.
  const Rewards kGuns[][3] = {
      {{{M4A1_Fragment, 20}}, {{Spread_Gun_Fragment, 40}}, {{Ct9_Gun_Fragment, 40}}},
      {{{Machine_Gun_Fragment, 100}}, {{Spread_Gun_Fragment, 20}}, {{Ct9_Gun_Fragment, 20}}},
      {{{Machine_Gun_Fragment, 20}, {M4A1_Fragment, 20}},
       {{Spread_Gun_Fragment, 30}},
       {{Ct9_Gun_Fragment, 30}}},
      {{{Machine_Gun_Fragment, 20}, {M4A1_Fragment, 20}},
       {{Spread_Gun_Fragment, 30}},
       {{Ct9_Gun_Fragment, 30}}},
      {{{Machine_Gun_Fragment, 20}, {M4A1_Fragment, 20}, {Spread_Gun_Fragment, 40}},
       {{Ct9_Gun_Fragment, 40}},
       {{MGL_140_Fragment, 80}}},
  };
  const int kGems[] = {50, 150, 150, 200, 120};
  const Item kRareGuns[][3] = {{Machine_Gun_Fragment, Flame_Gun_Fragment, Laser_Gun_Fragment},
                               {Ice_Gun_Fragment, Rocket_Fragment, Fc10_Gun_Fragment},
                               {Sniper_Fragment, Laser_Gun_Fragment, Rocket_Fragment},
                               {Spread_Gun_Fragment, Fc10_Gun_Fragment, Flame_Gun_Fragment},
                               {MGL_140_Fragment, Rocket_Fragment, Fc10_Gun_Fragment}};
  const Item kSoldiers[] = {John_D_Fragment, Yoo_na_Fragment, Dvornikov_Fragment};
  StarGift table;
  for (int map = 0; map < 5; ++map) {
    auto& difficulties = table.listMap.emplace_back().listRewardByDifficult;
    for (int difficulty = 0; difficulty < 3; ++difficulty) {
      // Runs from 0 to 4 + 2 * 2 = 8, so one difficulty counts as much as two maps. At 8 the
      // second chest holds 60 fragments and 10000 gold, the third 70 fragments.
      const int more = map + 2 * difficulty;
      // In the order of the stars they need. The second and third bring 10 + 40 VIP points, which
      // makes 5 * 3 * 50 = 750 over all maps and difficulties.
      Rewards chests[] = {
          {{John_D_Fragment, 20}, {Gem, kGems[map] + 10 * difficulty}},
          {{kSoldiers[difficulty], 20 + 5 * more}, {Gold, 2000 + 1000 * more}, {Exp_Vip, 10}},
          {{kRareGuns[map][difficulty], 30 + 5 * more},
           {Epic_Crate, 1 + difficulty},
           {Exp_Vip, 40}},
      };
      const Rewards& guns = kGuns[map][difficulty];
      // The guns go in front of the soldier's fragments and gems. On the fourth map's Normal that
      // gives 20 Machine_Gun_Fragment, 20 M4A1_Fragment, 20 John_D_Fragment and 200 Gem.
      chests[0].insert(chests[0].begin(), guns.begin(), guns.end());
      auto& list = difficulties.emplace_back().listRewardByAmountStar;
      for (const Rewards& chest : chests) list.push_back({ItemsOf(chest), AmountsOf(chest)});
    }
  }
  files.Add(SPaths::PathGUIPackStarGift, "", table);
}

// The crates' box of odds sums these weights in six groups, which stand in its template.
void AddCrates(TableFiles& files) {
  const auto component = [](Item item, int amount, int weight) {
    return GachaData::Component{item, amount, weight};
  };
  // The weights add up to 100, here and in the epic crate, so each reads as per cent: gold has 32,
  // an epic crate 5. Whoever raises one has to take as much from others to keep that, and must
  // bring the sums in the template into line.
  const GachaData common{20,
                         {component(M61_Grenades, 5, 10), component(Ice_Grenades, 3, 7),
                          component(Item::Medkit, 2, 17), component(Gem, 2, 11),
                          component(Gold, 200, 32), component(M4A1_Fragment, 5, 6),
                          component(Machine_Gun_Fragment, 5, 5), component(John_D_Fragment, 5, 4),
                          component(Sniper_Fragment, 5, 3), component(Epic_Crate, 1, 5)}};
  const GachaData epic{60,
                       {component(Gold, 600, 24), component(Ice_Gun_Fragment, 10, 8),
                        component(Flame_Gun_Fragment, 10, 7), component(Laser_Gun_Fragment, 10, 5),
                        component(Thunder_Shot_Fragment, 10, 5), component(Yoo_na_Fragment, 8, 7),
                        component(Dvornikov_Fragment, 8, 6), component(MGL_140_Fragment, 8, 4),
                        component(Gem, 5, 15), component(Spread_Gun_Fragment, 8, 5),
                        component(Ct9_Gun_Fragment, 8, 4), component(Rocket_Fragment, 8, 4),
                        component(Fc10_Gun_Fragment, 8, 3), component(Exp_Vip, 20, 3)}};
  files.Add(SPaths::PathGUIGacha, "", std::vector{common, epic});
}

// The first week is for newcomers; the other three take turns.
void AddDailyGifts(TableFiles& files) {
  // Four weeks of seven, told apart by place alone. Each begins with gold, which rises from 2000
  // over 3200 and 4000 to 4800. A gift put in or taken out would move all later ones to another
  // day and some to another week, so replace a line rather than change their count.
  const Reward kGifts[] = {
      {Gold, 2000},
      {M61_Grenades, 10},
      {Item::Medkit, 2},
      {Silver_Axe, 1},
      {Gem, 15},
      {Common_Crate, 2},
      {Flame_Gun, 1},
      {Gold, 3200},
      {Ice_Grenades, 8},
      {Booster_Damage, 2},
      {Machine_Gun_Fragment, 10},
      {Gem, 15},
      {Epic_Crate, 1},
      {Exp_Vip, 20},
      {Gold, 4000},
      {Molotov, 8},
      {Item::Medkit, 3},
      {John_D_Fragment, 10},
      {Gem, 20},
      {Ticket_Spin, 3},
      {Sword, 1},
      {Gold, 4800},
      {Chemical, 8},
      {Booster_X2Gold, 3},
      {Ice_Gun_Fragment, 10},
      {Gem, 20},
      {Epic_Crate, 2},
      {Exp_Vip, 40},
  };
  GiftArray table;
  for (const Reward& gift : kGifts) table.gifts.push_back({gift.item, gift.amount});
  files.AddAsset("DailyGift/DailyGift", table);
}

// Writes one page of ten slots and, in a file of its own, a single number. Slots are known by
// their place, not by their item, so moving a line changes which prizes the day replaces.
void AddSpin(TableFiles& files) {
  // Of slots 1, 4, 7 and 8 the day draws another item.
  const GiftPage page{{
      {Gold, 400, 0.2f},
      {John_D_Fragment, 5, 0.1f},
      {Gem, 3, 0.1f},
      {M4A1_Fragment, 3, 0.15f},
      {Item::Medkit, 2, 0.08f},
      {Gold, 1200, 0.1f},
      {Common_Crate, 1, 0.1f},
      {Machine_Gun_Fragment, 5, 0.08f},
      {M4A1_Fragment, 5, 0.08f},
      {Gem, 100, 0.002f},
  }};
  files.AddAsset("Spin/SpinData", SpinData{{page}});
  files.AddAsset("Spin/SpinByCoin", DataArray{.intDatas = {1600}});
}

void AddShop(TableFiles& files) {
  using Goods = std::vector<DataShopItem::ShopItemInfo>;
  // Takes the lowest price before the highest, but ShopItemInfo is filled with the highest first,
  // so the two change places here: good(Gold, 1000, 15, 20, 20) stores 20, 15, 20.
  const auto good = [](Item item, int quantity, int lowest, int highest, int listPrice) {
    return DataShopItem::ShopItemInfo{item, quantity, highest, lowest, listPrice};
  };
  // The name becomes the file's: "Golds" goes to tables/Shop/Golds.json. For gold and fragments
  // the list price equals the highest one; boosters and grenades stay below theirs, such as 2600
  // of 3000. At the highest price a gem buys 50 gold in every offer, 1000 for 20 as well as 12000
  // for 240.
  const std::pair<const char*, Goods> kShelves[] = {
      {"VideoAds",  // for a video
       {good(Gold, 300, 0, 0, 0), good(Item::Medkit, 1, 0, 0, 0), good(Gem, 3, 0, 0, 0)}},
      {"Golds",  // for gems
       {good(Gold, 1000, 15, 20, 20), good(Gold, 2500, 40, 50, 50), good(Gold, 5000, 75, 100, 100),
        good(Gold, 12000, 170, 240, 240)}},
      {"Fragments",  // for gems
       {good(M4A1_Fragment, 10, 30, 40, 40), good(John_D_Fragment, 10, 30, 40, 40),
        good(Machine_Gun_Fragment, 10, 45, 60, 60), good(Ice_Gun_Fragment, 10, 45, 60, 60),
        good(Sniper_Fragment, 10, 45, 60, 60), good(Yoo_na_Fragment, 10, 50, 70, 70),
        good(Spread_Gun_Fragment, 10, 80, 110, 110), good(Dvornikov_Fragment, 10, 90, 120, 120),
        good(Flame_Gun_Fragment, 10, 45, 60, 60), good(Laser_Gun_Fragment, 10, 45, 60, 60),
        good(Thunder_Shot_Fragment, 10, 80, 110, 110), good(Rocket_Fragment, 10, 80, 110, 110),
        good(MGL_140_Fragment, 10, 80, 110, 110), good(Fc10_Gun_Fragment, 10, 45, 60, 60)}},
      {"Boosters",
       {good(Booster_Damage, 3, 2000, 2600, 3000), good(Booster_Crit, 3, 2000, 2600, 3000),
        good(Booster_Amor, 3, 2000, 2600, 3000), good(Booster_Speed, 5, 1400, 1800, 2000),
        good(Item::Medkit, 3, 1200, 1600, 1800), good(Booster_X2Gold, 5, 140, 180, 200)}},
      {"Grenades",
       {good(M61_Grenades, 20, 1600, 2200, 2400), good(Ice_Grenades, 15, 2400, 3200, 3600),
        good(Molotov, 15, 3200, 4200, 4800), good(Chemical, 15, 4400, 5800, 6600)}},
  };
  for (const auto& [shelf, goods] : kShelves)
    files.AddAsset(Text("Shop/", shelf), DataShopItem{goods});
  // In the order of EBooster. The last one doubles coins, which are few.
  files.AddAsset("Booster/BoosterPrice",
                 DataArray{.intDatas = {600, 400, 1000, 800, 1000, 800, 200, 1000, 800, 40}});
}

// Makes the record of a starter pack from the same list that AddPacks puts into the pack table.
// `number` counts from 0, the name from 1: pack 2 is "Starter pack 3" with a Weight of 400.
// Medkits, grenades, boosters and VIP points are passed over.
PackInforData RecordOf(int number, const Rewards& starterPack) {
  PackInforData record{.Name = Text("Starter pack ", number + 1), .Weight = 600 - 100 * number};
  for (const Reward& reward : starterPack) {
    const Item item = reward.item;
    if (item == Gold) record.Coin.push_back(reward.amount);
    // A pack with neither gun, as the first one, leaves Gun at its default. Another gun in a
    // starter pack needs a line of its own here.
    if (item == Machine_Gun) record.Gun = {"Machine gun", EWeaponProfile::MACHINE, /*Type=*/0};
    if (item == Flame_Gun) record.Gun = {"Flamethrower", EWeaponProfile::FLAME, /*Type=*/1};
  }
  return record;
}

void AddPacks(TableFiles& files) {
  std::map<std::string, PackReward> table;
  // The key is the SKU's name, so a pack added twice keeps the later contents, and the map sorts
  // by name whatever the order of the calls.
  const auto add = [&table](SKU pack, const Rewards& rewards) {
    table[boost::describe::enum_to_string(pack, "")] = {ItemsOf(rewards), AmountsOf(rewards)};
  };
  // Counts on from the first SKU of a group, which works only while its members follow one another
  // in the enum: six from GOLD1, three from each starter pack row, eleven from each daily sale
  // row. An SKU put in between would get contents meant for its neighbour.
  const auto after = [](SKU first, int number) {
    return static_cast<SKU>(static_cast<int>(first) + number);
  };
  // Their amounts stand for one of each: the game puts the pack's own number of gems in.
  for (int i = 0; i < 6; ++i) add(after(SKU::GOLD1, i), {{Gem, 1}, {Exp_Vip, 1}});

  const Rewards kStarterPacks[] = {
      {{Gold, 20000}, {Item::Medkit, 5}, {M61_Grenades, 30}, {Exp_Vip, 40}},
      {{Flame_Gun, 1}, {Gold, 32000}, {Booster_Damage, 5}, {Exp_Vip, 60}},
      {{Machine_Gun, 1}, {Gold, 40000}, {Booster_Amor, 5}, {Exp_Vip, 80}},
  };
  // The pack, its sale and its record come from one list, so that their contents cannot drift
  // apart.
  for (int i = 0; i < 3; ++i) {
    add(after(SKU::STARTERPACK_PACK_0, i), kStarterPacks[i]);
    add(after(SKU::STARTERPACK_PACK_0_SALE, i), kStarterPacks[i]);
    files.Add(SPaths::PathStarterPack, "Pack", i, RecordOf(i, kStarterPacks[i]));
  }

  const Item kFragments[] = {M4A1_Fragment,         Machine_Gun_Fragment, Ice_Gun_Fragment,
                             Sniper_Fragment,       Flame_Gun_Fragment,   Laser_Gun_Fragment,
                             Spread_Gun_Fragment,   MGL_140_Fragment,     Ct9_Gun_Fragment,
                             Thunder_Shot_Fragment, Rocket_Fragment};
  // What is in no pack of its own comes beside another.
  const std::map<Item, Item> kBeside = {{M4A1_Fragment, John_D_Fragment},
                                        {Machine_Gun_Fragment, Yoo_na_Fragment},
                                        {Ice_Gun_Fragment, Dvornikov_Fragment},
                                        {Rocket_Fragment, Fc10_Gun_Fragment}};
  for (int i = 0; i < static_cast<int>(std::size(kFragments)); ++i) {
    const auto beside = kBeside.find(kFragments[i]);
    // M4A1_Fragment is found and brings 20 John_D_Fragment. Sniper_Fragment is not, so its pack
    // has 12000 gold instead.
    const Reward second =
        beside == kBeside.end() ? Reward{Gold, 12000} : Reward{beside->second, 20};
    const Rewards pack{{kFragments[i], 40}, second, {Epic_Crate, 1}, {Exp_Vip, 40}};
    add(after(SKU::DAILYSALE_PACK_0, i), pack);
    add(after(SKU::DAILYSALE_PACK_0_SALE, i), pack);
  }

  add(SKU::SERVER_PACK_M4A1, {{M4A1_Fragment, 80}, {Gem, 100}, {Epic_Crate, 1}, {Exp_Vip, 60}});
  add(SKU::SERVER_PACK_MACHINE, {{Machine_Gun, 1}, {Gem, 100}, {Epic_Crate, 1}, {Exp_Vip, 80}});
  add(SKU::SERVER_PACK_ICE, {{Ice_Gun, 1}, {Gem, 100}, {Epic_Crate, 1}, {Exp_Vip, 80}});
  add(SKU::SERVER_PACK_SPREAD, {{Spread_Gun, 1}, {Gem, 150}, {Epic_Crate, 1}, {Exp_Vip, 120}});
  add(SKU::SERVER_PACK_MGL, {{MGL_140, 1}, {Gem, 150}, {Epic_Crate, 1}, {Exp_Vip, 120}});
  add(SKU::SERVER_PACK_MONEY, {{Gold, 200000}, {Gem, 500}, {Epic_Crate, 1}, {Exp_Vip, 120}});
  files.Add(SPaths::PathGUIPackInapp, "", table);
}

}  // namespace

// None of these reads what another has written, so their order is free.
void AddRewards(TableFiles& files) {
  AddRanks(files);
  AddVip(files);
  AddStarChests(files);
  AddCrates(files);
  AddDailyGifts(files);
  AddSpin(files);
  AddShop(files);
  AddPacks(files);
}

}  // namespace game
