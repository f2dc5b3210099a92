namespace Lantern.Game.Features.Competition;

/// <summary>
/// The boss of a floor's land. Each handicap that is picked comes down to him on a thread, and makes him larger and brighter.
/// </summary>
public class TrialBoss : Component
{
    private const string Charm = "TrialCharm@01";
    private const float ReachX = 180, ReachY = 226, Growth = 0.18f, Seconds = 0.35f, Fall = 160;

    [Bound] public StageFigure figure = null!;
    [Bound] public Node charms = null!;
    [Bound] public Picture heat = null!;

    private readonly Dictionary<int, Node> _worn = [];
    private TrialLevelInfo _level = null!;

    [Op] public void OnTap() => figure.Act("attack");

    public void Init(TrialLevelInfo level)
    {
        _level = level;
        var foes = FightCardVo.FoesOf(level.trialLevelDB);
        if ((foes.Find(foe => foe.vocation == FoeDBNode.Vocation_Type.boss) ?? foes.LastOrDefault()) is not { } boss) return;
        figure.Show(boss.foeDB.PrefabName);
    }

    /// <summary>Shows the handicaps that are picked now. The boss is glad of each new one, and angry when one is taken away.</summary>
    public void Dress()
    {
        var picked = _level.currentPassiveSkill;
        var before = _worn.Count;
        foreach (var id in _worn.Keys.Except(picked).ToList()) TakeOff(id);
        foreach (var id in picked.Except(_worn.Keys).ToList()) PutOn(id);
        if (_worn.Count != before) figure.Act(_worn.Count > before ? "rightBtn" : "wrongBtn");

        var raised = _level.Handicapped(new FoeAttribueDBNode { Hp = 100, At = 1 });
        figure.Node.ScaleTo(new Vector3(1 + (raised.Hp / 100 - 1) * Growth), Seconds, Ease.OutBack);
        heat.Node.FadeTo(Math.Min((raised.At - 1) * 1.6f, 1), Seconds);
    }

    // Each handicap has its own place in the arch around the boss.
    private void PutOn(int id)
    {
        var places = _level.LevelSkill;
        var (sin, cos) = MathF.SinCos(MathF.PI * (0.06f + 0.88f * places.IndexOf(id) / Math.Max(places.Count - 1, 1)));
        var charm = GoodsLook.Make<PassiveSkillItem>(Charm, charms);
        charm.InitItem(new PassiveSkill(id));
        var place = new Vector3(-ReachX * cos, ReachY * sin, 0);
        (charm.Node.Name, charm.Node.Position, _worn[id]) = ($"charm{id}", place + Vector3.UnitY * Fall, charm.Node);
        charm.Node.MoveTo(place, Seconds, Ease.OutBack);
    }

    private void TakeOff(int id)
    {
        if (!_worn.Remove(id, out var charm)) return;
        charm.MoveTo(charm.Position + Vector3.UnitY * Fall * 2, Seconds, Ease.In);
        CommonTool.Destroy(charm, Seconds);
    }
}
