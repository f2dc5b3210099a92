namespace Lantern.Game.Debug;

/// <summary>Logs what the scripts know about the current map, and tells who stands around the player.</summary>
public static class LookAtMap
{
    private const int Steps = 12, SomeSkill = 100101;

    public static void ShowInfo()
    {
        if (SceneManager.getInstance() is not { _curScene: { _myRoleEntity: { } player } map } maps) return;
        var (npcs, places) = (maps.getCurrentSceneNpcs() ?? [], maps.getCurrentSceneHotAreas() ?? []);
        Write(maps.getWorldMapByDBID(map.getMapID() - MainSceneModel.startMapID));
        foreach (var (npc, place) in npcs.Zip(places)) Write([place, .. maps.getNpcInfoByNpcID(ScriptSystem.AsInt(npc)) ?? []]);
        Write(maps.getNpcTrainSkillByID(SomeSkill));

        var tile = map.scenePoint3DToTile(player.getPoint3D());
        var near = Around(map.getTilesByRound(tile, player.getDir(), Steps));
        var inReach = Around(map.getCircleTile(tile, player.getDir(), SomeSkill));
        Tips.CreateTipsText(DisplayLanguage.Pick(
            $"这里住着{npcs.Length}个对手。十二步以内有{near}个，够得着的有{inReach}个。",
            $"{npcs.Length} foes live here. {near} units are within twelve steps, {inReach} within reach."));

        int Around(object?[]? tiles) => map.findTargets(tiles?[0], [], null, null).Count;
        static void Write(object?[]? values) => Log.Write(Log.Plain, string.Join("  ", values ?? []));
    }
}
