namespace Lantern.Game.Features.Partners;

/// <summary>One proposed star-up: the partner, its first two materials, and what it becomes.</summary>
public class PartnerOneKeyStarUpItem : Component
{
    [Bound] public Node nodeSource = null!, materialOne = null!, materialTwo = null!, nodeTarget = null!;
    [Bound] public Toggle toggleSelected = null!;

    public OneKeyStarUpMatch match;

    public bool selected => toggleSelected.Value;

    public void Init(OneKeyStarUpMatch match)
    {
        this.match = match;
        PartnerItem.Create(nodeSource).Init(match.source);
        foreach (var (place, material) in new[] { materialOne, materialTwo }.Zip(match.materials)) PartnerItem.Create(place).Init(material);
        PartnerItem.Create(nodeTarget).Init(match.target);
    }
}
