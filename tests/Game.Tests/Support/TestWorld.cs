namespace Lantern.Game.Tests;

/// <summary>The world without a server: real maps and property templates, fed with the frames that a server would write.</summary>
public sealed class TestWorld
{
    public const long PlayerId = 7;

    private readonly SocketMsgList _queue;

    public TestWorld()
    {
        var node = new Node("World");
        if (!LoopListener.getInstance.Alive()) node.Add<LoopListener>();
        if (SceneManager.getInstance() == null)
        {
            node.Add<GameSystem>();
            node.Add<SceneManager>();
            node.Add<SceneSystem>();
        }
        ScriptSystem.GetInstance();
        _queue = new SocketMsgList();
    }

    public static Scene Map(int id) => SceneManager.getInstance()!.getScene(id)!;

    /// <summary>The property that puts a unit on a map.</summary>
    public static (string, object) On(int map) => (PropIDType.UNIT_SCENE, (long)map << 16);

    /// <summary>The property that makes a unit stand on the tile of a point.</summary>
    public static (string, object) At(int map, float x, float y)
    {
        var tile = Map(map).scenePoint3DToTile(new Vector3(x, y, 0));
        return (PropIDType.UNIT_POS, UnitPath.Standing(new MapTile((short)tile.X, (short)tile.Y)));
    }

    public static List<PropertyValue> Values(params (string Name, object Value)[] properties)
    {
        var factory = EntityFactory.getInstance();
        var (ids, template) = (factory.getEntityNamePropMapping(1)!, factory.getEntityPropTemplate(1)!);
        return [.. properties.Select(each => new PropertyValue(ids[each.Name], (string)template[ids[each.Name]]["type"]!, each.Value))];
    }

    /// <summary>Lets the local player arrive in the middle of the city.</summary>
    public PlayerEntity Login(params (string, object)[] properties) => (PlayerEntity)Enter(PlayerId, UnitKind.Player,
        [On(SceneManager.MainMap), At(SceneManager.MainMap, 1280, 760), (PropIDType.ROLE_MOVE_SPEED, 200), .. properties]);

    public Entity Enter(long id, UnitKind kind, params (string, object)[] properties)
    {
        Receive(frame => frame.Enter(id, kind, Values(properties)));
        return EntityManager.getInstance().getEntity(id)!;
    }

    public void Update(long id, params (string, object)[] properties) => Receive(frame => frame.Update(id, Values(properties)));

    /// <param name="cut">How many bytes are lost from the end of the frame.</param>
    public void Receive(Action<PropertyFrame> write, int cut = 0)
    {
        var frame = new PropertyFrame(1);
        write(frame);
        var bytes = frame.Written[..^cut].ToArray();
        BitConverter.TryWriteBytes(bytes, bytes.Length);
        _queue.msgProc(BaseMsg.Parse(bytes));
    }

    /// <summary>Gives an entity the actor that the stage would build for it.</summary>
    public static Role GiveActor(Entity entity, Node? space = null, int model = 1001)
    {
        var role = Content.Make($"Role_{model}@01", space)!.Get<Role>()!;
        role.mEntity = entity;
        role.mRoleVo =
            new RoleVo { id = entity.m_unitID, team = entity.getTowards(), dbId = entity.getDBID(), maxHp = 100, currentHp = 100 };
        entity.mRole = role;
        return role;
    }

    /// <summary>Notes the names of these events, in the order in which they are raised.</summary>
    public static List<string> Listen(params string[] names)
    {
        var heard = new List<string>();
        foreach (var name in names) DispatchMethod.registerEvent(name, _ => heard.Add(name));
        return heard;
    }
}
