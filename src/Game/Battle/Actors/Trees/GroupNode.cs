/*
 * Loads a tree's XML, creates the face that the root's "ai" attribute names, binds it to the given
 * AI and builds the nodes against it, so that mExecute can run them until dispose drops the root.
 */
using System.Xml;
using System.Xml.Linq;

namespace Lantern.Game.Battle.Actors;

/// <summary>A tree of conditions and actions, read from the XML resource that a unit's value object names and run once a frame.</summary>
public class GroupNode
{
    private readonly BaseAIFace _obj;

    public GroupNode(RoleBaseAI ai) : this(ai, Read(ai.mRole?.mRoleVo?.ai ?? ""))
    {
    }

    public GroupNode(RoleBaseAI ai, string xml)
    {
        // A document type declaration makes the load throw.
        using var reader = XmlReader.Create(new StringReader(xml), new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit });
        var root = XElement.Load(reader);
        _obj = root.Attribute("ai")?.Value switch
        {
            nameof(RoleAIFace) => new RoleAIFace(),
            nameof(TeamAIFace) => new TeamAIFace(),
            var name => throw new InvalidDataException($"The AI tree names no known face: \"{name}\"."),
        };
        _obj.data = ai;
        // Nodes look up their methods while being built, so the face must have offered them in its
        // constructor.
        rootNode = new BaseNode(null, _obj, root);
    }

    public BaseNode? rootNode { get; private set; }

    public void mExecute() => rootNode?.execute();

    public virtual void dispose()
    {
        _obj.dispose();
        rootNode = null;
    }

    private static string Read(string resource) => Content.Text(resource) ?? throw new InvalidDataException($"No AI tree \"{resource}\".");
}
