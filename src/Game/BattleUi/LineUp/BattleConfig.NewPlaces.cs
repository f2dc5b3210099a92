namespace Lantern.Game.BattleUi;

// A place that has opened since the last look is taken by somebody from the bench, and whoever a small stage has sent home comes back
// after it: or the army of a player who overlooks it stays too weak.
public partial class BattleConfig
{
    private const int FirstPlaces = 3;
    private const string SeenPlacesKey = "seenPlaces", RestingKey = "resting";

    /// <summary>
    /// Whom a level with few places has left at home, and the place that each had. The game may end in such a level, so the device keeps them.
    /// </summary>
    private static Dictionary<string, int> Resting
    {
        get => LocalDateManager.GetStringById(RestingKey).Split('|', StringSplitOptions.RemoveEmptyEntries).Select(rest => rest.Split(','))
            .ToDictionary(rest => rest[0], rest => ColumnText.IntOrZero(rest[^1]));
        set => LocalDateManager.SetStringById(RestingKey, string.Join('|', value.Select(rest => $"{rest.Key},{rest.Value}")));
    }

    private List<(string Uuid, int Place)> _rowBefore = [];

    /// <summary>Answers whether somebody has sat down. A level that counts places leaves them as they are.</summary>
    public static bool FillNewPlaces(LevelDBNode level) => RoomLeft(level) == null && (EndRest() | SeatNewcomers());

    /// <summary>Calls back whom a small stage has sent home: in the city the whole army counts.</summary>
    public static void CallBackTheResting()
    {
        if (SoulMasterVo.Instance.mainSkills.Count > 0 && EndRest()) SoulMasterVo.Instance.SyncToServer();
    }

    private static List<(string Uuid, int Place)> Seated =>
    [
        .. SoulMasterVo.Instance.mainSkills.Where(slot => slot is { sourceType: SoulMasterSkillSourceType.Partner, UUID: not "" })
            .Select(slot => (slot.UUID, slot.slotID)),
    ];

    private void NoteWhoRests()
    {
        if (RoomLeft(_dbnode) == null) return;
        var (row, resting) = (Seated, Resting);
        foreach (var (uuid, place) in _rowBefore.Where(before => !row.Exists(seat => seat.Uuid == before.Uuid))) resting[uuid] = place;
        Resting = resting;
    }

    private static bool EndRest()
    {
        var (build, resting, isAnybodyBack) = (SoulMasterVo.Instance, Resting, false);
        if (resting.Count == 0) return false;
        foreach (var (uuid, place) in resting.Where(rest => build.IsOnCall(rest.Key) && !build.mainSkills.Exists(slot => slot.UUID == rest.Key)))
        {
            var isFree = build.GetSoulMasterSkillInfo(place, isMainSkill: true) is { UUID: "", isLocked: false, sourceType: SoulMasterSkillSourceType.Partner };
            var seat = isFree ? place : build.GetEmptyPartnerSkillSlotID(isMainSkill: true);
            if (seat == 0) break;
            build.OperateSkill(new(SoulMasterSkillOperationType.Equip, seat, isMainSkill: true, uuid));
            isAnybodyBack = true;
        }
        Resting = [];
        return isAnybodyBack;
    }

    private static bool SeatNewcomers()
    {
        var open = BattleQueueVo.Instance.GetQueueLimit().Quantity;
        var seen = LocalDateManager.GetIntById(SeenPlacesKey, FirstPlaces);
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
        LocalDateManager.SetIntById(SeenPlacesKey, build.GetEmptyPartnerSkillSlotID(isMainSkill: true) == 0 ? open : seen + seated);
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
