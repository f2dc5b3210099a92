/*
 * Sends the army's requests and turns the server's replies into changes of the shared unit maps.
 * The CS_ methods return nothing; the answers are handled in the SC_ methods. Each unit table in a
 * reply is decoded and passes through UpdateVO, which refreshes a known unit or enrols a new one.
 * Events follow these changes, so that listeners find the new state. Where a reply opens with a
 * result, 1 means success, and a refusal changes no unit.
 */
namespace Lantern.Game.Items;

// The requests about the army, and their replies.
public partial class BattleQueueVo
{
    private const int FaultTexts = 30012, LastFault = -10;

    /// <summary>The text that says why a soldier can't use any more books.</summary>
    public const int FarAheadText = 30028;

    private static DataEyeInfo Analytics => DataEyeInfo.Current;

    /// <summary>Reads a decoded table such as {[3]=2}.</summary>
    public static Dictionary<int, int> NumbersOf(object? table) => (table as Dictionary<object, object> ?? [])
        .ToDictionary(entry => Reply.IntOf($"{entry.Key}".Trim('[', ']')), entry => Reply.IntOf(entry.Value));

    public void CS_GetBattleQueueData() => RoleManager.Request(ArmyEvents.CS_GetSoldiersInfo);

    public void CS_GetHeroInfo(int ID) => RoleManager.Request(ArmyEvents.CS_GetHeroInfo, ID);

    public void CS_GetSoldierInfo(int ID) => RoleManager.Request(ArmyEvents.CS_GetSoldierInfo, ID);

    public void CS_SoldierUpStar(int ID) => RoleManager.Request(ArmyEvents.CS_SoldierUpStar, ID);

    public void CS_UseExpDan(int ID, int itemId, int count)
    {
        RoleManager.Request(ArmyEvents.CS_UseExpDan, ID, itemId, count);
        // Counted on sending, whatever the server answers.
        Analytics.Count(DataEyeReasonType.英雄雇佣兵使用经验药, TriggerType.英雄雇佣兵使用经验药次数);
        Analytics.UeseItem(itemId, count);
    }

    public void CS_SoldierUpStep(int ID, int fateId)
    {
        RoleManager.Request(ArmyEvents.CS_SoldierUpStep, ID, fateId);
        Analytics.Count(DataEyeReasonType.升级宿命, TriggerType.升级宿命次数);
    }

    public void CS_SoldierCompound(List<BattleQueueNPCVO> soldiers)
    {
        Analytics.ClearUesItemList();
        foreach (var soldier in soldiers) Analytics.AddUesItemList(soldier.sID, 1, DataEyeReasonType.雇佣兵合成);
        // The server gets the ID of each single unit, while the analytics above get its kind. The
        // soldiers stay in the maps until SC_SoldierCompoundRet forgets them.
        RoleManager.Request(ArmyEvents.CS_SoldierCompound, [.. soldiers.Select(soldier => (object)soldier.ID)]);
        Analytics.SuccessfulUeseItem();
        Analytics.TriggerTimes(TriggerType.雇佣兵合成次数);
    }

    /// <summary>Takes over the whole list: units that aren't in it have left. Units that are just being placed keep their places.</summary>
    public void SC_GetSoldiersInfoRet(Reply reply)
    {
        if (reply.Count == 0) return;
        // Must come before the tables are read, because reading overwrites the fightIdx that
        // IsRearranged compares. Null means that there is no unsaved arrangement; otherwise
        // m_Recommend is kept too.
        var placed = IsRearranged ? m_FightEphemeralData.Select(unit => (unit, Place: unit.ephemeralFightIdx)).ToList() : null;
        var listed = ReadAll(reply.Text(0), isHero: true).Concat(ReadAll(reply.Text(1), isHero: false)).ToList();
        // Known units are the same objects in both lists, so Except leaves just those that the
        // server no longer names. The copy is needed because Forget changes the map.
        foreach (var gone in m_AllDateMap.Values.Except(listed).ToList()) Forget(gone.ID);
        foreach (var hero in listed.OfType<BattleQueueHeroVO>())        // the list's order may be new
        {
            // Assigning to an existing key would keep its old position; removing it first moves
            // the hero to the end.
            m_HeroListDate.Remove(hero.ID);
            m_HeroListDate.Add(hero.ID, hero);
        }
        (m_Recommend, m_BigSkillID) = (placed == null ? reply.Text(2) == "1" : m_Recommend, reply.Int(3));
        Refill(m_FightListDate, [.. m_AllDateMap.Values.Where(unit => unit.fightIdx > 0)]);
        UndoFightEphemeralData();
        // Has to follow the undo, which resets every edited place. Units that have left are
        // dropped here.
        if (placed != null) PlaceAgain(placed);
        ReadParty();
        DispatchMethod.dispatchEvent(ArmyEvents.Update_BattleQueueData);
        DispatchMethod.dispatchEvent(ArmyEvents.UI_RESET_FIGHT);
    }

