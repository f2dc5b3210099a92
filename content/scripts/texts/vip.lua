return {
  [9058] = { "还不是戏迷", "Not in the Fan Club yet" },
  [240000] = { "特权|剩余天数：|你已经是头号戏迷了。|戏迷 {0} 级的特权|{0} 级礼物", "Perks|Days left: |You are our greatest fan.|Perks at level {0}|Gift for level {0}" },
  [240001] = { "再得 {0} 戏迷点，升到 {1} 级|每十级一个包裹，全都免费|这个包裹里有 {0} 宝石。\n它是免费的，不花钱。", "{0} more points to level {1}|A parcel every ten levels, all for free|This parcel holds {0} gems.\nIt is free: no money is taken." },
  [240002] = { "戏迷等级还不够。|这个包裹领过了。|包裹收到了！", "Your fan level is too low.|You've already claimed this parcel.|The parcel is yours!" },
  [240003] = { "{0} 宝石|永久有效|{0} 级可领|免费领取|已领取", "{0} gems|For ever|From level {0}|Free|Claimed" },
}
