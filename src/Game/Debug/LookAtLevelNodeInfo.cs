namespace Lantern.Game.Debug;

/// <summary>Prints what a level may still make, and the units that have a UUID: what the switches with "LevelNode" and "UUID" ask for.</summary>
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
