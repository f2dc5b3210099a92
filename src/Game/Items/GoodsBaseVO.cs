namespace Lantern.Game.Items;

/// <summary>The base of every goods record.</summary>
public abstract class GoodsBaseVO
{
    /// <summary>The fields of the bag stream that the record was last built from, kept so that it can be copied.</summary>
    public List<string> originDatas = [];

    /// <summary>Binds the record to the item row of that id.</summary>
    public abstract void InitConfig(int ID);
}
