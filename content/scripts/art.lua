-- Many columns name a picture by its number. Art.goods "coin" looks up that number in the pack's numbers.txt.
local function pack(name)
  local numbers
  return function(picture)
    if not numbers then
      numbers = {}
      for number, file in readContent("art/" .. name .. "/numbers.txt"):gmatch("(%d+) (%S+)") do numbers[file] = tonumber(number) end
    end
    return numbers[picture] or error(("%s has no picture %s"):format(name, picture), 2)
  end
end

return {
  goods = pack "goods_icon_Common",
  skill = pack "skill_Common",
  task = pack "task_Common",
  talent = pack "talent_Common",
  fate = pack "fate_Common",
}
