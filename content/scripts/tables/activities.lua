-- The fairs. name, desc and tip are texts, and so is a subtitle that is a number. {0} is the condition;
-- in "{0}/200" it is the player's progress.
local Things = require "world.things"

local function gifts(...) return Things.written(table.concat({ ... }, ","), "{ID,COUNT}", ",") end
local function steps(subtitle, count) return "[" .. (subtitle .. ","):rep(count - 1) .. subtitle .. "]" end

local rows = {
  { id = 1, condition = "{1,2,3,4,5,6,7}", subtitleID = "[300011,300012,300013,300014,300015,300016,300017]",
    reward = gifts("sword-2", "2 ticket-draw", "100 gem", "gift-blue", "5 moon-stone", "3 ticket-draw", "choose-box-3") },
  { id = 2 },
  { id = 3, condition = "{1}", subtitleID = steps(300052, 1), reward = gifts("partner-box") },
  -- Doubles the coins of the first "server_wins" wins of a day.
  { id = 4, server_wins = 5 },
  -- The minutes played on one day.
  { id = 5, condition = "{5,15,30,45}", subtitleID = steps(300051, 4), reward = gifts("2 bun", "book-exp", "10 gem", "milk") },
  -- Gems from free parcels.
  { id = 6, condition = "{200,400,600}", subtitleID = "[{0}/200,{0}/400,{0}/600]", reward = gifts("gift-blue", "gift-plum", "gift-round") },
}
for _, row in ipairs(rows) do
  row.type, row.timeDesc = row.id, "一直都在"
  row.name, row.desc, row.tip = tostring(300020 + row.id), tostring(300030 + row.id), tostring(300040 + row.id)
end
return rows
