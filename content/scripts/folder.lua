-- Each feature keeps its texts, its message names and the like in a file of its own, which no list needs to name. Calls take(value, file)
-- with what each file of a folder beside this one returns, in the order of their names.
return function(folder, take)
  for _, file in ipairs(listContent("scripts/" .. folder)) do take(require(folder .. "." .. file), file) end
end
