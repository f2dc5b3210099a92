namespace Lantern.Game.BattleUi;

// A place that has opened since the last look is taken by somebody from the bench, or the army of a player who overlooks it stays too weak.
public partial class BattleConfig
{
    private const int FirstPlaces = 3;

    private static string SeenPlacesKey => "seenPlaces" + LoginAccount.mAccount;

    /// <summary>Answers whether somebody has sat down.</summary>
    public static bool FillNewPlaces()
    {
        var open = BattleQueueVo.Instance.GetQueueLimit().Quantity;
        var seen = Prefs.Int(SeenPlacesKey, FirstPlaces);
        if (open <= seen) return false;
        var (build, seated) = (SoulMasterVo.Instance, 0);
        foreach (var uuid in build.OnCall.Where(uuid => !build.mainSkills.Exists(slot => slot.UUID == uuid)).Take(open - seen).ToList())
        {
            var place = build.GetEmptyPartnerSkillSlotID(isMainSkill: true);
            if (place == 0) break;
            build.OperateSkill(new(SoulMasterSkillOperationType.Equip, place, isMainSkill: true, uuid));
            var name = FightCardVo.InSlot(build.GetSoulMasterSkillInfo(place, isMainSkill: true)!)!.name;
            if (IsGuard(uuid)) LeadFrom(place);
            DisplayLanguage.Tip($"{name}坐上了新的位置。", $"{name} takes the new place.");
            seated++;
        }
        // With nobody on the bench, the place waits for the next to join.
        Prefs.Set(SeenPlacesKey, build.GetEmptyPartnerSkillSlotID(isMainSkill: true) == 0 ? open : seen + seated);
        return seated > 0;
    }

    private static bool IsGuard(string uuid) => SoulMasterVo.KindOf(uuid) is var kind && SoulMasterVo.IsSoldier(kind)
        && ConfigManager.Instance.GetMonsterDBNode(kind)?.vocationType == VictoryModuleVo.Defender;

    // He covers those behind him, so the others move back by one. The soul weapon stays where it is.
    private static void LeadFrom(int place)
    {
        var build = SoulMasterVo.Instance;
        foreach (var ahead in build.mainSkills.FindAll(slot => slot.slotID < place && slot.sourceType != SoulMasterSkillSourceType.WeaponSoul)
            .OrderByDescending(slot => slot.slotID).TakeWhile(slot => !IsGuard(slot.UUID)).Select(slot => slot.slotID).ToList())
        {
            build.OperateSkill(new(SoulMasterSkillOperationType.Exchange, place, isMainSkill: true, targetPos: ahead));
            place = ahead;
        }
    }
}
