/*
 * Builds a DataEVL table from one of two source forms when sentData is pressed. The source is read
 * either as parallel lists or as enemy rows, each form has its own function to turn it into the
 * same entries, and the result is written to the path in data.
 */
#include "tools/designer/SentJsonToDataEVL.h"

#include "core/data/DataEVL.h"
#include "core/data/EnemyCharactor.h"

namespace game {
namespace {

DataEVL FromArrays(const ArrayDataEVL& lists) {
  // HP sets the number of levels. A shorter list would be read past its end below, while extra
  // entries in a longer one are ignored.
  for (const auto* list : {&lists.Speed, &lists.MaxVision, &lists.Damage, &lists.TimeReload})
    if (list->size() < lists.HP.size()) throw DataError("a list is shorter than HP");
  DataEVL values;
  for (size_t i = 0; i < lists.HP.size(); ++i)
    values.datas.push_back(
        {lists.HP[i], lists.Damage[i], lists.Speed[i], lists.TimeReload[i], lists.MaxVision[i]});
  return values;
}

DataEVL FromRows(const EnemyCharactor& table, bool lv2) {
  DataEVL values;
  // Only damage and reload time differ with lv2; HP, speed and vision come from the same fields
  // either way.
  for (const Enemy& row : table.enemy)
    values.datas.push_back({row.HP, lv2 ? row.DamageLv2 : row.Damage, row.Speed,
                            lv2 ? row.Time_Reload_AttackLv2 : row.Time_Reload_Attack,
                            row.Vision_Max});
  return values;
}

}  // namespace

void SentJsonToDataEVL::WhenChanged() {
  if (!Pressed(sentData)) return;
  if (data.empty()) throw DataError("data is not set");
  const std::string text = ReadTable(txt);
  const DataEVL values = isArrayJson ? FromArrays(ReadRecord<ArrayDataEVL>(text, txt))
                                     : FromRows(ReadRecord<EnemyCharactor>(text, txt), lv2);
  // Checked before the write, so that an empty result does not replace the table at data.
  if (values.datas.empty()) throw DataError(Text(txt, " holds no enemy level in this form"));
  WriteTable(data, AllFields(values));
}

}  // namespace game
