namespace Lantern.Game.BattleUi;

/// <summary>One kind of buff over a monster on the map: its icon, and how many there are.</summary>
public class MonsterBuffItem : Component
{
    /// <summary>The ending of an icon's broken form.</summary>
    public const string ICONBRENAKEND = "Bre";

    private const float FlightSeconds = 0.7f;
    private static readonly Vector3 Flight = new(0, 40, 0);

    [Bound] public Picture buffIcon = null!;
    [Bound] public Label numLabel = null!;
    public string iconName = "";

    private int _num;

    public static string IconOf(int subType) => subType switch { 1 => "Atk", 2 => "Def", 3 => "Hp", _ => "" };

    public void SetBuffInfo(string icon, int count)
    {
        (iconName, _num) = (icon, count);
        buffIcon.Name = icon;
        buffIcon.Node.Shown = numLabel.Node.Shown = count > 0;
        numLabel.Text = $"{count}";
    }

    /// <summary>The count drops by one, and a broken icon flies off.</summary>
    public void SetFirtAniStep()
    {
        SetSecondAniStep(SetCloneFirstStep());
        SetBuffInfo(iconName, _num - 1);
    }

    private Node SetCloneFirstStep()
    {
        var shard = buffIcon.Node.Copy(Node);
        shard.Get<Picture>()!.Name = iconName + ICONBRENAKEND;
        return shard;
    }

    private static void SetSecondAniStep(Node shard)
    {
        shard.MoveTo(shard.Position + Flight, FlightSeconds);
        shard.FadeTo(0, FlightSeconds, Ease.In);
        shard.Destroy(FlightSeconds);
    }
}
