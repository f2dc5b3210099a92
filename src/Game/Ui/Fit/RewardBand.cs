namespace Lantern.Game.Ui;

/// <summary>The band on which rewards are shown.</summary>
public static class RewardBand
{
    private const float RowHeight = 232, ButtonGap = 10;

    /// <summary>Makes it no higher than one row needs. The rewards stay in its middle, and the button below it.</summary>
    public static void FitOneRow(Picture band, Node rewards, Node button)
    {
        var less = band.Height - RowHeight;
        band.Height = RowHeight;
        band.Node.Position += new Vector3(0, less / 2, 0);
        rewards.Position += new Vector3(0, less / 2, 0);
        button.Position += new Vector3(0, less - ButtonGap, 0);
    }
}
