/*
 * Draws one star box on the map and reports taps on it. InitBoxSprite must come before ResetStar,
 * which compares the total with the stored limit. A tap sends the index to LevelSelectPanel, which
 * opens the reward page.
 */
namespace Lantern.Game.Features.Campaign;

/// <summary>One of a chapter's three star boxes. A tap shows what is in it.</summary>
public class LevelTreasureBox : Component
{
    private static readonly string[] Sizes = ["small_", "middle_", "big_"];

    [Bound] public Picture m_boxSp = null!;
    [Bound] public Node m_effectGo = null!;
    [Bound] public Label m_needed = null!;
    public int _limit_star, _index;

    private const int MoreStarsText = 170031;

    private int _missing;

    /// <summary>
    /// Too few stars outrank a claim. Index 1, reached but unclaimed, gives "middle_opening"; an
    /// index outside 0 to 2 throws.
    /// </summary>
    public static string PictureOf(int index, bool isReached, bool isClaimed) =>
        Sizes[index] + (!isReached ? "locked" : isClaimed ? "opened" : "opening");

    public void InitBoxSprite(int starsNeeded, int index) => (_limit_star, _index, m_needed.Text) = (starsNeeded, index, $"{starsNeeded}");

    public void ResetStar(int total, bool isClaimed)
    {
        SetBoxSprite(total >= _limit_star, isClaimed);
        _missing = _limit_star - total;
        m_effectGo.Shown = total >= _limit_star && !isClaimed;
    }

    private void SetBoxSprite(bool isReached, bool isClaimed) => m_boxSp.Name = PictureOf(_index, isReached, isClaimed);

    [Op]
    public void OnClickBox()
    {
        DispatchMethod.dispatchEvent(CampaignEvents.UI_OPEN_BOX_REWARD, _index);
        // With 12 needed and 9 earned, the tip names 3; at zero or below there is none.
        if (_missing > 0) Tips.CreateTipsText(this.GetText(MoreStarsText, 0, _missing));
    }
}
