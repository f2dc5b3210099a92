/*
 * Plays wearing, strengthening, forging, rebuilding and recycling of equipment on the client while
 * a real server answers. A test grows a role with the goods it needs, works the screens or
 * dispatches an install event directly, and then compares the client's state. OnServer changes or
 * reads the player on the server, and ReturnToTheWorld logs in again, so that what the client
 * shows afterwards must have come from the server. Requests are answered later, so a step that
 * needs the result has to wait with Settle, Until or Press.
 */
namespace Lantern.Game.Tests;

/// <summary>Equipment through its screens, against the real server.</summary>
public class EquipmentPlayTests : PlayThrough
{
    private const int PlainSword = 100011, FlameSword = 100015, JadeRing = 100122, Stone = 400101, Charm = 400006, Padlock = 400013;

    /// <summary>
    /// Power and Weapon read the client's current state at every use. A value from before a step
    /// must therefore be kept in a local variable, or the comparison would set the new state
    /// against itself.
    /// </summary>
    private static int Power => RoleManager.Instance.GetAttrValue(PropIDType.ROLE_FIGHT);
    private static EquipSlotInfo Weapon => EquipBagVo.Instance.GetSlotInfo(EquipBagVo.WeaponSlot)!;

    [Fact]
    public void ASwordIsWornAndStrengthenedAndEachTimeThePowerGrowsAndAllIsKept()
    {
        GrownRoleInTheWorld(3, 1002, (PlainSword, 1), (FlameSword, 1));
        Press("bagTrans");
        var power = Power;
        TapPiece(PlainSword);
        Press("btnInstall");
        Assert.Equal((PlainSword, true), (Weapon.equipInfo?.goodsID, Power > power));
        CloseWindow(UIManager.Instance.GetPanel(UIConfig.BagView)!.Node);

        Press("roleTrans");
        Press("btnPolish");
        Assert.False(Visible("btnRight"), "The only piece is in sight.");
        // Reaching a level costs level * (level + 5) gold: 6 for the first, 14 for the second and
        // 24 for the third. Gold and power are read anew in each round, so every single step has
        // to cost the right sum and add power.
        for (var level = 1; level <= 3; level++)
        {
            (power, var gold) = (Power, RoleManager.Instance.GetGold());
            Press("btnStrengthen");
            Assert.Equal((level, gold - level * (level + 5), true),
                (Weapon.strengthenLevel, RoleManager.Instance.GetGold(), Power > power));
        }
        // The slot has reached level 3, the most this role may have, so a fourth press brings only
        // a message.
        Press("btnStrengthen");
        UntilToast("不能超过");
        CloseWindow(UIManager.Instance.GetPanel(UIConfig.EquipPolishPanel)!.Node);
        Play(0.3f);

        Press("slot1");
        Press("change");
        Press("btnInstall");
        Assert.True(Visible("EquipInstallTipsPanel@01(Clone)"));
        (power, var tags) = (Power, Weapon.equipInfo!.randomTags);
        Assert.Empty(Errors);

        ReturnToTheWorld();
        // The plain sword was strengthened, yet the flame sword has level 3: the level belongs to
        // the slot and survives a change of piece. Equal power and tags after the new login show
        // that the server kept them.
        Assert.Equal((FlameSword, 3, power), (Weapon.equipInfo!.goodsID, Weapon.strengthenLevel, Power));
        Assert.Equal(tags, Weapon.equipInfo.randomTags);
    }

    [Fact]
    public void WhoBreaksASetIsToldWhatItCosts()
    {
        const int Helmet = 100064, Wristband = 100074, Coat = 100084, OtherHelmet = 100065;
        GrownRoleInTheWorld(30, 1008, (Helmet, 2), (Wristband, 1), (Coat, 1), (OtherHelmet, 1));
        // Taken before anything is worn, to name the helmet that the comparison below treats as
        // the old one.
        var old = BagVo.Instance.GetUUID(Helmet)!;
        // Three pieces of the set go on first, then the other helmet takes the place of the first,
        // which leaves two.
        foreach (var (slot, id) in new[] { (2, Helmet), (3, Wristband), (4, Coat), (2, OtherHelmet) })
        {
            DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_INSTALL, new EquipInstallParam(slot, BagVo.Instance.GetUUID(id)!));
            // The next install must not overtake this one. The four ids differ, so finding the id
            // among the worn pieces proves that this very install has arrived.
            Until(() => EquipBagVo.Instance.Worn.Any(piece => piece.goodsID == id));
        }
        UIManager.Instance.OpenPanel(UIConfig.EquipInstallTipsPanel, new EquipInstallParam(2, BagVo.Instance.GetUUID(OtherHelmet)!, old));
        Play(0.5f);
        Shoot("broken-set");
        Assert.Equal("“梅梢”只剩 2 件，少了一份套装加成", TextOf("setLabel"));

