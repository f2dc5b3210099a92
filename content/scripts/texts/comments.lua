return {
  [3013] = { "要删掉这条留言吗？", "Delete this comment?" },
  [290000] = { "伙伴留言|士兵留言|关卡留言", "Comments|Comments|Comments" },
  [290004] = { "这条留言已经不在了。", "That comment is gone." },
  [290005] = { "你已经表过态了。", "You have had your say on this one." },
  [290006] = { "你还没表过态。", "There is nothing to take back." },
  [290007] = { "每一关最多留三条，改一条或删一条吧。", "Three comments a level at most. Change or delete one." },
  [290008] = { "先写点什么吧。", "Write something first." },
  [290009] = { "这是别人的留言。", "That is somebody else's comment." },
  [290010] = { "里面有不能用的字，换个说法吧。", "Some of that can't be used. Try other words." },
  [290011] = { "这里不能留言。", "You can't comment here." },
  [290012] = { "话太长了，最多一百个字。", "That is too long. A hundred letters at most." },
  [290013] = { "光有链接不行，再写几个字吧。", "A link is not enough. Add a few words." },
}
