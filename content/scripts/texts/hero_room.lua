return {
  [101] = { "生命|攻击|战力", "Life|Attack|Power" },
  [9010] = { "帽子|外衣|靴子|项链|护腕|腰带", "Hat|Coat|Boots|Necklace|Wristband|Belt" },
  [120001] = { "灯石|镶上|取下|最多镶{0}级", "Lamp stones|Set|Take out|Up to level {0}" },
  [120002] = {
    "够亮了，再添就刺眼。|没有可以喂的旧装备。|灯不能比你还亮，先升级吧。|先挑几件旧装备。|这些值得穿。真要喂，就点一下。",
    "Bright enough. More would hurt the eyes.|No spare gear to feed it.|A lamp can't outshine you. Level up first.|Pick some spare gear first.|These are worth wearing. Tap one to feed it anyway.",
  },
  [120003] = { "{0}级开放|挑够升级|全部放回|装备本身|灯添的|灯石添的", "Opens at level {0}|Pick Enough|Put Back|The piece itself|The lamp adds|The stones add" },
  [120004] = {
    "材料不够，点加号看看哪里有。||没点亮，再试试。|更亮了！|没换成，看看材料够不够。|换上新灯芯，又能长了！",
    "Not enough for a new wick. Tap the plus to find more.||It didn't catch. Try again.|Brighter!|That didn't work. Check your materials.|A new wick! Now it can keep growing.",
  },
  [120005] = { "这格还没开。|这颗太亮，再练练。", "This place is still closed.|Too bright for you. Grow a little." },
  [120006] = {
    "照着凡品时|照着玉品时|照着青品时|照着梅品时|照着焰品时",
    "On a Plain piece|On a Jade piece|On an Azure piece|On a Plum piece|On a Flame piece",
  },
  [120007] = { "帽子灯|外衣灯|靴子灯|项链灯|护腕灯|腰带灯", "Hat Lamp|Coat Lamp|Boots Lamp|Necklace Lamp|Wristband Lamp|Belt Lamp" },
  [120010] = { "灯添的", "The lamp adds" },
  [120012] = { "还没有：灯下什么也没穿。", "Nothing yet: there is no gear under the lamps." },
  [120011] = { "进攻|防守|破防|支援", "Attack|Defend|Break|Support" },
}
