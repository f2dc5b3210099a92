namespace Lantern.Game.Ui;

/// <summary>Gives the radial fills of other pictures the same cut angle as a target's, whatever their shapes.</summary>
public class RoundCut : Component
{
    [Bound] public Picture m_target = null!;
    [Bound] public List<Picture> m_onelseList = [];

    public float CurrValue = -1;                    // the target's fill that the others follow now

    public void SetInit()
    {
        CurrValue = m_target.Amount;
        var cut = 1 - m_target.Amount;
        var quarter = (int)(4 * cut);
        var slope = MathF.Tan(MathF.Tau * (cut % 0.25f));
        foreach (var picture in m_onelseList)
        {
            var stretch = quarter % 2 == 1 ? picture.Width / picture.Height : picture.Height / picture.Width;
            picture.Amount = 1 - quarter / 4f - MathF.Atan(slope * stretch) / MathF.Tau;
        }
    }

    protected override void OnFrame()
    {
        if (m_target.Amount != CurrValue) SetInit();
    }
}
