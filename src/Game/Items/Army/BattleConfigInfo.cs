namespace Lantern.Game.Items;

/// <summary>A line-up that a level lends to the player, in place of the player's own.</summary>
public class BattleConfigInfo
{
    private const int RoleEntry = -1, WeaponSoulEntry = -2;

    public readonly List<LinkedPartnerInfo> linkedPartnerInfos = [];
    public readonly List<SkillInfo> activeSkillInfos = [], passiveSkillInfos = [];

    /// <summary>0 unless an active slot names the soul weapon.</summary>
    public int weaponSoulId { get; private set; }

    /// <summary>The line-up that a level lends; null if the player brings an army of his own.</summary>
    public static BattleConfigInfo? Of(LevelDBNode? level) =>
        level is { squadId: > 0 } ? Create(ConfigManager.Instance.GetSpecificLineupsDBNode(level.squadId)) : null;

    public static BattleConfigInfo? Create(SpecificLineupsDBNode? row)
    {
        if (row == null) return null;
        var lineUp = new BattleConfigInfo();
        if (row.linkHeroList is not { } links) return lineUp;
        lineUp.linkedPartnerInfos.AddRange(
            links.Select((id, place) => new LinkedPartnerInfo(place + 1, Partner(ColumnText.IntOrZero(id)))));
        if (row.actionSkillsList is not { } actives) return lineUp;
        foreach (var (slot, id, value) in Entries(actives))
        {
            if (id == WeaponSoulEntry) lineUp.weaponSoulId = row.WeaSoId;
            lineUp.activeSkillInfos.Add(id switch
            {
                > 0 => new(slot, SoulMasterSkillSourceType.Partner, Partner(id), value),
                RoleEntry => new(slot, SoulMasterSkillSourceType.Role, new(), RoleManager.Instance.GetRaceId()),
                WeaponSoulEntry => new(slot, SoulMasterSkillSourceType.WeaponSoul, new(), row.WeaSoId),
                _ => new(slot, 0, new(), 0),
            });
        }
        foreach (var (slot, id, value) in Entries(row.passiveSkillsList ?? []))
            lineUp.passiveSkillInfos.Add(new(slot, 0, Partner(id), value));
        return lineUp;

        PartnerInfo Partner(int id)
        {
            var partner = new PartnerInfo();
            partner.Init(id, row.HeroLv, row.HeroStar);
            return partner;
        }
    }

    private static IEnumerable<(int Slot, int Id, int Value)> Entries(List<string> entries) =>
        entries.Select(entry => entry.Split('|'))
            .Select((parts, place) => (place + 1, ColumnText.IntOrZero(parts[0]), ColumnText.IntOrZero(parts.ElementAtOrDefault(1))));

    public sealed record LinkedPartnerInfo(int slotID, PartnerInfo partnerInfo);

    /// <summary>The data is a partner's skill, the player's race or the soul weapon, depending on the source.</summary>
    public sealed record SkillInfo(int slotID, SoulMasterSkillSourceType sourceType, PartnerInfo partnerInfo, int data);
}
