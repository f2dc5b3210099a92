return {
  [11500031] = { "{0} 星", "Star {0}" },
  [11500035] = { "全队属性 +{0}", "Whole army +{0}" },
  [11500037] = { "六十片碎片唤醒一件器魂。每醒一件，全队的生命、攻击和防御多 0.5%。\n每种兵器可以启用一件：剑有一张自己的出战卡，其余四种给你被动技能。\n所有器魂共用星级。只要启用了一件，星级的属性就算数；每两颗星开一枚印记。",
    "Sixty shards wake a soul weapon. Each one gives the army 0.5% more life, attack and defence.\nYou can use one of each kind. A sword fights on a card of its own; the other four lend passive skills.\nAll share their stars, which count once any is in use. Every second star opens a mark." },
  [11500038] = { "火印|盾印|心印|雷印|星印", "Fire Mark|Shield Mark|Heart Mark|Bolt Mark|Star Mark" },
  [11500045] = { "{0} 星", "{0} stars" },
  [11500055] = { "升到 {0} 星时", "At {0} stars" },
  [11500058] = { "随身技能|看家技能|印记", "Everyday skill|Best skill|Marks" },
  [11500060] = { "碎片不够，擂台小铺有卖。", "Not enough shards. The Ringside Stall sells them." },
  [11500061] = { "魂火不够，试炼塔每天都给。", "Not enough embers. The trial gives some every day." },
  [11500077] = { "就选这一件？", "Do you want this one?" },
}
