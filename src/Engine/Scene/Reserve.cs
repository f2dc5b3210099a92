namespace Lantern.Engine;

/// <summary>Spare copies of templates by pool name. After a second unused they are destroyed, ten at a time, down to a minimum.</summary>
public static class Reserve
{
    private static List<Stock> Stocks => Stage.Current.Service<List<Stock>>();

    /// <summary>Lets a pool copy a node, known there by its name without "(Clone)".</summary>
    public static void Make(string pool, Node template, int keep = 0)
    {
        var name = template.Name.Replace(Node.CloneMark, "");
        if (Stocks.Find(stock => stock.Pool == pool && stock.Name == name) is { } known) known.Template = template;
        else Stocks.Add(new Stock(pool, name, keep) { Template = template });
    }

    public static bool Has(string pool) => Stocks.Exists(stock => stock.Pool == pool);

    /// <summary>Destroys all copies of a pool, those in use too.</summary>
    public static void Drop(string pool)
    {
        foreach (var stock in Stocks.FindAll(stock => stock.Pool == pool))
        {
            Stocks.Remove(stock);
            foreach (var copy in stock.Taken.Concat(stock.Spare.Select(spare => spare.Copy))) copy.Destroy();
        }
    }

    /// <summary>A shown copy, spare or new. Null if the pool does not know the template.</summary>
    public static Node? Take(string pool, string template)
    {
        var name = template.Replace(Node.CloneMark, "");
        if (Stocks.Find(stock => stock.Pool == pool && stock.Name == name) is not { } stock) return null;
        stock.Spare.RemoveAll(spare => !spare.Copy.Alive());
        stock.Taken.RemoveAll(copy => !copy.Alive());
        Node copy;
        if (stock.Spare is [.., var last])
        {
            stock.Spare.RemoveAt(stock.Spare.Count - 1);
            copy = last.Copy;
        }
        else
        {
            copy = stock.Template.Copy();
            copy.Name = name + Node.CloneMark;
        }
        stock.Taken.Add(copy);
        copy.Shown = true;
        return copy;
    }

    /// <summary>Hides a copy until it is taken again. A node that no pool gave out is destroyed.</summary>
    public static void Return(Node copy)
    {
        if (Stocks.Find(stock => stock.Taken.Contains(copy)) is { } stock) stock.PutBack(copy);
        else if (!Stocks.Exists(other => other.Spare.Exists(spare => spare.Copy == copy))) copy.Destroy();
    }

    public static void ReturnAll(string pool)
    {
        foreach (var stock in Stocks.FindAll(stock => stock.Pool == pool))
            foreach (var copy in stock.Taken.ToArray()) stock.PutBack(copy);
    }
}

/// <summary>The copies of one template in one pool.</summary>
internal sealed class Stock(string pool, string name, int keep)
{
    private const float IdleSeconds = 1;
    private const int AtOnce = 10;

    private float _restsUntil;

    public string Pool => pool;
    public string Name => name;
    public required Node Template { get; set; }
    public List<Node> Taken { get; } = [];
    public List<(Node Copy, float Since)> Spare { get; } = [];

    public void PutBack(Node copy)
    {
        Taken.Remove(copy);
        copy.Shown = false;
        copy.Put(null, Keep.Local);
        Spare.Add((copy, Now.Game));
        copy.Stage.Agenda.Add(null, Thin, IdleSeconds, 0);
    }

    private void Thin()
    {
        bool OneTooMany() => Spare.Count > 0 && Spare.Count + Taken.Count > keep && Now.Game - Spare[0].Since >= IdleSeconds - 0.001f;
        if (Now.Game < _restsUntil) return;
        for (var gone = 0; OneTooMany(); gone++)
        {
            if (gone == AtOnce)
            {
                _restsUntil = Now.Game + IdleSeconds / 2;
                Stage.Current.Agenda.Add(null, Thin, IdleSeconds, 0);
                return;
            }
            Spare[0].Copy.Destroy();
            Spare.RemoveAt(0);
        }
    }
}