        UIManager.Instance.ClosePanel(UIConfig.EquipInstallTipsPanel);
        // The second helmet has the same goods id but another UUID. Exchanging one for the other
        // leaves the set as it is, so no loss may be announced.
        var other = BagVo.Instance.equipVoList.First(piece => piece.goodsID == Helmet && piece.UUID != old).UUID;
        UIManager.Instance.OpenPanel(UIConfig.EquipInstallTipsPanel, new EquipInstallParam(2, other, old));
        Play(0.5f);
        Assert.False(Visible("setLabel"));
    }

    [Fact]
    public void ABetterPieceOfTheSameQualityBringsMorePower()
    {
        // Tags are 10 x kind + quality: 1 life, 2 critical damage, 3 critical, 4 parry, 5 dodge.
        var pieces = new Dictionary<int, int[]>
        {
            [100015] = [15, 31, 41, 51], [100025] = [23, 32, 44, 53], [100035] = [11, 33, 42, 51], [100045] = [15, 33, 41, 54],
            [100055] = [15, 33, 41, 52],
        };
        GrownRoleInTheWorld(30, 1008, [.. pieces.Keys.Select(id => (id, 1))]);
        // Tags are normally random, so fixed ones are written on the server: 100015 gets 15, life
        // of quality 5, and 31, 41 and 51, three others of quality 1. The client still has the old
        // tags until the login below.
        OnServer(player =>
        {
            foreach (var goods in player.Bag.Goods.Where(goods => pieces.ContainsKey(goods.ItemId))) goods.Tags = pieces[goods.ItemId];
        });
        ReturnToTheWorld();

        var worn = new List<(EquipInfo Piece, int Power)>();
        // All five pieces go into slot 1 in turn, each replacing the one before, so the weapon
        // alone accounts for a difference in power.
        foreach (var id in pieces.Keys)
        {
            DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_INSTALL, new EquipInstallParam(1, BagVo.Instance.GetUUID(id)!));
            Settle();
            // Makes sure that the piece and its fixed tags have arrived before its power is noted.
            Assert.Equal([id, .. pieces[id]], [Weapon.equipInfo!.goodsID, .. Weapon.equipInfo.randomTags]);
            worn.Add((Weapon.equipInfo, Power));
        }
        // Pairs every piece with every piece, 25 in all, and keeps those where the first is
        // better. Five pieces without a tie give 5 * 4 / 2 = 10, so the count also catches two
        // pieces that are ranked as equal and would otherwise go unchecked.
        var pairs = worn.SelectMany(_ => worn, (one, other) => (one, other))
            .Where(pair => pair.one.Piece.IsBetterThan(pair.other.Piece)).ToList();
        Assert.Equal(10, pairs.Count);
        Assert.All(pairs, pair => Assert.True(pair.one.Power > pair.other.Power, $"{Told(pair.one)} over {Told(pair.other)}"));
        Assert.Empty(Errors);

        static string Told((EquipInfo Piece, int Power) worn) => $"score {worn.Piece.GetBaseScore()}, power {worn.Power}";
    }

    [Fact]
    public void ASlotIsForgedAndMendedAndARebuildKeepsTheTickedTag()
    {
        GrownRoleInTheWorld(10, 1008, (FlameSword, 1), (Stone, 40), (Charm, 1), (Padlock, 1), (GoodsID.Gold, 5000));
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_INSTALL, new EquipInstallParam(1, BagVo.Instance.GetUUID(FlameSword)!));
        Settle();
        UIManager.Instance.OpenPanel(UIConfig.EquipPolishPanel);
        Press("tabForge/toggleGroup");
        Press("btnPolish");
        // The forging takes a while on the screen, so its result is read only after this.
        Play(1.5f);
        Assert.Equal((1, 89), (Weapon.forgeLevel, Weapon.durability));
        Press("btnRecoverDurability");
        Press("m_confirm");
        Assert.Equal(100, Weapon.durability);

        Press("tabRebuild/toggleGroup");
        var kept = Weapon.equipInfo!.randomTags[0];
        Press("toggleLock");
        Press("btnResuild");
        // The rebuilt tags are only an offer at this point. The weapon keeps its own until the
        // offer is applied.
        var offered = EquipBagVo.Instance.waitRebuildApplyInfo!.randomTags!;
        // The ticked tag stays in first place and uses up the only padlock. Of the 40 stones 34
        // are left after all the work so far.
        Assert.Equal((kept, 0, 34), (offered[0], BagVo.Instance.GetGoodsNum(Padlock), BagVo.Instance.GetGoodsNum(Stone)));

        // New tags that have been paid for are still offered after the next login.
        ReturnToTheWorld();
        // The offer and its locked tag come from the server here, because the login has replaced
        // what the client knew. Applying it moves the tags to the weapon and clears the offer.
        Assert.Equal(offered, EquipBagVo.Instance.waitRebuildApplyInfo!.randomTags);
        Assert.Equal([kept], EquipBagVo.Instance.waitRebuildApplyInfo.lockedRandomTags!);
        UIManager.Instance.OpenPanel(UIConfig.EquipPolishPanel, new EquipPolishOpenParam(EquipPolishType.Rebuild, Weapon.UUID));
        Press("btnRebuildApply");
        Assert.Equal(offered, Weapon.equipInfo!.randomTags);
        Assert.Null(EquipBagVo.Instance.waitRebuildApplyInfo);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheSmithyNamesWhatIsMissing()
    {
        // The role gets stones but neither a charm nor a padlock, so the first two refusals can
        // only be about those.
        GrownRoleInTheWorld(10, 1008, (FlameSword, 1), (Stone, 40));
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_INSTALL, new EquipInstallParam(1, BagVo.Instance.GetUUID(FlameSword)!));
        // The forge level is set on the server, and the client learns of it through the new login.
        OnServer(player => player.State<Lantern.Server.EquipmentState>().SlotOf(1).Forging = 2);
        ReturnToTheWorld();
        UIManager.Instance.OpenPanel(UIConfig.EquipPolishPanel);
        Press("tabForge/toggleGroup");
        Press("toggleProtect");
        Press("btnPolish");
        UntilToast("平安符用完了");
        Press("tabRebuild/toggleGroup");
        Press("toggleLock");
        Press("btnResuild");
        UntilToast("小铜锁不够");
        // The stones are taken away last, since without them the earlier messages might have named
        // the stones instead.
        OnServer(player => player.Bag.TryTake(Stone, player.Bag.Count(Stone)));
        Press("btnResuild");
        UntilToast("锻造石不够");
    }

    [Fact]
    public void TheSmithyGoesOnWhenTheServerWasStartedAnew()
    {
        GrownRoleInTheWorld(10, 1008, (FlameSword, 1), (Stone, 40));
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_INSTALL, new EquipInstallParam(1, BagVo.Instance.GetUUID(FlameSword)!));
        Settle();
        UIManager.Instance.OpenPanel(UIConfig.EquipPolishPanel, new EquipPolishOpenParam(EquipPolishType.Rebuild, Weapon.UUID));
        StopServer();
        // Losing the connection takes time to be noticed, hence the long limit. The server may
        // start again only after the client has shown that it is cut off.
        Until(() => Visible("btnRelogin"), 30);
        StartServer();
        // Nobody presses the button: the client has to connect by itself, and both the connection
        // and the screen must say so.
        Until(() => !SocketMsgList.getInstance.IsCutOff && !Visible("btnRelogin"), 30);
        Play(2);
        Press("btnResuild");
        Press("btnRebuildApply");
        // This is the panel that was opened before the server stopped, and it must still work.
        // Rows with tag 0 are empty and are left out before the comparison with the worn tags.
        var rows = UIManager.Instance.UIRoot!.Below<EquipRebuildPanel>()[0].attrItemsReadyRebuild;
        var shown = rows.Select(row => row.randomTag).Where(tag => tag != 0);
        Assert.Equal(Weapon.equipInfo!.randomTags, shown);
    }

    [Fact]
    public void ForgingOpensAFurtherAttributeWhichTheServerGivesAsTheScreenSays()
    {
        GrownRoleInTheWorld(10, 1008, (FlameSword, 1));
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_INSTALL, new EquipInstallParam(1, BagVo.Instance.GetUUID(FlameSword)!));
        Settle();
        // The rate without forging is taken off below, so that only what forging adds is compared.
        var plain = RateAt(0);
        foreach (var (level, percent) in new[] { (4, 0), (5, 1), (9, 1), (10, 2) })
        {
            // The client counts in hundredths of a percent, so a sum of 100 is 1 percent. The
            // levels lie on both sides of the steps: 4 gives nothing, 5 and 9 give 1 percent, 10
            // gives 2.
            Assert.Equal(percent,
                EquipBagVo.Instance.GetBaseAttrs(FlameSword, 0, level).Where(attr => attr.fieldName == "criAdd")
                    .Sum(attr => attr.value) / 100);
            // The server's rate is a fraction, so 0.01 times 100 is 1 percent. It is compared to
            // three decimals because it is a floating-point number.
            Assert.Equal(percent, 100 * (RateAt(level) - plain), 3);
        }

        // Sets the forge level on the server and reads the rate in the same action. Nothing
        // restores the level, so each call leaves its own behind.
        double RateAt(int forging)
        {
            var rate = 0.0;
            OnServer(player =>
            {
                player.State<Lantern.Server.EquipmentState>().SlotOf(1).Forging = forging;
                rate = player.Realm.Feature<Lantern.Server.Might>().StrengthOf(player).Rate("criAdd");
            });
            return rate;
        }
    }

    [Fact]
    public void RecyclingAQualitySparesTheLockedPieceAndTheBestOneForAnEmptyPlace()
    {
        GrownRoleInTheWorld(3, 1002, (JadeRing, 3), (FlameSword, 1));
        TapWhenShown("bagTrans");
        Play(0.5f);
        TapPiece(JadeRing);
        Press("toggleLock");
        UIManager.Instance.ClosePanel(UIConfig.EquipTipsPanel);
        Press("ring");
        Press("btnSellEntry");
        var page = Find("EquipBagPanel@01(Clone)").Get<EquipBagPanel>()!;
        Tap(page.qualityToggles[1].Node);
        Press("btnConfirmSell");
        // Of three rings one is locked, so two are recycled, for one stone each.
        Assert.Equal([(Stone, 2)], SampleBag.Rewards());
        var last = Assert.Single(EquipBagVo.Instance.GetEquipList(8, true, false));
        Assert.True(last.isLock);

        // Unlocked only in the client's object, so that the lock can no longer be what spares the
        // ring. It is now the last one for an empty place.
        last.isLock = false;
        // The toggle is set without telling its listeners, and the handler is called once by hand,
        // so the choice is not made twice.
        page.qualityToggles[1].Set(true, tell: false);
        page.OnClickQuality(page.qualityToggles[1].Node);
        Assert.Empty(page.selectEquips);

        // By hand it is picked after a question.
        page.OnClickSellEntry();
        page.OnClickEquipItem(last);
        Assert.Empty(page.selectEquips);
        // Only the answer to the question puts the ring among the chosen pieces; the click before
        // it left them empty.
        Find("m_confirm").Above<TipsBox>()!.OnClickComfirm();
        Assert.Equal([last], page.selectEquips);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Waits for the bag and taps the first cell that holds this id. Empty cells have no goods and
    /// are passed over, and First throws if the piece is not there.
    /// </summary>
    private void TapPiece(int id)
    {
        Until(() => Visible("EquipBagPanel@01(Clone)"));
        Play(0.2f);
        Tap(Find("EquipBagPanel@01(Clone)").Below<EquipItem>().First(cell => cell.goodsVo?.goodsID == id).Node);
    }

    private void Press(string path) => TapAndSettle(path);
}
