namespace Lantern.Game.BattleUi;

/// <summary>The bar at the top: the life of the level's chief foe or, where none stands out, of all foes together.</summary>
public class ChiefFoeBar : Component
{
    private static readonly (FoeDBNode.Vocation_Type Vocation, string Chinese, string English)[] Ranks =
    [
        (FoeDBNode.Vocation_Type.boss, "首领", "Boss"),
        (FoeDBNode.Vocation_Type.captain, "队长", "Captain"),
        (FoeDBNode.Vocation_Type.elite, "精英", "Elite"),
    ];

    [Bound] public Node bar = null!;
    [Bound] public Label foeName = null!, rank = null!;
    [Bound] public Picture head = null!, life = null!;
    [Bound] public BloodSlider trail = null!;

    private List<Role> _foes = [];
    private Role? _face;
    private bool _hasChief;
    private int _shownCount;

    protected override void OnFrame()
    {
        // When time is up, the foes are removed from the fight; the bar keeps showing the life that they had left.
        if (FightManager.Current?.foesLifeAtTimeOut != null) return;
        if (_foes.Count == 0) Choose();
        else if (!_hasChief) Recount();
        var (left, most, standing) = (0f, 0f, 0);
        foreach (var foe in _foes)
        {
            if (foe.Unit() is not { foeData.attribute_FoeData: { foeAttribute: { } row } attributes } unit) continue;
            if (!unit.isDead()) (left, standing) = (left + row.Hp, standing + 1);
            most += attributes.maxLife;
        }
        if (most <= 0) return;
        life.Amount = left / most;
        trail.SetValue(left / most);
        if (!_hasChief && standing != _shownCount)
        {
            rank.Text = "× " + (_shownCount = standing);
            if (!Stands(_face) && _foes.Find(Stands) is { } next) ShowFace(next);
        }
        if (_hasChief && standing == 0) Choose();       // the chief has fallen, and the bar shows the others
    }

    /// <summary>Foes may arrive later, or change sides.</summary>
    private void Recount()
    {
        _foes.RemoveAll(foe => foe.Alive() && foe.IsOwnSide);
        foreach (var foe in FightManager.Current?.enemys ?? [])
            if (!_foes.Contains(foe) && Counts(foe)) _foes.Add(foe);
    }

    private static bool Counts(Role foe) =>
        RowOf(foe) != null && !Scene.isInvalidEntity(foe.mEntity) && foe.Unit()?.isDead() != true;

    private static FoeDBNode? RowOf(Role foe) => foe.foeControl?.foeData?.basic_FoeData;

    private void Choose()
    {
        if (FightManager.Current is not { isFighting: true, enemys: { } side }) return;
        _foes = [.. side.Where(Counts)];
        if (_foes.Count == 0) return;

        var chief = Chief();
        _hasChief = chief != null;
        (_foes, foeName.Text, rank.Text) = chief ?? (_foes, DisplayLanguage.Pick("对手", "Foes"), "");
        ShowFace(_foes[0]);
        bar.Shown = true;
    }

    private static bool Stands(Role? foe) => foe.Alive() && foe.Unit()?.isDead() == false;

    private void ShowFace(Role foe)
    {
        _face = foe;

        // A building uses a foe's row for its life, but has a picture of its own.
        if (foe.Node.Get<StopWallToRole>()?.Perfect?.Below<Part>(hidden: true) is [var building, ..])
            (head.Image, head.Fit) = (building.Image, true);
        else head.Name = RowOf(foe)!.IconID.ToString();
    }

    private (List<Role> Foes, string Name, string Rank)? Chief()
    {
        // The units that a camp sends out come and go; it is the camp that has to fall.
        if (_foes.Find(foe => foe.Node.Get<CampGear>() != null) is { } camp)
            return ([camp], DisplayLanguage.Pick("营帐", "Camp"), $"Lv {camp.Level()}");
        foreach (var (vocation, chinese, english) in Ranks)
        {
            if (_foes.Find(foe => RowOf(foe)!.VocationType == (int)vocation) is { } chief)
                return ([chief], this.GetText(RowOf(chief)!.NameID), $"{DisplayLanguage.Pick(chinese, english)} · Lv {chief.Level()}");
        }
        return null;
    }
}
