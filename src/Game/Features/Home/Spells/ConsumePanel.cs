namespace Lantern.Game.Features.Home;

/// <summary>What learning a spell takes: goods and abilities. A tap on one explains it.</summary>
public class ConsumePanel : Component
{
    [Bound] public Grid cells = null!;
    [Bound] public SkillDesSprite DesSprite = null!;

    public void refresh(OrderedDictionary<int, int> map, (int Mode, float Value) pair)
    {
        closeDes();
        foreach (var old in cells.Node.Children) old.Destroy();
        foreach (var (key, need) in map.Where(entry => entry.Value >= 1))
        {
            var item = ResourcesManager.Load(ConsumeItem.Template)!.Get<ConsumeItem>()!;
            item.Node.Put(cells.Node);
            item.DesSprite = DesSprite;
            if ((BuffPropType)key is BuffPropType.comparison or BuffPropType.sentence) item.refresh((BuffPropType)key, need);
            else item.refresh(ConfigManager.Instance.GetItemDBNodeByID(key), need, pair);
        }
        cells.LayOut();
    }

    [Op] public void closeDes() => DesSprite.Node.Shown = false;
}
