namespace Lantern.Game.Features.Economy;

/// <summary>A cell of a fair's gift, marked once the gift is taken.</summary>
public class SevenDayRewardItem : ItemIcon
{
    public const string Template = "SevenDayRewardItem@01";

    [Bound] public Node nodeReceived = null!;
}
