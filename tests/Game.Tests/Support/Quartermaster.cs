using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>
/// What a player does between two fights with the rewards of wins. It sends requests, so the server's rules hold. Draws, soul weapons,
/// fates, spirits and talents are left out: a real army is rather stronger than this one.
/// </summary>
public sealed class Quartermaster(PlayThrough game)
{
    public const int Places = 5;

    /// <summary>Soldiers stay at home.</summary>
    public static bool TakesPartnersOnly { get; set; }

    private const int FirstPlaceOfThePlayer = 2, Shield = 2002, Bow = 2004, Medic = 2007, PracticeBook = 400001;
    private const int SpiritsDoor = 55, ForgeStone = 400101, MostWear = 60, Unprotected = 2, FirstStones = 2;
    private const string Himself = "player", Nobody = "0";

    private static ConfigManager Tables => ConfigManager.Instance;

    /// <summary>Gives the role the first wins of these levels, with all stars.</summary>
    public void SkipOver(IEnumerable<int> levels) => game.OnServer(player =>
    {
        using var tables = new Lua.DesignTables(Path.Combine(Content.Locate(), "scripts"));
        foreach (var level in levels.Select(id => tables.Row("levels", id)!))
        {
            player.State<CampaignState>().Levels[level.Id] = new LevelRecord { Won = true, Stars = new() { [1] = 1, [4] = 1, [6] = 1 } };
            player.Bag.Add(Currency.Gold, Levels.Reward(player, level, level.Int("firstCoin")));
            player.Bag.Add(Currency.Experience, Levels.Reward(player, level, level.Int("firstExp")));
            player.Bag.Add([.. Levels.FirstGoods(player, level), .. Gain.Listed(level, "server_reward")]);
        }
    });

    /// <summary>The level that a land of any road, or a floor of the trial, asks for.</summary>
    public static int AskedIn(int chapter) =>
        Tables.GetChapterDBNode(chapter)?.limitLevel ?? Tables.GetTrialChapterDBNode(chapter)!.limitLevel;

    /// <summary>Raises the role to the level that a land asks for, to which the boss before it brings players at the latest.</summary>
    public void GrowFor(int chapter)
    {
        var gate = AskedIn(chapter);
        game.OnServer(player =>
        {
            while (player.Profile.Level < gate)
                player.Bag.Add(Currency.Experience, player.Realm.Tables.Row("player_levels", player.Profile.Level)!.Int("exp"));
        });
    }

    /// <summary>
    /// Opens star boxes and crates, ranks up, wears the best pieces, and spends half the coins and the stones on their slots.
    /// </summary>
    /// <param name="spend">Does what is spent in each place, and may measure it.</param>
    public void Outfit(Action<string, Action>? spend = null)
    {
        spend ??= static (_, spend) => spend();
        var campaign = game.Read(player => player.State<CampaignState>());
        foreach (var land in Tables.GetAllChapterDBNode().Select(chapter => chapter.id))
        {
            var stars = LevelSelectModelVo.LevelsOf(land).Sum(level => campaign.Levels.GetValueOrDefault(level)?.Stars.Count ?? 0);
            for (var box = campaign.Boxes.GetValueOrDefault(land, []).Count() + 1; box <= Math.Min(stars / 6, 3); box++)
                game.Ask(CampaignEvents.CS_GetSpecialReward, land, box);
        }
        while (game.Read(CanRankUp)) game.Ask(SoulMasterEvents.CS_STAR_UP);
        foreach (var crate in game.Read(player => player.Bag.Goods.Where(IsCrate).ToList()))
            game.Ask(ItemsEvents.ITEM_CS_USEMATERIAL, crate.BagType, crate.ItemId, crate.Uuid, crate.Count);
        Wear();
        spend("Strengthening", Strengthen);
        spend("Forging", Forge);
        spend("Mirror", TendMirror);
    }

