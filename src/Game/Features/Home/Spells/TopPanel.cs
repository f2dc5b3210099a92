/*
 * Scales a sprite along X to curr/sum, so 3 of 4 gives 0.75; a sum of 0 divides by 1.
 */
namespace Lantern.Game.Features.Home;

/// <summary>A plain bar with its figures.</summary>
public class TopPanel : Component
{
    [Bound] public Node ProgressSprite = null!;
    [Bound] public Label ProgressLabel = null!;

    public void setProgress(float curr, float sum)
    {
        ProgressSprite.Scale = new Vector3(curr / (sum == 0 ? 1 : sum), 1, 1);
        ProgressLabel.Text = $"{curr}/{sum}";
    }
}
