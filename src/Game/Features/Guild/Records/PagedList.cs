namespace Lantern.Game.Features.Guild;

/// <summary>A list that comes page by page: the request names how many entries are held, and an empty page ends it.</summary>
public class PagedList<T>(string request, Func<T, int> idOf)
{
    public List<T> Items { get; } = [];
    public bool IsDone { get; set; }

    public void Clear()
    {
        Items.Clear();
        IsDone = false;
    }

    public void Restart()
    {
        Clear();
        AskForMore();
    }

    public void AskForMore()
    {
        if (!IsDone) DispatchMethod.dispatchEvent(request, Items.Count);
    }

    public void Add(List<T> page)
    {
        IsDone = page.Count == 0;
        Items.AddRange(page.ExceptBy(Items.ConvertAll(item => idOf(item)), idOf));
    }

    public void Remove(int id) => Items.RemoveAll(item => idOf(item) == id);

    public void ShowIn(LoopPool list)
    {
        list.m_function = AskForMore;
        list.Show(Items);
    }
}
