namespace Lantern.Game.Battle.Skills;

/// <summary>A skill's picture in the frame of its kind.</summary>
public class SkillIconBase : Component
{
    [Bound] public Picture? spriteFrame, textureIcon;

    public SkillDBNode? _skillDB;

    /// <summary>Called with the skill's id at a tap.</summary>
    public Action<int>? OnClickEvent;

    public virtual void Init(int skillId)
    {
        _skillDB = SkillSystem.getInstance.getSkillDBNodeBySkillId(skillId);
        if (_skillDB == null) return;
        spriteFrame?.Name = SkillIcon.FrameOf(_skillDB.SkillType);
        textureIcon?.Name = $"{_skillDB.IconId}";
    }

    [Op]
    public virtual void OnClickSelf()
    {
        if (_skillDB != null) OnClickEvent?.Invoke(_skillDB.Id);
    }
}

/// <summary>A skill's picture with its level.</summary>
public class SkillItemBase : SkillIconBase
{
    [Bound] public Label? levelLabel;

    public override void Init(int skillId)
    {
        base.Init(skillId);
        levelLabel?.Text = $"{_skillDB?.SkillLevel}";
    }
}

/// <summary>A skill's picture with its level, name and description.</summary>
public class SkillInfoBase : SkillItemBase
{
    [Bound] public Label? nameLabel, desLabel;

    public override void Init(int skillId)
    {
        base.Init(skillId);
        if (_skillDB == null) return;
        nameLabel?.Text = SkillIcon.NameOf(_skillDB);
        desLabel?.Text = SkillIcon.DescriptionOf(_skillDB);
    }
}
