namespace Lantern.Game.Battle.Actors;

/// <summary>The conditions and actions that an AI tree may name, bound to one unit's AI.</summary>
public abstract class BaseAIFace
{
    private readonly Dictionary<string, Func<bool>> _methods = [];

    public RoleBaseAI? data { protected get; set; }

    public Func<bool>? Find(string name) => _methods.GetValueOrDefault(name);

    public virtual void dispose() => data = null;

    /// <summary>Lets trees ask these by their method names.</summary>
    protected void Offer(params Func<bool>[] conditions)
    {
        foreach (var condition in conditions)
            _methods[condition.Method.Name] = condition;
    }

    /// <summary>Lets trees run these by their method names.</summary>
    protected void Offer(params Action[] actions)
    {
        foreach (var action in actions)
        {
            _methods[action.Method.Name] = () =>
            {
                action();
                return true;
            };
        }
    }
}
