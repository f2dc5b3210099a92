namespace Lantern.Game.Ui;

/// <summary>A number drawn as a row of figure pictures.</summary>
public class Numbers : Component
{
    public const string NUMBER_PATH = "Number@01";

    [Bound] public Grid m_UIGrid = null!;

    public readonly List<Picture> m_Nums = [];

    /// <summary>Negative values are ignored.</summary>
    public int Value
    {
        get;
        set
        {
            if (value >= 0) SetNumbers(field = value);
        }
    }

    public void SetNumbers(int num)
    {
        var figures = num.ToString();
        while (m_Nums.Count < figures.Length)
        {
            m_Nums.Add(ResourcesManager.Load(NUMBER_PATH)!.Get<Picture>()!);
            m_Nums[^1].Node.Put(m_UIGrid.Node);
        }
        foreach (var spare in m_Nums[figures.Length..]) spare.Node.Destroy();
        m_Nums.RemoveRange(figures.Length, m_Nums.Count - figures.Length);
        foreach (var (place, picture) in m_Nums.Index()) picture.Name = figures[place].ToString();
        Reposition();
    }

    public void Reposition() => m_UIGrid.LayOut();

    public void SetAlpha(float alpha) => m_Nums.ForEach(picture => picture.Alpha = alpha);
}
