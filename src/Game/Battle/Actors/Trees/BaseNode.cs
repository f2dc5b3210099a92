/*
 * Builds a tree node from XML and runs it. The constructor sorts each entry into one of five lists
 * and recurses for child nodes, binding names to the face's methods as it goes. execute then tests
 * the conditions, runs the actions and descends, so parents act before their children.
 */
using System.Xml.Linq;

namespace Lantern.Game.Battle.Actors;

/// <summary>One node of an AI tree: when its conditions hold, it runs its actions and then its child nodes.</summary>
public class BaseNode
{
    private readonly List<BaseCondition> _groupConditions = [];
    private readonly List<BaseCondition> _selectConditions = [];
    private readonly List<BaseAction> _selectActions = [];
    private readonly List<BaseAction> _parallelActions = [];
    private readonly List<BaseNode> _childNodes = [];

    /// <summary>A faulty entry ends its list with a log line; the rest of the tree is built.</summary>
    public BaseNode(BaseNode? parent, BaseAIFace face, XElement element)
    {
        this.parent = parent;
        foreach (var list in element.Elements())
        {
            // The try surrounds one list, so entries read before the faulty one stay and the later
            // ones are dropped. A nested node catches its own faults in the same way.
            try
            {
                foreach (var entry in list.Elements())
                    Add(list.Name.LocalName, face, entry);
            }
            catch (InvalidDataException problem)
            {
                MyDebug.LogError($"{list.Name.LocalName}: {problem.Message}");
            }
        }
    }

    public BaseNode? parent { get; }

    public IReadOnlyList<BaseAction> getSelectActions => _selectActions;

    public IReadOnlyList<BaseCondition> getSelectConditions => _selectConditions;

    public IReadOnlyList<BaseCondition> getGroupConditions => _groupConditions;

    /// <summary>The node has run at least once.</summary>
    public bool executeResult { get; set; }

    public virtual void execute()
    {
        // All group conditions must hold, but one select condition is enough, and an empty list of
        // either kind does not block. Testing a condition also runs actions inside it, and both
        // tests stop early, so the order of entries matters.
        if (!_groupConditions.TrueForAll(Holds) || (_selectConditions.Count > 0 && !_selectConditions.Exists(Holds)))
            return;
        // One select action is drawn at random; the parallel actions below all run, in document
        // order.
        if (_selectActions.Count > 0)
            _selectActions[Chance.Int(0, _selectActions.Count)].execute();
        foreach (var action in _parallelActions)
            action.execute();
        foreach (var node in _childNodes)
            node.execute();
        // Nothing here clears this again, so a later run that fails its conditions leaves it true.
        executeResult = true;
    }

    private static bool Holds(BaseCondition condition) => condition.execute();

    private void Add(string list, BaseAIFace face, XElement entry)
    {
        switch (list)
        {
            case "groupConditions":
                _groupConditions.Add(new BaseCondition(face, entry));
                break;
            case "selectConditions":
                _selectConditions.Add(new BaseCondition(face, entry));
                break;
            case "selectActions":
                _selectActions.Add(new BaseAction(face, entry));
                break;
            case "parallelActions":
                _parallelActions.Add(new BaseAction(face, entry));
                break;
            case "childNodes":
                _childNodes.Add(new BaseNode(this, face, entry));
                break;
            default:
                throw new InvalidDataException($"A node has no list named {list}.");
        }
    }
}
