namespace Lantern.Game.BattleUi;

/// <summary>The title over a reward bar, between lines in the colour of the kind of level.</summary>
public class WinTitleArea : Component
{
    [Bound] public Label titleLabel = null!;
    [Bound] public List<Picture> lines = [];

    public void SetStyle(int type)
    {
        foreach (var line in lines) line.Name = "Line" + type;
    }
}
