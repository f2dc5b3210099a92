namespace Lantern.Game.Debug;

/// <summary>Logs the units that a level may still make and those with a UUID, for the console's "LevelNode" and "UUID" switches.</summary>
public static class LookAtLevelNodeInfo
{
    public static void ShowInfo()
    {
        foreach (var (key, candidates) in PVEScreenModule.Static_GetScreenAllLevelNodeInfo())
            foreach (var candidate in candidates)
                Log.Write(Log.Plain, $"{key}  UUID = {candidate.UUID}  Group = {candidate.Group}  weight = {candidate.weight}");
        foreach (var (uuid, role) in PVEScreenModule.Static_GetScreenAllRoleDic()) Log.Write(Log.Plain, $"UUID = {uuid}  {role.Node.Name}");
    }
}
