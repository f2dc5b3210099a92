return {
  [11521408] = { "一套搭配记着器魂、链接、阵容、属性点和装备。\n点上面的名字就换过去；没保存的改动会丢掉。\n最多五套。",
    "A preset keeps your soul weapons, links, line-up, points and gear.\nTap a name to switch. Changes that are not saved are lost.\nYou can have five." },
}
