namespace Lantern.Game.Features.MainCity;

/// <summary>The bar of the player's city buffs: four at a time, with arrows to the rest. It also notices when one has run out.</summary>
public class BuffModel : Component
{
    [Bound] public Node LeftArrow = null!, RightArrow = null!;
    [Bound] public List<BuffItem> slots = [];
    [Bound] public BuffDesDialog dialog = null!;

    /// <summary>The place in the list of the buff in the first slot.</summary>
    public int begIdx;

    /// <summary>The timed buff that ends next, and when.</summary>
    public int nearOverID;
    public long nearOverTime = long.MaxValue;

    [Op] public void clickLeft() => Scroll(-1);
    [Op] public void clickRight() => Scroll(1);

    public void refreshUI(object? _ = null)
    {
        var buffs = GodTreeModule.BuffList
            .Select(buff => (Row: SkillSystem.getInstance.getBuffDBNodeByID(buff.Key)!, buff.Value.End, buff.Value.Count))
            .Where(buff => buff.Row != null).ToList();
        begIdx = Math.Clamp(begIdx, 0, Math.Max(buffs.Count - slots.Count, 0));
        foreach (var (place, slot) in slots.Index())
        {
            if (buffs.ElementAtOrDefault(begIdx + place) is ({ } row, var end, var count)) slot.refresh(row, count, end);
            else slot.reset();
        }
        (LeftArrow.Shown, RightArrow.Shown) = (begIdx > 0, begIdx + slots.Count < buffs.Count);
        (nearOverTime, nearOverID) = buffs.Where(buff => buff.Row.getEndFlag(1)).Select(buff => (buff.End, buff.Row.Id))
            .Append((long.MaxValue, 0)).Min();
    }

    protected override void OnShown()
    {
        DispatchMethod.registerEvent(HomeEvents.Refresh_Buff_List, refreshUI);
        refreshUI();
    }

    protected override void OnHidden() => DispatchMethod.removeEvent(HomeEvents.Refresh_Buff_List, refreshUI);

    protected override void OnFrame()
    {
        if (GodTreeModule.getSeverTime() < nearOverTime) return;
        nearOverTime = long.MaxValue;
        DispatchMethod.dispatchEvent(MainCityEvents.User_Remove_Buff, nearOverID);
    }

    private void Scroll(int step)
    {
        begIdx += step;
        refreshUI();
    }
}
