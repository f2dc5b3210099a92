namespace Lantern.Game.Features.Army;

/// <summary>The card of a unit that has just joined.</summary>
public class ExtractNPC : Component
{
    [Bound] public Picture frame = null!, head = null!;
    [Bound] public Label unitName = null!;

    public void Init(MonsterDBNode row) =>
        (frame.Name, head.Name, unitName.Text) = ($"BQitem{row.quality - 1}", $"{row.iconID}", this.GetText(row.nameID));
}
