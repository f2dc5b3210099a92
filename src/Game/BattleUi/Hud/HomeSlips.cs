namespace Lantern.Game.BattleUi;

/// <summary>
/// After a passed quiz, a slip hangs over each foe but the leader. A foe whose slip is dragged away goes home; a key does the same for the
/// first one. The fight waits until the player has chosen a foe, or none. When no more may be sent home, the other slips vanish.
/// </summary>
public class HomeSlips : Component
{
    private const string Template = "HomeSlip@01", Key = "H";

    /// <summary>How far a slip can be dragged, and how high over its foe it hangs.</summary>
    private static readonly Vector3 Reach = new(420, 260, 0), Above = new(0, 50, 0);

    /// <summary>A flying foe's slip hangs in front of it, clear of automatic drum and feats above, and of the units below.</summary>
    private const float Highest = HudEdge.Low - 72, BeforeFlyer = 96;

    /// <summary>How far from the edge of the screen a slip hangs before the player is asked to choose.</summary>
    private const float InSight = 160;

    /// <summary>What Yuanxiao says while the fight waits, the hand that drags a slip, and the key's name on the first slip.</summary>
    [Bound] public Node question = null!, hand = null!, keyCap = null!;

    /// <summary>The level where the player last chose to keep all foes. There the fight does not wait again.</summary>
    [Lasts(One.Login)] private static int _keptAllAt;

    private static int CurrentLevel => LevelSelectModelVo.Instance.getCurrentLevelId();

    private static int Allowed => LevelSelectModelVo.Instance.RecordOf(CurrentLevel).editCount;

    private readonly List<MyUIDragDropItem> _slips = [];
    private bool _wasAsked;

    private MyUIDragDropItem? First => _slips.Find(slip => slip.Alive() && slip.Node.Shown);

    /// <summary>The fight goes on with all foes. Their slips stay.</summary>
    [Op]
    public void OnKeepAll()
    {
        _keptAllAt = CurrentLevel;
        GoOn();
    }

    private void GoOn()
    {
        question.Shown = hand.Shown = false;
        FightTime.Release(this);
    }

    protected override void OnShown() => Keys.Pressed.Add(OnKeyPressed);

    protected override void OnHidden()
    {
        Keys.Pressed.Remove(OnKeyPressed);
        GoOn();
    }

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
            PointAt(First);
            return;
        }
        TakeAway();
    }

    private void TakeAway()
    {
        foreach (var slip in _slips.Where(slip => slip.Alive())) slip.Node.Destroy();
        keyCap.Shown = Enabled = false;
        GoOn();
    }

    private void PointAt(MyUIDragDropItem? first)
    {
        keyCap.Shown = first is { IsHeld: false };
        hand.Shown = question.Shown && !_slips.Exists(slip => slip.Alive() && slip.IsHeld);
        if (first == null) return;
        keyCap.Position = hand.Position = first.Node.Position;
        if (first.Node.Position.X > Stage.Width / 2 - InSight || GuideVo.IsAnyPlaying || !FightTime.IsFollowed(this)) return;
        if (_wasAsked || _keptAllAt == CurrentLevel) return;
        _wasAsked = question.Shown = true;
        FightTime.Hold(this);
    }

    private void OnKeyPressed(string key)
    {
        if (key == Key && Allowed > 0 && FightTime.IsFollowed(this)) First?.TakeTargetAway();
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
