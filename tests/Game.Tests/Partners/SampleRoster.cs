namespace Lantern.Game.Tests;

/// <summary>A player of level 30 without a server, whose partners the test hands over through the bag stream.</summary>
public static class SampleRoster
{
    // Lian and Ajia are jade, Dafu plain, Axing azure, Ahu plum and Heming a flame. Lian, Dafu and Axing are of one people.
    public const int Lian = 3011, Dafu = 3012, Axing = 3014, Ajia = 3022, Ahu = 3023, Heming = 3043;
    public const int Ticket = 400007, Moonstone = 400002, Dust = 400005;

    public static PartnerBagVo Roster => PartnerBagVo.Instance;

    public static void Begin()
    {
        new TestWorld().Login((PropIDType.ROLE_LEVEL, 30), (PropIDType.PLAYER_GOLD, 5000), (PropIDType.PLAYER_MONEY, 1200),
            (PropIDType.PLAYER_BAG_BIG_LIMIT, "{[8]=100}"),
            (PropIDType.PLAYER_PARTNER_COLLECT_INFO, "{[3011]=1,[3023]=0,[3012]=0,[3014]=1}"));
        _ = (new BagModule(), new PartnerBagModule(), new PickCardModule(), new RedPointManager());
        Roster.OnGetParterCollectInfo();
        SoulMasterVo.Instance.SetRank(4);
        for (var slot = 1; slot <= 5; slot++) SoulMasterVo.Instance.linkedPartnerInfos.Add(new() { slotID = slot });
        SampleBag.Reply(PartnersEvents.SC_LOAD_ALL_RESONANCE_SLOT, "{{slotPos=1,level=12},{slotPos=2,level=9},{slotPos=3,level=1}}");
        SampleBag.Reply(PartnersEvents.SC_GET_PICKCARD_INFO_RET,
            "{pools={{poolID=3,minimumInfo=k=1|v=30}},retCode=0,isFirstOne=false,isFirstTen=false,todayPickNum=20}");
    }

    /// <summary>Two linked partners, and on the bench two of every kind with a few stars among them.</summary>
    public static void BeginWithMany()
    {
        Begin();
        Roster.CurrentPartner = Own(Ahu, star: 1, link: 1);
        Own(Lian, link: 2);
        Own(Axing, star: 3);
        Own(Ajia, star: 2, locked: true);
        foreach (var row in ConfigManager.Instance.GetAllMonsterDBNode()!.Where(row => row.isCollectShow == 1))
            _ = (Own(row.id), Own(row.id));
        SampleBag.Put(Moonstone, 2);
    }

    public static PartnerInfo Own(int id, int star = 0, int link = 0, bool locked = false)
    {
        var uuid = $"u{Roster.GetTotalPartnerCount():D3}";
        SampleBag.Reply(ItemsEvents.ITEM_SC_INCUPDATE, $"8@0 {id} 1 0 0 1 8 1 {star} {(locked ? 1 : 0)} 0 {uuid} 0 0@");
        if (link > 0) SoulMasterVo.Instance.linkedPartnerInfos[link - 1].UUID = uuid;
        return Roster.GetPartnerInfo(uuid);
    }

    /// <summary>The server's answer to a draw that brought these partners.</summary>
    public static void Drawn(params int[] partners) => SampleBag.Reply(PartnersEvents.SC_PICKCARD_RET,
        $"{{pickCardData={{{string.Join(',', partners.Select(id => $"{{heroId={id}}}"))}}},"
        + "retCode=0,poolID=3,minimumInfo=k=1|v=20,giveItem={{ID=400005,num=10}}}");

    /// <summary>The icon of a partner in the list of the topmost screen that has one.</summary>
    public static Node IconOf(Func<PartnerInfo, bool> wanted) =>
        UIManager.Instance.UIRoot!.Below<PartnerItemRow>().MaxBy(grid => grid.Node.Above<UIBaseView>()!.m_UIBaseType)!.Node
            .Below<PartnerItem>().First(item => wanted(item.partnerInfo!)).Node;
}
