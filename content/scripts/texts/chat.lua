return {
  [250001] = { "在线", "Online" },
  [250003] = { "话太长了，最多一百个字。|先写点什么吧。|先选一位朋友。|不能屏蔽自己。|不用跟自己说悄悄话。|你屏蔽了这个人。|对方把你屏蔽了。", "That is too long. A hundred letters at most.|Write something first.|Choose somebody to talk to first.|You cannot block yourself.|No need to whisper to yourself.|You have blocked this player.|They have blocked you." },
  [250008] = { "最多 {0} 个字。|有的字写不进来，比如表情。", "Up to {0} letters.|Some symbols can't be used here, such as emoji." },
  [250005] = { "说得太快了，等一会儿。|这句话发不出去。|找不到这个人。|对方不在线。|现在不能说话。", "Too fast. Wait a little.|That line cannot be sent.|Player not found.|This player is away.|You cannot talk now." },
}
