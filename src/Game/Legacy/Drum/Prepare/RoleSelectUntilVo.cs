namespace Lantern.Game.Legacy.Drum;

/// <summary>How a line is said; the figure on the page acts it.</summary>
public enum GuideMood { Refused = 1, Glad, Telling, Ready }

/// <summary>A line, and how it is said.</summary>
public record RoleSelectReadTipVo(string mTip, GuideMood mSpCode)
{
    /// <summary>The mark that stands beside the line.</summary>
    public string mGetSpCode => $"sp{(int)mSpCode}";
}

/// <summary>What the soldiers have to say while the army is lined up. The last line stays.</summary>
public class RoleSelectUntilVo
{
    // A welcome, an offer, and the thanks of those who were hired or raised.
    private const int _goTxts = 30, _selectAddRoleTxts = 31, _addRoleSuccessTxts = 32, _upgradeRoleSuccessTxts = 33;

    private static readonly RoleSelectUntilVo _instance = new();

    private Label? _label;
    private Picture? _sprite;
    private Puppet? _figure;

    public RoleSelectReadTipVo readVo { get; private set; } = new("", GuideMood.Ready);

    public Label mLabel { set => (_label = value).Text = readVo.mTip; }
    public Picture mSprite { set => (_sprite = value).Name = readVo.mGetSpCode; }
    public Puppet mFigure { set => _figure = value; }

    public static RoleSelectUntilVo getInstance() => _instance;

    public void mAddTip(string text, GuideMood mood)
    {
        readVo = new RoleSelectReadTipVo(text, mood);
        if (_label.Alive()) _label.Text = text;
        if (_sprite.Alive()) _sprite.Name = readVo.mGetSpCode;
        var clip = mood switch
        {
            GuideMood.Refused => "Error", GuideMood.Glad => "Festivity", GuideMood.Ready => "JumpMove", _ => "Normal"
        };
        ZGameClass.Play(_figure, true, clip);
    }

    public void mAddTip(string chinese, string english, GuideMood mood) => mAddTip(DisplayLanguage.Pick(chinese, english), mood);

    public void mSelectGo() => mAddTip(DrumText.Any(_goTxts), GuideMood.Ready);
    public void mSelectAndUpgrade() => mAddTip(DrumText.Any(_selectAddRoleTxts), GuideMood.Telling);
    public void mAddRoleSucess() => mAddTip(DrumText.Any(_addRoleSuccessTxts), GuideMood.Glad);
    public void mUpgradeRoleSucess() => mAddTip(DrumText.Any(_upgradeRoleSuccessTxts), GuideMood.Glad);

    /// <summary>What the next level of a class brings.</summary>
    public void mUpgradeRoleView(int oc, int level)
    {
        var (now, next) = (ZGameClass.LevelOf(oc, level), ZGameClass.LevelOf(oc, level + 1));
        var (hp, force) = ($"[04BB04]{next.hp - now.hp}[-]", $"[E4440d]{next.force - now.force}[-]");
        mAddTip($"神明加护可以永久增加{hp}点生命和{force}点攻击哦。", $"Your blessing gives {hp} life and {force} attack, for good.", GuideMood.Telling);
    }

    /// <summary>How a class is doing.</summary>
    public void mSelectoc(int oc)
    {
        var name = DrumText.Part(DrumText.ClassesText, oc);
        if (oc == 0)
        {
            if (ZGameClass.getSpaceKey("0") == 1) mAddTip("同学已经拥有了一个大招", "We have a special move!", GuideMood.Telling);
            else mAddTip("同学还没学会大招哦。", "No special move yet. Grandpa Trunk knows one.", GuideMood.Telling);
        }
        else if (ZGameClass.GetHavePlayerCount(oc) < 1)
        {
            mAddTip($"{name}还没有上阵哦。", $"{name}: none in the army yet.", GuideMood.Telling);
        }
        else
        {
            var level = ZGameClass.GetPlayerLevel(oc);
            var step = ZGameClass.LevelOf(oc, level);
            var (at, hp, force) = ($"[FF9409]{level}[-]", $"[04BB04]{step.hp}[-]", $"[E4440d]{step.force}[-]");
            mAddTip($"神明大人，现在{name}的等级为{at},拥有{hp}点生命和{force}点攻击哦。",
                $"{name}, level {at}: {hp} life, {force} attack.", GuideMood.Telling);
        }
    }
}
