namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// The banner that counts commands in a row, and pops on every beat. It swoops in at the first, when fever begins, and at the tenth.
/// </summary>
public class ComboBanner : Component
{
    private const int TopCombo = 9;
    private const float Near = 30, RestSeconds = 2;

    // In a plain combo, in fever and at the top.
    private static readonly string[] combTexture = ["combo_plain", "combo_fever", "combo_top"];

    [Bound] public Label showFerverCount = null!;
    [Bound] public Picture _comboo = null!;

    /// <summary>The banner's pop, and the glow behind it in fever.</summary>
    [Bound] public Puppet combAni = null!, ferverAni = null!;

    /// <summary>Its places: out of sight, in a combo and in fever. When the play begins, they become poses.</summary>
    public List<Vector3> places = [];
    public ShowValue combValue = null!;

    /// <summary>The share of the way that it goes in a second.</summary>
    public float combSpeed = 4;

    /// <summary>Which of these places it makes for.</summary>
    public int combShowIndext;

    private PlayerControl army = null!;
    private bool isChangComb, isShowTopComb, _wasFever;
    private int _shown = -1;
    private float nextPlayerBg_HitTime;

    protected override void OnFirst()
    {
        army = DrumBox.Find<PlayerControl>()!;
        army.BeatEvent += Pulse;
        army.HitButtonEvent += Rest;
        combValue = Node.Add<ShowValue>();
        foreach (var place in places.Append(places[0]))
        {
            Node.Position = place;
            combValue.AddPoint();
        }
    }

    protected override void OnFrame()
    {
        var isTop = army.batterCount >= TopCombo;
        if ((army.isFerver && !_wasFever) || (isTop && !isShowTopComb)) isChangComb = true;
        (_wasFever, isShowTopComb) = (army.isFerver, isTop);
        _comboo.Name = combTexture[isTop ? 2 : army.isFerver ? 1 : 0];
        ferverAni.Node.Shown = army.isFerver;
        ShowCount();
        CheckComb();
    }

    private void CheckComb()
    {
        combShowIndext = !army.isBatter || isChangComb ? 0 : army.isFerver ? 2 : 1;
        var share = Now.GameStep * combSpeed * (isChangComb ? 3 : 1);
        Node.WorldPosition = Vector3.Lerp(Node.WorldPosition, combValue.showValue[combShowIndext].Position, Math.Clamp(share, 0, 1));
        if (Vector3.Distance(Node.Position, places[0]) < Near) isChangComb = false;
    }

    private void ShowCount()
    {
        var count = army.ferverCount + 1 + (army.isFerver ? 1000 : 0);
        if (count == _shown || !army.isBatter) return;
        _shown = count;
        showFerverCount.Text = (army.isFerver ? DisplayLanguage.Pick("热场", "Fever") : DisplayLanguage.Pick("连击", "Combo"))
            + $" ×{army.ferverCount + 1}";
    }

    // While the army answers a command, the banner rests.
    private void Pulse()
    {
        if (Now.Game >= nextPlayerBg_HitTime) combAni.Play("Take 001");
    }

    private void Rest(DrumsType _)
    {
        if (army.hitDrumsType >= 0) nextPlayerBg_HitTime = Now.Game + RestSeconds;
    }
}