    public void SC_GetHeroInfo_Re(Reply reply) => UpdateSingle(reply, isHero: true);

    public void SC_GetSoldierInfo_Re(Reply reply) => UpdateSingle(reply, isHero: false);

    public void SC_UseExpDanRet(Reply reply)
    {
        // A refusal with a code has been reported by TakeGrownSoldier; a reply of one value has no
        // room for a code.
        if (TakeGrownSoldier(reply) is { } reader) DispatchMethod.dispatchEvent(ArmyEvents.Mercenary_Advance_Rsp, reader);
        else if (reply.Count == 1) this.CreateTipsText(FarAheadText);
    }

    public void SC_SoldierUpStarRet(Reply reply)
    {
        if (TakeGrownSoldier(reply) is not { } soldier) return;
        DispatchMethod.dispatchEvent(ArmyEvents.Mercenary_UpStar_Rsp, soldier);
        Analytics.SuccessfulUeseItem();
    }

    public void SC_SoldierUpStepRet(Reply reply)
    {
        if (TakeGrownSoldier(reply) is not { } soldier) return;
        DispatchMethod.dispatchEvent(ArmyEvents.Mercenary_Advance_Rsp, soldier);
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Upgrade);
    }

    public void SC_SoldierCompoundRet(Reply reply)
    {
        // A refusal carries its code at index 2 here, not at 1 as in TakeGrownSoldier.
        if (reply.Int(0) != 1)
        {
            SC_SoldierRetTips(reply.Int(2));
            return;
        }
        // "{12,15}" forgets units 12 and 15.
        foreach (var used in reply.Text(1).Trim('{', '}').Split(',')) Forget(ColumnText.IntOrZero(used));
        newGoodsDic = NumbersOf(Decoded(reply.Text(3)));
        if (UpdateVO(Decoded(reply.Text(2)), isHero: false) is not { } recruit) return;
        Analytics.GetItemById(recruit.sID);
        // Enrol has set newCompoundID while the recruit was read, provided its ID was new.
        DispatchMethod.dispatchEvent(ArmyEvents.Update_CompoundData, newCompoundID);
    }

    private static void SC_SoldierRetTips(int code)
    {
        // Code -1 gives text 30013 and -10 gives 30022; codes outside that range show nothing.
        if (code is >= LastFault and < 0) Till.Refuse(FaultTexts - code);
    }

    /// <summary>The outermost table of a table text.</summary>
    public static Dictionary<object, object> Decoded(string text) =>
        CSerialize.Decode(text).Values.OfType<Dictionary<object, object>>().FirstOrDefault() ?? [];

    /// <summary>
    /// Lazy: units are read, and enrolled, only as the result is enumerated, and again on each
    /// pass, so list it once.
    /// </summary>
    private IEnumerable<BattleQueueBaseVO> ReadAll(string text, bool isHero) =>
        Decoded(text).Values.OfType<Dictionary<object, object>>().Select(table => UpdateVO(table, isHero)).OfType<BattleQueueBaseVO>();

    private void UpdateSingle(Reply reply, bool isHero)
    {
        if (UpdateVO(Decoded(reply.Text(0)), isHero) != null) DispatchMethod.dispatchEvent(ArmyEvents.UpdateSingleData);
    }

    private BattleQueueBaseVO? TakeGrownSoldier(Reply reply)
    {
        if (reply.Int(0) != 1)
        {
            SC_SoldierRetTips(reply.Int(1));
            return null;
        }
        var soldier = UpdateVO(Decoded(reply.Text(1)), isHero: false);
        // Goes out before the caller's own event, and even if the table yielded no unit.
        DispatchMethod.dispatchEvent(ArmyEvents.Update_MercenaryData);
        return soldier;
    }

    // A known unit is read again in place, so that the screens which hold it see the change.
    private BattleQueueBaseVO? UpdateVO(Dictionary<object, object> table, bool isHero)
    {
        if (Reply.IntOf(table.GetValueOrDefault("ID")) is not (> 0 and var id)) return null;
        // The isHero flag matters only for a new ID; a known unit keeps its class.
        var unit = GetBattleQueueBaseVO(id) ?? Enrol(id, isHero);
        // Skills and attributes that the table leaves out keep their earlier values.
        unit.Resolving(table);
        return unit;
    }
}
