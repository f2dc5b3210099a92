/*
 * Reports the trial's sweeps and fight results, filling each record from the shared base
 * properties, the trial's own state and the campaign's saved progress. A sweep has its own entry
 * point, while a finished fight arrives through battle_win or battle_fail, which ask TrackTrial
 * first. They go on to their campaign event only when it answers false, so a fight is reported as
 * one kind or the other.
 */
using static Lantern.Game.Sdk.ThinkingDataJson;

namespace Lantern.Game.Sdk;

// The events of the trial.
public static partial class ThinkingDataManager
{
    public static void godtrial_battle_sweep(int levelId)
    {
        // A level for which the manager has no trial sends nothing.
        if (TrialManager.Instance.GetTrialInfo(levelId) is not { } trial) return;
        var record = getUserBase<TrialSweep>();
        (record.godtrail_stage_id, record.stage_max_score_segment) = ($"{levelId}", $"{trial.CurrentIntegral}");
        (record.stage_id, record.max_stage_id) = ($"{Campaign.lastCurLevel}", $"{Campaign.lastMaxLevel}");
        record.godtrail_max_stage_id = $"{Campaign.trialMaxLevel}";
        eventTrack("godtrial_battle_sweep", record);
    }

    /// <summary>Reports the end of a fight of the trial; false for any other fight.</summary>
    private static bool TrackTrial(bool isWon)
    {
        if (TrialManager.Instance.InBattle is not { } trial) return false;
        // The levels are saved before the record is built, because the record reads trialMaxLevel
        // back from the same model.
        if (isWon)
        {
            Campaign.saveTrialCurLevel(trial.levelID);
            Campaign.saveTrialMaxLevel(trial.levelID);
        }
        var record = getUserBase<TrackTrialWin>();
        (record.godtrail_stage_id, record.godtrail_max_stage_id) = ($"{trial.levelID}", $"{Campaign.trialMaxLevel}");
        (record.stage_id, record.max_stage_id) = ($"{Campaign.lastCurLevel}", $"{Campaign.lastMaxLevel}");
        (record.buff_list, record.stage_max_score_segment) = ([.. trial.currentPassiveSkill], $"{trial.CurrentIntegral}");
        (record.battle_time, record.link_partner, record.skill_slot_info) = (BattleTime, getLinkPartner(), getSkillSlot());
        (record.role_property, record.equip_weaSold) = (getRoleProperty(), getEquipWeaSold());
        record.bdchangestatus = bdchangestatus ?? [];        // not cleared, so the next battle reports them too
        // Both outcomes share one record type; only the event's name tells them apart.
        eventTrack(isWon ? "godtrial_battle_win" : "godtrial_battle_fail", record);
        return true;
    }
}
