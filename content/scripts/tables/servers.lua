-- The servers of the login screen. The home stage is the one that starts with the game, on whichever port is free.
-- Ids from 10001 up are listed for players; lower ones are for development and show the debug console.
return {
  { id = 20001, name = "自家戏台 Home Stage", gateway = "127.0.0.1", port = 9001 },
  { id = 1, name = "排练场 Rehearsal", gateway = "127.0.0.1", port = 9001 },
}
