namespace Lantern.Game.BattleUi;

/// <summary>A unit's head in a round frame that tells its quality.</summary>
public class BattleHeadIcon : Component
{
    [Bound] public Picture _iconTexture = null!, _iconBG = null!, rim = null!;

    public void Init(string iconName, int qualiteID)
    {
        (_iconTexture.Name, _iconBG.Name) = (iconName, $"avatar_{qualiteID}");
        rim.Name = _iconBG.Name + "_rim";
    }
}
