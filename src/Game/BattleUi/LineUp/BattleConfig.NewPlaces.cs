namespace Lantern.Game.BattleUi;

// A place that has opened since the last look is taken by somebody from the bench, or the army of a player who overlooks it stays too weak.
public partial class BattleConfig
{
    private const int FirstPlaces = 3;

    private static string SeenPlacesKey => "seenPlaces" + LoginAccount.mAccount;

    private static void FillNewPlaces()
    {
        var open = BattleQueueVo.Instance.GetQueueLimit().Quantity;
        var seen = Prefs.Int(SeenPlacesKey, FirstPlaces);
        if (open <= seen) return;
        Prefs.Set(SeenPlacesKey, open);
        var build = SoulMasterVo.Instance;
        foreach (var uuid in build.OnCall.Where(uuid => !build.mainSkills.Exists(slot => slot.UUID == uuid)).Take(open - seen).ToList())
        {
            if (build.GetEmptyPartnerSkillSlotID(isMainSkill: true) is not (not 0 and var place)) return;
            build.OperateSkill(new(SoulMasterSkillOperationType.Equip, place, isMainSkill: true, uuid));
            var name = FightCardVo.InSlot(build.GetSoulMasterSkillInfo(place, isMainSkill: true)!)!.name;
            DisplayLanguage.Tip($"{name}坐上了新的位置。", $"{name} takes the new place.");
        }
    }
}
