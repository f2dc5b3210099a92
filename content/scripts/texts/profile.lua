return {
  [9036] = { "头像没换成，请再试一次。", "The portrait wasn't changed. Please try again." },
  [180004] = { "这就是你现在的名字。|这个名字不能用，或者有人用了。|改好了。|名字要有 2 到 6 个汉字，或 4 到 12 个字母。|请输入名字。|名字不能全是数字。", "That is already your name.|That name is taken, or can't be used.|Done.|A name needs 4 to 12 letters.|Type a name.|A name can't be just a number." },
  [11521104] = { "兑换成功，礼物收好了。", "Redeemed! The gift is yours." },
  [11521105] = { "这个礼包码你已经用过了。", "You've already used this code." },
  [11521106] = { "没有这个礼包码，再看看吧。", "Code not found. Check it again." },
}
