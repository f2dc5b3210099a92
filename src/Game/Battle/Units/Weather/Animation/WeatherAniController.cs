namespace Lantern.Game.Battle.Units;

/// <summary>
/// Plays the actions of a weather object or prop: frames, effects and tweens, all switched at once. On a puppet it also plays the motion
/// with the action's name. Without any actions, the puppet's motions are played by their numbers.
/// </summary>
public partial class WeatherAniController : Component
{
    [Bound] public WeatherAnimator? Controller;
    [Bound] public Picture? m_sprite, m_flicker, commonPiexl;

    /// <summary>The action that it begins with; negative for none.</summary>
    public int PlayOnAwake = -1;

    private readonly Dictionary<WeatherEffects, List<Node>> m_dic = [];
    private readonly List<Picture> m_SplisteList = [];
    private Role? m_role;

    /// <summary>Fixed steps since the action began, each as long as the actor's time scale says.</summary>
    private float m_index;
    private float timeScale = 1;

    public FoeControl? m_foecontrol { get; private set; }
    public WeatherAnimation? m_Animation { get; private set; }
    public int actionIndex { get; private set; } = -1;

    public int ActionCount => Controller?.Anime.Count ?? Node.Get<Puppet>()?.Motions.Count() ?? 0;

    public static WeatherAniController? Of(Node unit) => unit.Find("child")?.Get<WeatherAniController>();

    public void InitData(Role? role, FoeControl foecontrol) => (m_role, m_foecontrol) = (role, foecontrol);

    /// <summary>Returns the action's play time; 0 when there is no such action.</summary>
    public float PlayAction(int index)
    {
        actionIndex = index;
        if (Controller != null) return PlayAnimation(Controller.Anime.ElementAtOrDefault(index));
        return Node.Get<Puppet>()?.Motions.ElementAtOrDefault(index) is { } motion ? PlayMotion(motion) : 0;
    }

    public float PlayAction(string Name)
    {
        actionIndex = Controller?.GetAnimationIdx(Name) ?? -1;
        return actionIndex < 0 ? PlayMotion(Name) : PlayAction(actionIndex);
    }

    public float PlayAnimation(WeatherAnimation? ani)
    {
        if (ani == null) return 0;
        if (m_Animation?.effects != ani.effects) HideEffect(m_Animation);
        m_Animation = ani;
        AddTweenMove(ani);
        AddTweenMove2(ani);
        AddRotation(ani);
        AddAlpha(ani);
        AddEffect(ani);
        SetCommonPixel(ani);
        ShowMinis(ani.AniMini);
        m_index = 0;
        Draw();
        return Math.Max(ani.GetTime(), PlayMotion(ani.Node.Name));
    }

    public void HideEffect(WeatherAnimation? ani)
    {
        if (ani?.effects is { } set) m_dic.GetValueOrDefault(set)?.ForEach(effect => effect.Shown = false);
    }

    public void AddEffect(WeatherAnimation ani)
    {
        if (ani.effects is not { } set) return;
        if (!m_dic.ContainsKey(set)) m_dic[set] = [.. set.m_Effcet.Select((_, place) => MakeEffect(set, place))];
        m_dic[set].ForEach(effect => effect.Shown = true);
    }

    public void SetCommonPixel(WeatherAnimation ani) => commonPiexl?.Image = ani.CommonPiexl;

    /// <summary>Advances the frames by one step.</summary>
    public void MyUpdate()
    {
        var pace = m_role?.timeScale ?? 1;
        if (pace != timeScale)
            MyDebug.Log($"m_role.mRoleVo.id={m_role?.mRoleVo?.id} m_role.timeScale={pace} timeScale={timeScale}");
        m_index += timeScale = pace;
    }

    protected override void OnMade() => PlayAction(PlayOnAwake);

    protected override void OnFixed() => MyUpdate();

    protected override void OnFrame() => Draw();

    private float PlayMotion(string name)
    {
        if (Node.Get<Puppet>() is not { } puppet || !puppet.Has(name)) return 0;
        if (puppet.Motion != name || !puppet.Loops) puppet.Play(name);
        return puppet.Loops ? WeatherAnimation.Endless : puppet.Length;
    }

    private void Draw()
    {
        if (m_Animation is not { } ani) return;
        ani.PlaySprite(m_sprite, m_index);
        ani.PlayFlicke(m_flicker, m_index);
        for (var place = 0; place < ani.AniMini?.AnimationMini.Count; place++)
            ani.AniMini.AnimationMini[place].PlaySprite(m_SplisteList[place], m_index);
    }

    private Node MakeEffect(WeatherEffects set, int place)
    {
        var effect = set.m_Effcet[place].Copy(Node);
        effect.Position = set.m_Pos.ElementAtOrDefault(place);
        if (effect.Get<Particles>() is not { } particles) return effect;
        if (place < set.m_Size.Count) particles.Size = set.m_Size[place];
        if (place < set.m_Speed.Count) particles.Speed = set.m_Speed[place];
        return effect;
    }

    private void ShowMinis(WeatherAnimatorMini? minis)
    {
        m_SplisteList.ForEach(picture => picture.Node.Shown = false);
        for (var place = 0; place < minis?.AnimationMini.Count; place++)
        {
            if (place == m_SplisteList.Count) m_SplisteList.Add(new Node("mini", Node).Add<Picture>());
            var picture = m_SplisteList[place];
            picture.Image = null;
            picture.Node.Position = minis.m_Pos.ElementAtOrDefault(place);
            picture.Node.Scale = place < minis.m_Size.Count ? minis.m_Size[place] : Vector3.One;
            picture.Node.Shown = true;
        }
    }
}
