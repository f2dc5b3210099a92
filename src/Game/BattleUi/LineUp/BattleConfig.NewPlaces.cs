namespace Lantern.Game.BattleUi;

// Fills places by itself, since a player who overlooks them would fight with too weak an army: a new place gets a unit from the bench, and
// units that a level with few places has sent home come back after it.
public partial class BattleConfig
{
    private const int FirstPlaces = 3;
    private const string SeenPlacesKey = "seenPlaces", RestingKey = "resting";

    /// <summary>
    /// The units that a level with few places has sent home, each with its former place. They are kept on the device, as the
    /// game may be closed in such a level.
    /// </summary>
    private static Dictionary<string, int> Resting
    {
        get => LocalDateManager.GetStringById(RestingKey).Split('|', StringSplitOptions.RemoveEmptyEntries).Select(rest => rest.Split(','))
            .ToDictionary(rest => rest[0], rest => ColumnText.IntOrZero(rest[^1]));
        set => LocalDateManager.SetStringById(RestingKey, string.Join('|', value.Select(rest => $"{rest.Key},{rest.Value}")));
    }

    private List<(string Uuid, int Place)> _rowBefore = [];

    /// <summary>Fills free places, and answers whether a unit has come in. Does nothing for a level with limited places.</summary>
    public static bool FillNewPlaces(LevelDBNode level) => RoomLeft(level) == null && (EndRest() | SeatNewcomers());

    /// <summary>Puts back the units that a level with few places has sent home: in the city the whole army counts.</summary>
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
        foreach (var (uuid, place) in resting.Where(rest => build.IsOnCall(rest.Key)
            && !build.mainSkills.Exists(slot => slot.UUID == rest.Key)))
        {
            var isFree = build.GetSoulMasterSkillInfo(place, isMainSkill: true)
                is { UUID: "", isLocked: false, sourceType: SoulMasterSkillSourceType.Partner };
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
        foreach (var uuid in build.OnTheBench.Take(open - seen))
        {
            var place = build.GetEmptyPartnerSkillSlotID(isMainSkill: true);
            if (place == 0) break;
            build.OperateSkill(new(SoulMasterSkillOperationType.Equip, place, isMainSkill: true, uuid));
            var name = FightCardVo.InSlot(build.GetSoulMasterSkillInfo(place, isMainSkill: true)!)!.name;
            if (IsGuard(uuid)) LeadFrom(place);
            DisplayLanguage.Tip($"{name}坐上了新的位置。", $"{name} has taken the new place.");
            seated++;
        }
        // If the bench is empty, the place is filled when the next unit joins.
        LocalDateManager.SetIntById(SeenPlacesKey, build.GetEmptyPartnerSkillSlotID(isMainSkill: true) == 0 ? open : seen + seated);
        return seated > 0;
    }

    private static bool IsGuard(string uuid) => SoulMasterVo.KindOf(uuid) is var kind && SoulMasterVo.IsSoldier(kind)
        && ConfigManager.Instance.GetMonsterDBNode(kind)?.vocationType == VictoryModuleVo.Defender;

    // A guard covers those behind it, so it moves forward up to the next guard, and the others move back. The soul weapon keeps its place.
    private static void LeadFrom(int place)
    {
        var build = SoulMasterVo.Instance;
        foreach (var ahead in build.mainSkills.FindAll(slot => slot.slotID < place
            && slot.sourceType != SoulMasterSkillSourceType.WeaponSoul)
            .OrderByDescending(slot => slot.slotID).TakeWhile(slot => !IsGuard(slot.UUID)).Select(slot => slot.slotID).ToList())
        {
            build.OperateSkill(new(SoulMasterSkillOperationType.Exchange, place, isMainSkill: true, targetPos: ahead));
            place = ahead;
        }
    }
}
