using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>Gives a player everything that makes an army stronger, raised as far as the player's level allows.</summary>
public static class FullGrowth
{
    private const int LastForging = 10, BestQuality = 5, BestStone = 3, StonesOfAKind = 4, LastStar = 5, LastFate = 5, LastTalent = 5,
        TalentLevels = 100, Links = 5;

    // Copies of better partners are too rare for stars.
    private const int LastWithStars = 2003;

    public static void Give(Player player)
    {
        var (level, tables) = (player.Profile.Level, player.Realm.Tables);
        foreach (var place in tables.Rows("equipment").GroupBy(row => row.Int("PlaceType")))
        {
            Have(place.First(row => row.Int("Quality") == Math.Max(Reached(BestQuality), 1)).Id);
            var slot = player.State<EquipmentState>().SlotOf(place.Key);
            (slot.Strength, slot.Forging) = (level, Reached(LastForging));
        }
        foreach (var lamp in player.State<MirrorState>().Lamps) lamp.Level = Math.Max(Reached(level), 1);
        foreach (var stone in tables.Rows("lamp_stones").Where(row => row.Int("level") == Reached(BestStone)))
            player.Bag.Add(stone.Id, StonesOfAKind);

        var (weapons, souls) = (tables.Rows("soul_weapons").ToList(), player.State<SoulWeaponState>());
        souls.Star = Reached(tables.Rows("soul_weapon_stars").Max(row => row.Int("Star")));
        souls.Enabled =
            [.. weapons.Take(Math.Max(Reached(weapons.Count), 1)).Select(row => (Soul: Have(row.Id), Type: row.Int("Type"))).ToList()
            .DistinctBy(entry => entry.Type).Select(entry => entry.Soul.Uuid)];

        var places = tables.Constant("mindWearLevels").Ints("parameter", '|').Count(opensAt => level >= opensAt);
        var spirits = tables.Rows("spirits")
            .Where(row => row.Int("quality") == Math.Max(Reached(BestQuality), 2) && row.Int("star") == Reached(LastStar));
        foreach (var (index, spirit) in spirits.Take(places).ToList().Index()) Have(spirit.Id).Slot = index + 1;
        if (Reached(LastTalent) > 0)
            foreach (var talent in tables.Rows("talents").Select(row => row.Id / TalentLevels).Distinct())
                player.State<TalentState>().Levels[talent] = Reached(LastTalent);
        var artifacts = tables.Rows("artifacts").Where(row => row.Int("quality") == Math.Max(Reached(BestQuality), 1)).ToList();
        foreach (var artifact in artifacts.Take(Reached(artifacts.Count))) Have(artifact.Int("EquipmentId"));
        player.State<AchievementState>().Rank = Reached(tables.Rows("achievement_honours").Max(row => row.Id));

        var master = player.State<SoulMasterState>();
        master.Rank = tables.Rows("player_ranks").Last(row => row.Int("needLevel") <= level).Id;
        var points = tables.Row("player_slots", level)!.Int("attributePoints")
            + tables.Row("player_ranks", master.Rank)!.Int("attributePoints");
        master.Allotted = [.. master.Allotted.Select(_ => points / master.Allotted.Count)];

        foreach (var partner in tables.Rows("partner_stars").GroupBy(row => row.Int("PartnerID")))
        {
            var quality = partner.First().Int("qualityID");
            Have(partner.Key).Stars = quality <= LastWithStars ? Math.Min(Reached(LastStar), partner.Max(row => row.Int("starLv"))) : 0;
            player.State<PartnerState>().Met[partner.Key] = true;
        }
        for (var link = 1; link <= Links; link++) player.State<PartnerState>().SlotLevels[link] = level;
        foreach (var soldier in player.Bag.Goods.Where(goods => SoulMasterVo.IsSoldier(goods.ItemId)).ToList())
        {
            soldier.Stars = Reached(LastStar);
            var record = Barracks.RecordOf(player, soldier);
            record.Level = level;
            foreach (var fate in tables.Row("units", soldier.ItemId)!.Ints("fate").Where(_ => Reached(LastFate) > 0))
                record.Fates[fate] = Reached(LastFate);
        }

        int Reached(int last) => last * level / BattleQueueVo.MAX_LEVEL;

        Goods Have(int item)
        {
            if (player.Bag.Count(item) == 0) player.Bag.Add(item, 1);
            return player.Bag.Goods.First(goods => goods.ItemId == item);
        }
    }

    /// <summary>What all of it adds to the player's own life, attack and defence, on average; 1 means that it doubles them.</summary>
    public static double Share(Player player)
    {
        var strength = player.Realm.Feature<Might>().StrengthOf(player);
        var own = player.Realm.Tables.Row("unit_attributes", Lantern.Server.World.ModelOf(player) * 1000 + player.Profile.Level)!;
        return new[] { (Strength.Life, "Hp"), (Strength.LeastAttack, "AtMin"), (Strength.Defence, "df") }
            .Average(part => strength.Factor(part.Item1, own.Number(part.Item2)) - 1);
    }
}
