-- The player card, the blacklist, the small chat, the fuller tree of posts.
return {
  [1033] = { "先加入一个戏班。", "Join a guild first." },
  [250004] = { "你还没有戏班。|不能加自己为好友。|对方有戏班了。", "You have no guild yet.|You can't add yourself.|They have a guild already." },
  [610089] = { "请进戏班", "Invite to Guild" },
}
