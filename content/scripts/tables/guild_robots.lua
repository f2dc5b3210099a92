-- The guilds that robots run on a new server. Only the server reads this table.
local Store = require "store"

local companies = {
  { "发条戏班 Clockwork", flag = 3, level = 3, notice = "每天准点开锣，迟到的自己上弦。|The gong sounds on the dot." },
  { "铁皮灯社 Tin Lamps", flag = 8, level = 2, notice = "新人别怕，我们也常敲错。|We miss beats too. Come in!" },
  { "布谷班 Cuckoos", flag = 14, level = 2, notice = "捐一点，唱一段，睡个好觉。|Give a little, sing a little." },
  { "慢半拍 Offbeat", flag = 21, level = 1, notice = "不着急，戏总会开场的。|No hurry. The play will begin." },
}

-- Of every six robots four are in a guild, so that each guild has weak and strong members. The others wait for players to found one.
local robots, rows = Store.rows "robots", {}
for id, company in ipairs(companies) do
  local members = {}
  for line = id, #robots, 6 do table.insert(members, 1, robots[line].id) end
  rows[id] = {
    id = id, name = company[1], flag = company.flag, level = company.level, notice = company.notice,
    contribution = Store.row("guild_levels", company.level).contribution + 700 - 100 * id, members = table.concat(members, ","),
  }
end
return rows
