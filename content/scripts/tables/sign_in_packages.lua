-- A gift for every seven days signed in; after the last they start over.
local Things = require "world.things"

local rows = {}
for week, gift in ipairs { "gift-red", "gift-jade", "gift-blue", "gift-plum" } do
  rows[week] = { id = week, item = Things.rewards(gift), needSignInDays = 7 * week }
end
return rows
