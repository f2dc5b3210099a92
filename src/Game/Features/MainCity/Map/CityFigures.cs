namespace Lantern.Game.Features.MainCity;

/// <summary>Fits the actors to the map before they are drawn: their size, the way they look, and the monsters' tops.</summary>
public class CityFigures : Component
{
    /// <summary>How large figures are on the map, beside their size in battle.</summary>
    public const float FigureScale = 0.6f;

    protected override void OnLate()
    {
        if (RoleManager.Instance.entity is { mRole.Node: { } figure } player)
        {
            figure.Scale = Vector3.CopySign(new Vector3(FigureScale), figure.Scale);
            if (player is { tempPath.Count: > 0, _stepX: not 0 }) player._roleBaseAI?.scale = Math.Sign(player._stepX);
        }

        foreach (var monster in MainSceneModel.Monsters)
        {
            var view = MonsterView.Of(monster.mRole!) ?? MonsterView.Attach(monster.mRole!);
            if (view.IsLeaving || view.Level?.levelType != (int)LevelDBNode.LevelType.elite) continue;
            var isGuarded = MainSceneModel.Monsters.Any(other => Guards(other, monster));
            monster.mRole!.Node.Alpha = monster.mRole.alpha = isGuarded ? 0 : 1;
            view.SetActiveMonsterUI(!isGuarded);
        }
    }

    // An elite stays unseen while one of its captains is on the map.
    private static bool Guards(Entity captain, Entity elite) => ConfigManager.Instance.getLevelByDBNode(captain.LevelId)
        is { levelType: (int)LevelDBNode.LevelType.caption } level && level.masterLevel == elite.LevelId;
}
