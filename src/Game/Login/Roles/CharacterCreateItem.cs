/*
 * Holds a card's race number and look; a click hands the number to the CharacterCreatePanel above,
 * which then calls SetSelected on all cards.
 */
namespace Lantern.Game.Login;

/// <summary>The card of one race.</summary>
public class CharacterCreateItem : Component
{
    [Bound] public Node nodeNotSelected = null!, nodeSelected = null!;

    public int race;

    public void Init(int raceId) => race = raceId;

    public void SetSelected(bool selected)
    {
        nodeSelected.Shown = selected;
        nodeNotSelected.Shown = !selected;
    }

    [Op] public void OnClick() => Node.Above<CharacterCreatePanel>()?.OnClickRaceItem(race);
}
