/*
 * Puts items into one container node and turns pages by moving that container. play has to come
 * first: it gathers and places the items and sets maxPage, which is 0 before that, so clicks do
 * nothing. play and both click handlers end in ShowPage, which moves the container and hands the
 * page's items to pageUpdate.
 */
namespace Lantern.Game.Ui;

/// <summary>The axis of a <see cref="PageChange"/>.</summary>
public enum PageChangeDirection { LEFT_RIGHT, UP_DOWN }

/// <summary>Lays items out in one strip and shows it page by page.</summary>
public class PageChange : Component
{
    /// <summary>When given, the strip is this item and its copies, <see cref="count"/> in all.</summary>
    [Bound] public Node? itemTarget;

    public float pageSize = 100;
    public int itemSize = 100;
    public PageChangeDirection direction;
    public Vector2 beginOffset;
    public bool mTween = true, mautoPlay;
    public float duration = 0.5f;
    public int count;
    public int currentPage = 1, maxPage;
    public List<Node> list = [];
    public Node? box;
    public Action<List<Node>>? pageUpdate;

    private bool Across => direction == PageChangeDirection.LEFT_RIGHT;

    public void play()
    {
        currentPage = 1;
        if (itemTarget is { } first) list = [first, .. Enumerable.Range(0, Math.Max(0, count - 1)).Select(_ => first.Copy(first.Parent))];
        if (list.Count == 0) return;

        if (!box.Alive()) box = new Node("box", list[0].Parent);
        foreach (var (i, item) in list.Index())
        {
            item.Put(box, Keep.Local);
            // With itemSize 100 and no offset, X runs 50, 150, 250 and Y runs 50, -50, -150.
            item.Position = Across
                ? item.Position with { X = itemSize / 2 + i * itemSize + beginOffset.X }
                : item.Position with { Y = itemSize / 2 - i * itemSize + beginOffset.Y };
        }
        // A partly filled last page counts: 5 items of 100 on pages of 200 give 2.5, so 3 pages.
        maxPage = (int)MathF.Ceiling(list.Count * itemSize / pageSize);
        ShowPage(1);
    }

    [Op] public void preClick(Node? gb = null) => ShowPage(currentPage - 1);
    [Op] public void nextClick(Node? gb = null) => ShowPage(currentPage + 1);

    /// <summary>
    /// Clearing maxPage makes ShowPage refuse later clicks; another play needs a new list or
    /// itemTarget.
    /// </summary>
    public virtual void dispose()
    {
        CommonTool.Destroy(box);
        (list, itemTarget, pageUpdate, maxPage) = ([], null, null, 0);
    }

    protected override void OnFirst()
    {
        if (mautoPlay) play();
    }

    private void ShowPage(int page)
    {
        if (page < 1 || page > maxPage || box == null) return;
        currentPage = page;
        var turned = pageSize * (page - 1);
        // The box moves against the strip: page 3 at size 200 puts it at X -400 or Y 400.
        var place = Across ? box.Position with { X = -turned } : box.Position with { Y = turned };
        if (mTween) box.MoveTo(place, duration);
        else box.Position = place;

        var perPage = (int)MathF.Ceiling(pageSize / itemSize);
        pageUpdate?.Invoke([.. list.Skip(perPage * (page - 1)).Take(perPage)]);
    }
}