    /// <summary>
    /// Drags each new unit to the next empty place, partners as far as the links go. A careful player also takes the best of them, puts
    /// Shield in front and stands at the back.
    /// </summary>
    /// <param name="withCare">Whether the player is careful.</param>
    /// <param name="places">How many the level allows, the player among them.</param>
    /// <param name="trains">Whether those who come along are trained.</param>
    public void LineUp(bool withCare, int places = Places, bool trains = true)
    {
        var units =
            game.Read(player => player.Bag.Goods.Where(unit => IsUnit(unit) && !(TakesPartnersOnly && IsSoldier(unit)))
                .DistinctBy(unit => unit.ItemId).ToList());
        var links = Tables.GetSoulMasterRankDBNode(game.Read(player => player.State<SoulMasterState>().Rank))!.linkNumber;
        if (withCare) units = [.. units.OrderByDescending(Worth)];
        var linked = units.Where(unit => !IsSoldier(unit)).Take(Math.Min(links, places - 1)).ToList();
        var joined = units.Where(unit => IsSoldier(unit) || linked.Contains(unit))
            .Take(Math.Min(places, BattleQueueVo.Instance.GetQueueLimit().Quantity) - 1);
        if (withCare) joined = joined.OrderBy(unit => unit.ItemId != Shield).ThenBy(unit => unit.ItemId);
        var army = joined.Select(unit => unit.Uuid).ToList();
        army.Insert(withCare ? army.Count : FirstPlaceOfThePlayer, Himself);

        game.Ask("CS_SYNC_DATA", Lantern.Server.LineUp.Source,
            $"{Row(linked.Select(unit => unit.Uuid), "")};{Row(army, "1,")};{Row([], "1,")}");
        Assert.Equal(army, game.Read(player => player.State<LineUpState>().Main.Take(army.Count).ToList()));
        if (trains) game.OnServer(player => Train(player, linked.Index().Where(link => army.Contains(link.Item.Uuid))));
        BattleQueueVo.Instance.CS_GetBattleQueueData();
        game.Settle();
        if (!trains) return;
        foreach (var soldier in army.Select(BattleQueueVo.Instance.Find).OfType<BattleQueueNPCVO>()) TrainSoldier(soldier);
    }

    /// <summary>Pays for the soldier's next star when he waits for it, and lets him read up to the player's level.</summary>
    private void TrainSoldier(BattleQueueNPCVO soldier)
    {
        for (var before = -1; before != soldier.star;)
        {
            before = soldier.star;
            if (soldier.level >= soldier.GetNextLevelRoleStarDBNode()?.level) game.Ask(ArmyEvents.CS_SoldierUpStar, soldier.ID);
        }
        while (soldier.level < RoleManager.Instance.GetLevel() && game.Read(player => player.Bag.Count(PracticeBook)) > 0)
        {
            var (level, read) = (soldier.level, soldier.xp);
            game.Ask(ArmyEvents.CS_UseExpDan, soldier.ID, PracticeBook, 1);
            if ((level, read) == (soldier.level, soldier.xp)) break;
        }
    }

    private static string Row(IEnumerable<string> uuids, string source) =>
        string.Join('|', uuids.Concat(Enumerable.Repeat(Nobody, Places)).Take(Places).Select((uuid, at) => $"{at + 1},{source}{uuid}"));

    private static bool IsUnit(Goods goods) => goods.ItemId is > 2000 and < 4000;

    private static bool IsSoldier(Goods unit) => SoulMasterVo.IsSoldier(unit.ItemId);

    private static bool IsCrate(Goods goods) =>
        Tables.GetItemDBNodeByID(goods.ItemId)?.name is [.., '兵', '器', '箱'] or [.., '行', '头', '箱'];

    private static int Worth(Goods unit) =>
        unit.ItemId is Shield or Bow or Medic ? 10 : IsSoldier(unit) ? 0 : Tables.GetItemDBNodeByID(unit.ItemId)!.quality;

    private static bool CanRankUp(Player player) =>
        Tables.GetSoulMasterRankDBNode(player.State<SoulMasterState>().Rank + 1) is { } next && player.Profile.Level >= next.needLevel
        && next.consume.Split(',') is [var item, var count] && player.Bag.Count(int.Parse(item)) >= int.Parse(count);

    /// <summary>Raises the link slots as far as the player's level and purse go.</summary>
    private static void Train(Player player, IEnumerable<(int Place, Goods Partner)> links)
    {
        var state = player.State<PartnerState>();
        foreach (var (place, partner) in links)
        {
            for (var level = state.LevelOfSlot(place + 1); level < player.Profile.Level; level++)
            {
                var price = Tables.GetPartnerLevelUpDBNode(partner.ItemId * 1000 + level)!.CostConfigs;
                if (!player.Bag.TryPay(price.Select(part => new Gain(part.id, part.num)))) break;
                state.SlotLevels[place + 1] = level + 1;
            }
        }
        Partners.SendSlots(player);
    }

    public void Wear()
    {
        var pieces = game.Read(player => player.Bag.Goods.Where(goods => goods.ItemId is > 100000 and < 200000).ToList());
        foreach (var place in pieces.GroupBy(piece => Tables.GetEquipDBNode(piece.ItemId)!.PlaceType))
        {
            var best = place.MaxBy(piece => (Tables.GetEquipDBNode(piece.ItemId)!.Quality, piece.Slot))!;
            if (best.Slot == 0) game.Ask(EquipmentEvents.CS_EQUIP_INSTALL, place.Key, best.Uuid);
        }
    }

