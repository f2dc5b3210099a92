/*
 * Joins the configured steps of an activity with the state that the server reports. The
 * constructor builds the steps, SetTimes adds the period, and SetProgress sets each step's state
 * and the badge flag. A step of the online gift can later become ready by its own timer, which
 * sets isRed without a new reply.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>How far a step of an activity is.</summary>
public enum ActivityRewardState { CanReceive, CannotReceive, HasReceived, Wait }

/// <summary>One running activity with its steps.</summary>
public class ActivityInfo
{
    public readonly List<ActityItemInfo> actityItemInfos = [];
    public int id, type, endtime;
    public string name = "", timeDesc = "", desc = "", tip = "";
    public bool isRed;

    public ActivityInfo(int id)
    {
        this.id = id;
        if (ConfigManager.Instance.GetActivityDBNode(id) is not { } row) return;
        (name, type, timeDesc, desc, tip) = (row.name, row.type, row.timeDesc, row.desc, row.tip);
        var (titles, rewards, conditions) = (row.GetSubtitle(), row.GetReward(), row.GetCondition());
        // Titles and rewards are paired by index, so lists of unequal length give no steps at all.
        // Missing conditions are tolerated and become -1.
        if (titles.Count != rewards.Count) return;
        actityItemInfos.AddRange(titles.Select((title, index) => new ActityItemInfo
        {
            activityType = (ActivityType)id, index = index, subtitle = title, subTitleBase = title, rewards = rewards[index],
            condition = index < conditions.Count ? conditions[index] : -1,
        }));
    }

    /// <summary>
    /// Also true for an activity without steps, which is why isOver checks the count first.
    /// </summary>
    public bool isAllFinished => actityItemInfos.TrueForAll(step => step.rewardState == ActivityRewardState.HasReceived);

    /// <summary>All its gifts are taken. One without gifts lasts as long as the server lists it.</summary>
    public bool isOver => actityItemInfos.Count > 0 && isAllFinished;

    /// <summary>
    /// endtime receives the seconds left, not a date; the closing date is worked out from the
    /// present time. If start is not a number, the configured timeDesc stays.
    /// </summary>
    public void SetTimes(string start, int secondsLeft)
    {
        endtime = secondsLeft;
        if (int.TryParse(start, out var begun))
            timeDesc = $"[b]{CommonFunction.LocalTime(begun):yyyy.MM.dd}-{
                CommonFunction.LocalTime(secondsLeft + (long)SystemTime.time):yyyy.MM.dd}";
    }

    /// <summary>Reads a progress reply. Each kind of activity has its own form.</summary>
    public void SetProgress(Reply reply)
    {
        var states = CommonTool.GetServerTables(reply.Text(3));
        foreach (var step in actityItemInfos)
        {
            // A step beyond the reported list gets null and keeps its present state.
            int? state = step.index < states.Count ? states[step.index] : null;
            // The same number differs by kind: a 0 in the list is cast to CanReceive for the seven
            // days, but Accumulate maps it to CannotReceive. The online gift reads field 3 as
            // seconds to wait, not as a list.
            step.rewardState = (ActivityType)id switch
            {
                ActivityType.SevenDayLogin => (ActivityRewardState?)state ?? step.rewardState,
                ActivityType.FRISTRECHARGEITEM => (ActivityRewardState)reply.Int(2),
                ActivityType.ONLINEITEM => step.Await(reached: reply.Int(2), seconds: reply.Int(3)),
                ActivityType.CUMULATIVEITEM => step.Accumulate(reply.Text(2), state),
                _ => step.rewardState,
            };
        }

        // The seven days have a badge of their own.
        isRed = (ActivityType)id != ActivityType.SevenDayLogin && HasReward;
    }

    public bool HasReward => actityItemInfos.Exists(step => step.rewardState == ActivityRewardState.CanReceive);
}
