-- Loads the design tables, each on first use, and turns their rows into the text that the client parses.
--
-- A file in tables/ returns either a list of rows, or a rule { ids = function() … end, make = function(id) … end }
-- where there are too many rows to make them all at once. A row is a map from column name to number, text or boolean,
-- with its key in "id" or "Id". Columns named "server_…" are not sent to the client; fields that are tables themselves
-- (such as "say", see text.lua) stay inside the script.
local Store = {}

local opened = {}

local function open(name)
  if opened[name] then return opened[name] end
  local source = require("tables." .. name)
  local rule = source
  if not source.make then
    local ids, rows = {}, {}
    for line, row in ipairs(source) do
      local id = row.id or row.Id or error(("tables/%s.lua: row %d has no id"):format(name, line), 0)
      if rows[id] then error(("tables/%s.lua: id %d stands twice"):format(name, id), 0) end
      ids[line], rows[id] = id, row
    end
    rule = { ids = function() return ids end, make = function(id) return rows[id] end }
  end
  opened[name] = rule
  return rule
end

function Store.row(name, id) return open(name).make(id) end

function Store.ids(name) return open(name).ids() end

-- All rows of a table in its order, or those that pass the test.
function Store.rows(name, test)
  local rows = {}
  for _, id in ipairs(Store.ids(name)) do
    local row = Store.row(name, id)
    if not test or test(row) then rows[#rows + 1] = row end
  end
  return rows
end

-- A rule with one row for each owner and each step from first to last; the key is the owner's id × factor + step.
function Store.steps(owners, factor, first, last, make)
  local byId = {}
  for _, owner in ipairs(owners) do byId[owner.id] = owner end
  return {
    ids = function()
      local ids = {}
      for _, owner in ipairs(owners) do
        for step = first, last do ids[#ids + 1] = owner.id * factor + step end
      end
      return ids
    end,
    make = function(id)
      local owner, step = byId[math.floor(id / factor)], id % factor
      if not owner or step < first or step > last then return nil end
      local row = make(owner, step)
      if not row.Id then row.id = id end
      return row
    end,
  }
end

-- "name:value---name:value---". A colon in a value travels as "#", which the client turns back in most tables.
function Store.text(name, row)
  local fields = {}
  for column, value in pairs(row) do
    if type(value) ~= "table" and not column:find("^server_") then
      local text = tostring(value):gsub(":", "#"):gsub("\n", "\\n")
      if text:find("---", 1, true) or text:find("@@@", 1, true) or text:sub(-1) == "-" then
        error(("tables/%s.lua: row %s: %s holds a separator of the row text"):format(name, tostring(row.id or row.Id), column), 0)
      end
      fields[#fields + 1] = column .. ":" .. text .. "---"
    end
  end
  return table.concat(fields)
end

function Store.joined(name, rows)
  local texts = {}
  for line, row in ipairs(rows) do texts[line] = Store.text(name, row) end
  return table.concat(texts, "@@@")
end

return Store
