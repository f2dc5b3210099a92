-- Soldiers of a quality fill the bar for a better one; three of the quality below are enough.
local rows = {}
for quality = 1, 5 do
  local worth = 3 ^ (quality - 1)
  rows[quality] = { id = quality, ratio = worth, successRatio = worth, uiRatio = worth, uiSuccessRatio = worth }
end
return rows
