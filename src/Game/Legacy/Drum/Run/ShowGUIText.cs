namespace Lantern.Game.Legacy.Drum;

/// <summary>The numbers that rise from a unit when its life changes: red for damage, green for healing.</summary>
public class ShowGUIText : Component
{
    private const float FirstScale = 0.3f;
    private static readonly Color Hurt = Color.Parse("FF6A4A"), Healed = Color.Parse("7CE6A0");

    /// <summary>A number's life in seconds, and how far it rises in it.</summary>
    public float showTime = 1, upSpeed = 50;

    /// <summary>How far beside the unit numbers may begin.</summary>
    public float randomRange = 60;

    private readonly List<(Node Label, float EndTime)> showHurt = [];

    public void SetShowHurt(Node target, float amount)
    {
        var label = Content.Make("DrumNumber@01", Node)!;
        var world = DrumBox.Find<MainCamera>()!.Node.Get<Camera>()!;
        label.WorldPosition = UIManager.Instance.UICamera!.ToWorld(world.ToScreen(target.WorldPosition)) with { Z = 0 };
        label.Position += new Vector3(randomRange * 0.1f * Chance.Int(-5, 5), randomRange * 0.1f * Chance.Int(0, 10) + 100, 0);
        label.Scale = new Vector3(FirstScale);
        var text = label.Get<Label>()!;
        text.Text = amount.ToString("+0.#;-0.#;+0", System.Globalization.CultureInfo.InvariantCulture);
        text.Color = amount >= 0 ? Healed : Hurt;
        showHurt.Add((label, Now.Game + showTime));
    }

    protected override void OnFrame()
    {
        var share = Now.GameStep / showTime;
        for (var i = showHurt.Count - 1; i >= 0; i--)
        {
            var (label, endTime) = showHurt[i];
            if (Now.Game > endTime)
            {
                label.Destroy();
                showHurt.RemoveAt(i);
                continue;
            }
            label.Position += new Vector3(0, share * upSpeed, 0);
            label.Scale += new Vector3(share * (1 - FirstScale));
        }
    }
}
