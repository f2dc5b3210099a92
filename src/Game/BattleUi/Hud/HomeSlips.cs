namespace Lantern.Game.BattleUi;

/// <summary>
/// After a passed quiz, a slip hangs over each foe but the leader. A foe whose slip is dragged away goes home. When no more may be
/// sent home, the other slips vanish.
/// </summary>
public class HomeSlips : Component
{
    private const string Template = "HomeSlip@01";

    /// <summary>How far a slip can be dragged, and how high over its foe it hangs.</summary>
    private static readonly Vector3 Reach = new(420, 260, 0), Above = new(0, 50, 0);

    /// <summary>A flying foe's slip hangs in front of it, clear of automatic drum and feats above, and of the units below.</summary>
    private const float Highest = HudEdge.Low - 72, BeforeFlyer = 96;

    private static int Allowed => LevelSelectModelVo.Instance.RecordOf(LevelSelectModelVo.Instance.getCurrentLevelId()).editCount;

    private readonly List<MyUIDragDropItem> _slips = [];

    protected override void OnFrame()
    {
        // On a road the foes come a moment later, and walk in.
        if (FightManager.Current is not { isFighting: true, enemys.Count: > 0 } fight)
        {
            if (_slips.Count > 0) TakeAway();       // the fight is over
            return;
        }
        if (_slips.Count == 0 && Allowed > 0) HandOut(fight.enemys);
        if (Allowed > 0 && _slips.Count > 0)
        {
            foreach (var slip in _slips.Where(slip => slip.Alive() && !slip.IsHeld))
            {
                if (slip.target.Alive() && slip.target.Get<FoeControl>()?.isDead() == false) Hang(slip);
                else slip.Node.Destroy();
            }
            return;
        }
        TakeAway();
    }

    private void TakeAway()
    {
        foreach (var slip in _slips.Where(slip => slip.Alive())) slip.Node.Destroy();
        Enabled = false;
    }

    private void HandOut(List<Role> foes)
    {
        var leader = foes.MaxBy(foe => foe.foeControl?.foeData?.attribute_FoeData.maxLife);
        foreach (var foe in foes.Where(foe => foe != leader))
        {
            var slip = Content.Make(Template, Node)!.Get<MyUIDragDropItem>()!;
            slip.target = foe.Node;
            Hang(slip);
            _slips.Add(slip);
        }
    }

    private void Hang(MyUIDragDropItem slip)
    {
        var place = slip.target!.Need<Role>().HeadIn(Node) + Above;
        slip.Node.Position = place.Y > Highest ? new Vector3(place.X - BeforeFlyer, Highest, place.Z) : place;
        slip.Node.Shown = MathF.Abs(place.X) < Stage.Width / 2;         // no slip for a foe that is still off the screen
        (slip.ClampPosition1, slip.ClampPosition2) = (slip.Node.Position, slip.Node.Position + new Vector3(-Reach.X, Reach.Y, 0));
    }
}
