namespace Lantern.Game.Features.Economy;

/// <summary>The row of one task: its button claims it, or leads to where it is done.</summary>
public class TaskItem : UIBasePanel
{
    public const string ITEM_PATH = "TaskItem@01";

    private const int ClaimText = 280007, GoText = 280008;

    [Bound] public Picture m_Row = null!, m_Icon = null!;
    [Bound] public Label m_LabelTips = null!, m_LabelTitle = null!, m_LabelDes = null!, m_ClaimName = null!, m_GoName = null!;
    [Bound] public Node m_Claim = null!, m_Go = null!;
    [Bound] public Slider m_Progress = null!;
    [Bound] public Grid m_Rewards = null!;

    public TaskVO? m_tvo;

    /// <param name="task">What it shows.</param>
    /// <param name="place">Its place in the list, from 1, by which a lesson finds the button.</param>
    public void SetData(TaskVO task, int place)
    {
        m_tvo = task;
        if (task.taskDBNode is not { } row) return;
        var (isDone, progress) = (task.status == TaskStatusType.Done, task.GetTargetProgressValue(0));
        (m_Row.Name, m_Icon.Name) = (isDone ? "row_own" : "row", $"{row.q_resIcon}");
        (m_LabelTitle.Text, m_LabelDes.Text) = (row.q_name, row.q_task_desc);
        (m_LabelTips.Text, m_Progress.Value) = ($"{progress}/{row.q_time}", (float)progress / Math.Max(row.q_time, 1));
        SetButtonState(row, isDone);
        (m_Claim.Name, m_Go.Name) = (nameof(m_Claim), nameof(m_Go));
        (isDone ? m_Claim : m_Go).Name = $"TaskItemBtn_{place}";
        List<GoodsVO> rewards = [];
        row.GetGoodsVOByRewards(rewards);
        RewardList.Show(m_Rewards, rewards);
    }

    private void SetButtonState(TaskDBNode row, bool isDone)
    {
        (m_Claim.Shown, m_Go.Shown) = (isDone, !isDone && row.q_task_jump >= 1 && ModulesManager.Instance.IsBuilt(row.q_task_jump));
        (m_ClaimName.Text, m_GoName.Text) = (this.GetText(ClaimText), this.GetText(GoText));
    }

    [Op]
    public void OnClickButton()
    {
        if (m_tvo?.taskDBNode is not { } row) return;
        var leadsToLevels = row.q_task_jump is 3 or 4 or 31;
        if (m_tvo.status == TaskStatusType.Done)
        {
            TaskManager.TASK_CS_FINISH_TASK(row.id, row.q_mainType, 0);
        }
        else if (!leadsToLevels || TaskJump.MayTravel())
        {
            if (leadsToLevels && row.GetParameterInfo2() is ["5", var level, ..])
                LevelSelectModelVo.Instance.m_TaskJump.Resolve(ColumnText.Int(level));
            ModulesManager.Instance.CommonOpenView(row.q_task_jump);
        }
    }
}