    private void Strengthen()
    {
        var kept = game.Read(player => player.Profile.Gold) / 2;
        while (game.Read(Weakest) is var place and > 0) game.Ask(EquipmentEvents.CS_EQUIP_STRENGTHEN, place);

        int Weakest(Player player)
        {
            var (place, level) = Equipment.Worn(player)
                .Select(piece => (piece.Slot, Level: player.State<EquipmentState>().SlotOf(piece.Slot).Strength))
                .OrderBy(slot => slot.Level).FirstOrDefault();
            return player.Realm.Tables.Row("equipment_strength_costs", place * 1000 + level + 1) is { } step
                && step.Int("level") <= player.Profile.Level
                && player.Profile.Gold - Gain.Listed(step, "costItem")[0].Count > kept ? place : 0;
        }
    }

    /// <summary>
    /// Forges the plainest slots. The few stones of the first land wait for more and, once heart spirits are open, half of them for those.
    /// </summary>
    private void Forge()
    {
        var kept = game.Read(player => player.Locks.IsOpen(SpiritsDoor) ? player.Bag.Count(ForgeStone) / 2 : FirstStones);
        for (var before = 0; game.Read(Plainest) is { Place: > 0 } next && next.Stones != before; before = next.Stones)
        {
            if (next.Wear >= MostWear) game.Ask(EquipmentEvents.CS_EQUIP_RECOVER_DURABILITY, next.Place);
            game.Ask(EquipmentEvents.CS_EQUIP_FORGE, next.Place, Unprotected);
        }

        (int Place, int Wear, int Stones) Plainest(Player player)
        {
            var stones = player.Bag.Count(ForgeStone);
            return Equipment.Worn(player).Select(piece => (piece.Slot, State: player.State<EquipmentState>().SlotOf(piece.Slot)))
                .OrderBy(slot => slot.State.Forging)
                .Where(slot => player.Realm.Tables.Row("equipment_forging_costs", slot.Slot * 1000 + slot.State.Forging + 1) is { } row
                    && stones - kept >= Gain.Listed(row, "costItem")[0].Count)
                .Select(slot => (slot.Slot, slot.State.Wear, stones)).FirstOrDefault();
        }
    }

    /// <summary>
    /// Feeds the spare pieces to the mirror's lamps, the dimmest first, with new wicks as they are due; and sets its stones.
    /// </summary>
    private void TendMirror()
    {
        var store = HeroSelectVo.Instance;
        var lamps = store.equipSlotInfos.FindAll(lamp => !LockFunction.Instance.IsLock(HeroEquipSlotInfo.LockOf(lamp.slotIndex)));
        if (LockFunction.Instance.IsLock(ModuleType.HeroSelectModule)) return;
        foreach (var piece in lamps.Count > 0 ? HeroInstenceBottom.Food : [])
        {
            var lamp = lamps.MinBy(lamp => lamp.strenthLevel)!;
            if (lamp.strenthLevel > 0 && lamp.strenthLevel % 10 == 0) game.Ask(HeroRoomEvents.ITEM_CS_EQUIPSLOTPROMOTE, lamp.slotIndex, 0);
            game.Ask(HeroRoomEvents.ITEM_CS_EQUIPSLOTSTRENGTH, lamp.slotIndex, 1, piece.UUID, 1);
        }
        foreach (var lamp in lamps)
        {
            // What a lamp was fed beyond its wick is still there for the next levels.
            for (var before = -1; before != lamp.strenthLevel;)
            {
                before = lamp.strenthLevel;
                if (lamp.strenthLevel % 10 == 0) game.Ask(HeroRoomEvents.ITEM_CS_EQUIPSLOTPROMOTE, lamp.slotIndex, 0);
                game.Ask(HeroRoomEvents.ITEM_CS_EQUIPSLOTSTRENGTH, lamp.slotIndex, 0);
            }
            for (var frame = 1; frame <= 2; frame++)
            {
                if (lamp.StoneIn(frame) != 0 || HeroInlayPage.StonesFor(lamp) is not [var stone, ..]) continue;
                (store.curSlotInfo, store.inlayFrame) = (lamp, frame);
                game.Ask(HeroRoomEvents.ITEM_CS_EQUIPSLOTINLAY, lamp.slotIndex, frame, stone.goodsID, 1);
            }
        }
    }
}
