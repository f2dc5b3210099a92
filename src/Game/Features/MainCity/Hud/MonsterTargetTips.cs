namespace Lantern.Game.Features.MainCity;

/// <summary>Points from the edge of the screen at the monster to go for, while none is in sight.</summary>
public class MonsterTargetTips : Component
{
    private const float UnitsPerMetre = 10;

    /// <summary>The pointer moves up where it would cover a monster's name: the room that a name needs, and the move's rate.</summary>
    private static readonly Vector2 NameRoom = new(165, 84);
    private const float GivingWay = 9;

    /// <summary>What counts as the screen, and the frame along which the pointer runs. Both are centred on this node.</summary>
    public Vector2 screenArea, tipsArea;
    public int EnabledChapterId = 2;

    [Bound] public Node nodeTips = null!, tipsDirection = null!;
    [Bound] public Label labelDistance = null!;
    [Bound] public Picture? portrait;

    private (int Metres, bool English)? _shown;
    private float _aside;

    /// <summary>The monster to go for: those of the target area first, captains before elites before the rest, then the weakest.</summary>
    public static Entity? Target => Candidates.ToList() switch
    {
        [] => null,
        [var only] => only,
        var several => FindTarget(several, GetTargetAreaId()),
    };

    private static IEnumerable<Entity> Candidates => MainSceneModel.Monsters
        .Where(monster => monster.mRole!.alpha > 0.1f && LevelSelectModelVo.Instance.CheckLevelOpen(monster.LevelId)
            && !LevelSelectModelVo.Instance.willWinLevelIds.Contains(monster.LevelId)
            && !(Row(monster) is { } level && LevelSelectModelVo.Instance.isWonLevelByChapterIDAndLevelID(level.chapterId, level.id)));

    /// <summary>The area of the current level, or the next one once the highest-ranking levels of that area are won.</summary>
    public static int GetTargetAreaId()
    {
        var campaign = LevelSelectModelVo.Instance;
        var area = campaign.GetCurrentLevelDBNode()?.AreaID ?? 0;
        LevelDBNode.LevelType[] ranks = [LevelDBNode.LevelType.elite, LevelDBNode.LevelType.caption, LevelDBNode.LevelType.normal];
        var deciding = ranks.Select(rank => campaign.getLevelsByChapterId(campaign.getCurChapterId(), rank) ?? [])
            .Select(levels => levels.FindAll(level => level.levelNode!.AreaID == area)).FirstOrDefault(levels => levels.Count > 0);
        return deciding?.TrueForAll(level => level.isWon) == true ? area + 1 : area;
    }

    /// <summary>Where the line from a point inside a frame to one outside crosses the frame, which is centred on 0.</summary>
    public static Vector2 GetIntersection(Vector2 inside, Vector2 outside, Vector2 frame)
    {
        var (way, edge) = (outside - inside, Vector2.Clamp(outside, -frame / 2, frame / 2));
        var across = edge.X == outside.X ? 1 : (edge.X - inside.X) / way.X;
        var up = edge.Y == outside.Y ? 1 : (edge.Y - inside.Y) / way.Y;
        return inside + way * MathF.Min(across, up);
    }

    [Op]
    public void OnClickPointer()
    {
        if (Target is { } target) MainSceneModel.Approach(target);
    }

    protected override void OnLate() => nodeTips.Shown = UpdateMonsterTarget();

    private bool UpdateMonsterTarget()
    {
        if (LoadingView.isShow || LevelSelectModelVo.Instance.getCurChapterId() < EnabledChapterId) return false;
        if (RoleManager.Instance.entity is not { mRole: not null } player || Target is not { } target) return false;
        if (Candidates.Any(IsInScreen)) return false;

        var (from, to) = (Vector2.Clamp(PlaceOf(player.mRole.Node), -tipsArea / 2, tipsArea / 2), PlaceOf(target.mRole!.Node));
        var place = GetIntersection(from, to, tipsArea);
        var aside = RoomAbove(place);
        _aside = nodeTips.Shown ? float.Lerp(aside, _aside, MathF.Exp(-GivingWay * Now.RealStep)) : aside;
        nodeTips.Position = new Vector3(place.X, place.Y + _aside, 0);
        tipsDirection.Angles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X)) - 90);
        portrait?.Name = $"{target.getModelId()}";
        var metres = (int)(Vector2.Distance(player.getCurrTile(), target.getCurrTile()) / UnitsPerMetre);
        if (_shown != (metres, Content.English)) labelDistance.Text = metres + DisplayLanguage.Pick("米", " m");
        _shown = (metres, Content.English);
        return true;
    }

    /// <summary>How far up the pointer has to go from a place to leave the names there readable.</summary>
    private float RoomAbove(Vector2 place)
    {
        var names = MainSceneModel.Monsters.Select(monster => MonsterView.Of(monster.mRole!)?.topUI)
            .OfType<Node>().Where(name => name.Shown);
        return names.Select(PlaceOf).Where(name => MathF.Abs(name.X - place.X) < NameRoom.X && MathF.Abs(name.Y - place.Y) < NameRoom.Y)
            .Select(name => name.Y + NameRoom.Y - place.Y).DefaultIfEmpty(0).Max();
    }

    private bool IsInScreen(Entity unit) =>
        Vector2.Abs(PlaceOf(unit.mRole!.Node)) is var place && place.X <= screenArea.X / 2 && place.Y <= screenArea.Y / 2;

    private Vector2 PlaceOf(Node thing) =>
        ScreenPlaces.get3dTo2D(thing, Node, UIManager.Instance.UICamera, AppConfig.Instance.camera3D).AsVector2();

    private static Entity? FindTarget(List<Entity> monsters, int area) =>
        monsters.MinBy(monster => (Row(monster)?.AreaID != area, Rank(Row(monster)), Row(monster)?.QuestLevel, monster.LevelId));

    private static LevelDBNode? Row(Entity monster) => ConfigManager.Instance.getLevelByDBNode(monster.LevelId);

    private static int Rank(LevelDBNode? level) => (LevelDBNode.LevelType?)level?.levelType switch
    {
        LevelDBNode.LevelType.caption => 0,
        LevelDBNode.LevelType.elite => 1,
        _ => 2,
    };
}
