/*
 * Shows the dressing room and its neighbours with made-up data instead of a server. Furnish logs a
 * player in, fills the bag and plays the messages a server would send; a scene's Open calls it
 * first and then brings up a view, by number through Open(int) or by a console command. Some
 * scenes go on to tap a piece or a lamp, and their facts start from the state that Open leaves.
 */
using static Lantern.Game.Tests.SampleBag;

namespace Lantern.Game.Tests;

/// <summary>The dressing room of a player of level 32 who wears some pieces, and has others and a few stones to spare.</summary>
public abstract class HeroRoomScene : TestScene
{
    protected static HeroSelectVo Store => HeroSelectVo.Instance;

    protected static void Furnish()
    {
        new TestWorld().Login((PropIDType.ROLE_LEVEL, 32), (PropIDType.PLAYER_GOLD, 48200), (PropIDType.PLAYER_EXP, 700));
        // The modules are made for what their constructors do and must exist before the replies
        // below are played.
        _ = (new BagModule(), new BattleQueueModule(), new EquipBagModule(), new HeroSelectModule());
        // Two pieces for each place, "a2" and "b2" for the hat; the better ones are worn.
        foreach (var place in ConfigManager.Instance.GetAllItemDBNode()!.Where(row => row.type is 9 or 10)
            .Select(row => ConfigManager.Instance.GetEquipDBNode(row.id))
            .Where(row => row is { PlaceType: > 0 }).GroupBy(row => row!.PlaceType))
        {
            Put(place.First(row => row!.Quality == 1)!.id, 1, $"b{place.Key}");
            // The quality comes from the place: 1 + 1 % 3 is 2 for the hat, 3 for place 2, and 1
            // for place 3, the same as its spare. First throws if the tables hold no such row.
            Put(place.First(row => row!.Quality == 1 + place.Key % 3)!.id, 1, $"a{place.Key}");
        }
        foreach (var (stone, count) in new[] { (700011, 5), (700012, 2), (700021, 3), (700031, 4), (700033, 1) }) Put(stone, count);
        // Builds texts like {slotID=1,UUID=a1}. Place 5 gets UUID 0 and so wears nothing.
        var slots = Enumerable.Range(1, 9).Select(place => $"{{slotID={place},UUID={(place == 5 ? "0" : $"a{place}")}}}");
        Reply(EquipmentEvents.SC_LOAD_ALL_SLOT_INFOS, $"{{{string.Join(',', slots)}}}");
        // After the first word come groups of six: lamp, experience, level, star and two stones.
        // Lamp 1 thus has experience 30, level 12, star 1 and stones 700021 and 700022.
        Hear(HeroRoomEvents.ITEM_SC_LOADALLEQUIPSLOT,
            "slots 1 30 12 1 700021 700022 2 5 8 0 700031 0 3 0 1 0 0 0 4 20 24 2 0 0 5 2 10 0 0 0 6 0 3 0 0 0 ");
        Hear("SC_UpdateBattleSoldier",
            "{{ID=1,sID=1001,fightIdx=3,levelObg=32,Battle=5200},{ID=2,sID=3011,fightIdx=1,levelObg=32,Battle=3100,UUID=a},"
            + "{ID=3,sID=3012,levelObg=32,Battle=2900,UUID=b},"
            + "{ID=4,sID=3024,levelObg=30,Battle=2700,UUID=c},{ID=5,sID=3043,levelObg=28,Battle=2500,UUID=d}}",
            "{}", "0", 100108);
    }

    protected void Open(int view)
    {
        Furnish();
        ModulesManager.Instance.CommonOpenView(view);
        Play(0.6f);
    }
}

public class WardrobeScene : HeroRoomScene
{
    protected override void Open() => Open(7);
}

public class WardrobePieceScene : HeroRoomScene
{
    /// <summary>
    /// Depends on the pieces Furnish puts on, so a change of the qualities there can change this
    /// count.
    /// </summary>
    [Fact]
    public void ThePageOfAPieceCountsAllThatIsWornOfItsSet() => Assert.Contains("(3/9)", TextOf("m_EquipSuitDes"));

    protected override void Open()
    {
        Open(7);
        // Index 1 is place 2; the list that opens for it must be there before its first piece can
        // be tapped.
        Find("m_equipPage").Get<HeroEquipPage>()!.m_equipSlots[1].OnClick();
        Play(0.3f);
        Find("m_HeroEquipList").Below<HeroEquipItem>()[0].OnClickItem();
        Play(0.5f);
    }
}

public class LampsScene : HeroRoomScene
{
    protected override void Open() => Open(12);

    [Fact]
    public void PickEnoughStopsAndSaysSoOnceTheLampCanLevelUp()
    {
        var lamp = Find("m_instencePage").Get<HeroInstencePage>()!.m_equipSlots[0];
        // The lamp lacks a single point, so one piece is enough and btnAll must stop after it. The
        // table row itself is changed, before the lamp is clicked.
        Store.GetNextStrenthNode(lamp.m_SlotInfo)!.expNeed = lamp.strenthExp + 1;
        lamp.OnClick();
        Assert.False(Visible("m_NodeEnough"));
        Tap("btnAll");
        Assert.Equal((1, true), (Store.GetStrenthCount(), Visible("m_NodeEnough")));
    }
}

public class LampWickScene : HeroRoomScene
{
    protected override void Open()
    {
        Open(12);
        // Index 4 is lamp 5, which Furnish leaves at level 10 with star 0, the state in which a
        // new wick is due.
        Find("m_instencePage").Get<HeroInstencePage>()!.m_equipSlots[4].OnClick();
        Play(0.3f);
    }
}

public class StonesScene : HeroRoomScene
{
    protected override void Open() => Open(8);
}

public class OlderInlayScene : HeroRoomScene
{
    protected override void Open()
    {
        Furnish();
        ConsoleDebug.SendGMCmd("inlay");
        Play(0.3f);
    }
}

public class CampScene : HeroRoomScene
{
    protected override void Open()
    {
        Furnish();
        ConsoleDebug.SendGMCmd("camp");
        Play(0.3f);
    }

    [Fact]
    public void AHeroLeadsToTheDressingRoomAndAPieceIsWornAndTakenOff()
    {
        Tap("HeroItem@2");
        Play(0.5f);
        // HeroItem@2 counts from zero and is the third soldier of Furnish, whose ID is 3.
        Assert.Equal(3, Find("m_equipPage").Get<HeroEquipPage>()!.heroVo!.ID);
        UIManager.Instance.ClosePanel(HeroPanel.Template);

        ConsoleDebug.SendGMCmd("camp 8");
        Play(0.5f);
        // 8 % 6 is 2, so the technique at index 2 is the one the button switches on and off.
        var technique = ReadEntity.HeroTec[8 % 6];
        Tap("btn_use");
        Assert.Equal(1, technique.ison);
        Tap("btn_use");
        Assert.Equal(0, technique.ison);
    }
}

public class CampPieceScene : HeroRoomScene
{
    protected override void Open()
    {
        Furnish();
        ConsoleDebug.SendGMCmd("camp 8");
        Play(0.5f);
    }
}
