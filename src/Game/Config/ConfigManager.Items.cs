/*
 * Looks up items and their effects, bags, drops, ways to get an item, shop goods, VIP levels,
 * recharges and sign-in rewards. Single rows come mostly through ScriptRows.Read, which is given
 * the dictionary for that kind of row. Shop goods come from the typed Tables instead, and the
 * number of VIP levels is asked of the script directly.
 */
namespace Lantern.Game.Config;

// Items, bags, drops, shops and what else is bought or given.
public partial class ConfigManager
{
    public readonly Dictionary<int, ItemDBNode> m_ItemDBNode = [];
    public readonly Dictionary<int, ItemEffectDBNode> m_ItemEffectDBNode = [];
    public readonly Dictionary<int, BagConfigDBNode> m_BagConfigDBNode = [];
    public readonly Dictionary<int, DropCheckDBNode> m_DropCheckDBNode = [];
    public readonly Dictionary<int, ItemDropDBNode> m_ItemDropDBNode = [];
    public readonly Dictionary<int, DescQualityDBNode> m_AllDescQualityDBNode = [];
    public readonly Dictionary<int, GetWayDBNode> m_GetWayDBNode = [];
    /// <summary>
    /// Groups the rows by id, so one id can have several ways. m_GetWayDBNode holds a single row
    /// for an id and is filled separately.
    /// </summary>
    public readonly Dictionary<int, List<GetWayDBNode>> m_GetWayDBNodeList = [];
    public readonly Dictionary<int, VipDBNode> m_VipDBNode = [];
    public readonly Dictionary<int, RechargeDBNode> m_RechargeDBNode = [];
    public readonly Dictionary<int, SignInDBNode> m_SignInDBNode = [];
    public readonly Dictionary<int, SignInRewardDBNode> m_SignInRewardDBNode = [];

    public ItemDBNode? GetItemDBNodeByID(int ID) => ScriptRows.Read(ID, m_ItemDBNode, "getItemDBNode", ByFight);

    /// <summary>
    /// For ids that arrive as text: converts the text and goes on through the overload for numbers,
    /// so both use the same dictionary.
    /// </summary>
    public ItemDBNode? GetItemDBNodeByID(string SID) => GetItemDBNodeByID(CommonTool.ToInt32(SID));

    /// <summary>
    /// No dictionary is handed over here, so do not count on m_ItemDBNode being complete after this
    /// call.
    /// </summary>
    public List<ItemDBNode>? GetAllItemDBNode() => GetAllDBNode<ItemDBNode>("getAllItemDBNode");

    public ItemEffectDBNode? GetItemEffectDBNode(int ID) => ScriptRows.Read(ID, m_ItemEffectDBNode, "GetItemEffectDBNode", ByConfig);

    /// <summary>
    /// This table is keyed by the column bagIndex, which has to be named for the read. The ID
    /// passed in is therefore a bag index.
    /// </summary>
    public BagConfigDBNode? GetBagDBNodeByID(int ID) =>
        ScriptRows.Read(ID, m_BagConfigDBNode, "getBagConfigDB", ByFight, keyColumn: "bagIndex");

    public DropCheckDBNode? getDropCheckById(int ID) => ScriptRows.Read(ID, m_DropCheckDBNode, "getDropCheck", ByConfig);

    public List<ItemDropDBNode>? GetAllItemDropDBNode() => WholeList(m_ItemDropDBNode, "getItemDropDBNode", "ItemDropDBNode");

    public DescQualityDBNode? GetDescQualityDBNode(int ID) =>
        ScriptRows.Read(ID, m_AllDescQualityDBNode, "GetDescQualityDBNode", ByFight);

    public GetWayDBNode? GetGetWayDBNode(int ID) => ScriptRows.Read(ID, m_GetWayDBNode, "getWayDBNode", ByConfig);

    public Dictionary<int, List<GetWayDBNode>> GetAllGetWayDBNode() =>
        WholeGrouped(m_GetWayDBNodeList, "GetAllGetWayDBNode", "GetWayDBNode", row => row.id);

    public ShopItemDBNode? GetShopItemDBNode(int ID) => Tables.Row<ShopItemDBNode>(ID);

    public VipDBNode? getVipDBNode(int ID) => ScriptRows.Read(ID, m_VipDBNode, "getVipDBNode", ByConfig);

    /// <summary>
    /// Asks the script on each call and keeps nothing. The first value of the answer is the length;
    /// a null answer is passed to AsInt as null, and any other answer must hold at least one value.
    /// </summary>
    public int GetVipLength() => ScriptSystem.AsInt(ScriptSystem.GetInstance().Call("getVipLevelLength")?[0]);

    public RechargeDBNode? GetRechargeDBNode(int ID) => ScriptRows.Read(ID, m_RechargeDBNode, "GetRechargeDBNode", ByFight);

    /// <summary>
    /// Uses the same dictionary as GetRechargeDBNode, so rows read singly and rows read as a whole
    /// table meet in m_RechargeDBNode.
    /// </summary>
    public List<RechargeDBNode>? GetAllRechargeDBNode() => WholeList(m_RechargeDBNode, "GetAllRechargeDBNode", "RechargeDBNode");

    public SignInDBNode? GetSignInDBNode(int ID) => ScriptRows.Read(ID, m_SignInDBNode, "GetSignInDBNode", ByFight);

    public SignInRewardDBNode? GetSignInRewardDBNode(int ID) =>
        ScriptRows.Read(ID, m_SignInRewardDBNode, "GetSignInRewardDBNode", ByFight);
}
