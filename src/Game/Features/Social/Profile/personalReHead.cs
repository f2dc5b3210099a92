/*
 * Fills the grid with one item for each entry of PersonalInfo.Portraits. The index serves as the
 * portrait's id, so reordering that array changes what each id shows.
 */
namespace Lantern.Game.Features.Social;

/// <summary>The portraits to choose from.</summary>
public class personalReHead : PersonalBase
{
    [Bound] public Grid m_parent = null!;

    protected override void OnInit()
    {
        for (var id = 0; id < PersonalInfo.Portraits.Length; id++)
        {
            var item = ResourcesManager.Load(PersonalHeadItem.personalHeadItem)!;
            item.Put(m_parent.Node);
            item.Get<PersonalHeadItem>()!.Init(id);
        }
        m_parent.LayOut();
    }
}
