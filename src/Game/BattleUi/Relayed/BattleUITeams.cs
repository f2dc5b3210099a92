namespace Lantern.Game.BattleUi;

/// <summary>What the panels of all relayed fights share: the question for the time left, and both armies as portraits.</summary>
public abstract class BattleUITeams : UIBasePanel
{
    private bool _isStale = true;

    /// <summary>The event on which the rows are built anew.</summary>
    protected abstract string UpdateEvent { get; }

    /// <summary>Both armies stand. One that has fallen gets up again.</summary>
    public static bool AreUp => GetTeamByRole(RoleProbe.Instance.mTeam1).Any() && GetTeamByRole(RoleProbe.Instance.mTeam2).Any();

    public static void AskForTime() => DispatchMethod.dispatchEvent(GameData.CurrentScene switch
    {
        FightType.Guild => GuildEvents.CS_GuildWar_GetHasTime,
        FightType.Expedition => CompetitionEvents.CS_Request_GetHasTime,
        _ => CompetitionEvents.CS_GetHasTime,
    });

    /// <summary>An own unit whose portrait is tapped goes to the front at the next change of places.</summary>
    public static void OnClickItem(ChatHeroItem item) => DispatchMethod.dispatchEvent(BattleUiEvents.PropertyPanelEntity, item.m_Entity);

    /// <summary>The partners and soldiers of a side from left to right, as they stand on the stage.</summary>
    public static IEnumerable<Role> GetTeamByRole(List<Role> team) =>
        team.Where(member => member.mEntity is HeroEntity or SoldierEntity).OrderBy(member => member.Vo.posVec.X);

    /// <summary>Many units come or go in one frame, so the rows are built once, at its end.</summary>
    public void OnUpdateQueue(object? _) => _isStale = true;

    protected override void RegistEvent() => Listen(UpdateEvent, OnUpdateQueue);

    protected override void OnInit() => AskForTime();

    protected override void OnLate()
    {
        if (!_isStale) return;
        _isStale = false;
        ShowTeams(RoleProbe.Instance.mTeam1, RoleProbe.Instance.mTeam2);
    }

    protected abstract void ShowTeams(List<Role> own, List<Role> enemy);

    protected void CreateQueue(Grid row, List<Role> team)
    {
        foreach (var old in row.Node.Children) old.Destroy();
        foreach (var member in GetTeamByRole(team))
            ChatHeroItem.Make(ChatHeroItem.Portrait, row, member.mEntity!).Clicked = OnClickItem;
        row.LayOut();
    }
}
