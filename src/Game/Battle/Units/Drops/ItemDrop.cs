/*
 * Carries one drop from its jump to its counter. SetData has to come before collection, since the
 * kind picks the anchor and the amount is reported at the end. OnPlayPathAnimation starts the
 * jump, whose end sets isPlayPathEnd and starts the timer; touch and the end of the battle collect
 * only from then on, while a tap works during the jump too. All these ways meet in
 * OnCollectItemDrop, which runs FlyTo, and OnMoveEnd then reports the amount and destroys the
 * node.
 */
namespace Lantern.Game.Battle.Units;

/// <summary>One drop: it jumps out, lies on the lane, and flies to its counter when it is tapped, walked into or left too long.</summary>
public class ItemDrop : Component
{
    private const float LyingSeconds = 8, StepSeconds = 0.5f, Swell = 1.8f;

    /// <summary>What the server is told: energy is added.</summary>
    private const int AddEnergy = 2;

    public DropData.DropType m_dropType;
    public float m_dropNum;
    public bool isPlayPathEnd, mIsStartCollect;

    public void SetData(float amount, DropData.DropType type) => (m_dropNum, m_dropType) = (amount, type);

    public void OnPlayPathAnimation(Vector3[] path, float duration)
    {
        var jump = Node.Follow(path, duration);
        (jump.Real, jump.Ease) = (true, Ease.OutCubic);
        jump.Done.Add(_ => OnPahtComplete());
        Pulse(duration / 2);
    }

    [Op]
    public void OnClick() => OnCollectItemDrop();

    public void OnCollectItemDrop()
    {
        if (mIsStartCollect) return;
        // Never cleared again: the timer, a touch or the check in OnFrame may call once more
        // during the flight, and the amount must count only once.
        mIsStartCollect = true;
        if (ItemDropsControl.Instance?.AnchorOf(m_dropType) is not { Parent: { } layer } anchor) return;
        // Ends the tweens of the jump before FlyTo starts its own, which a later stop would cut
        // off as well.
        Node.StopTweens();
        Node.Get<Box>()?.Enabled = false;
        Node.Search("glow", part: false)?.Shown = false;                // here it would cover the beat lane
        ScreenPlaces.Get3DTo2D(layer, Node, ScreenElements.getInstance?.mCamera2d, ScreenElements.getInstance?.mCameraMove);
        GameMusicSpace.Static_PlayAudioByName("pickup", MusicSpaceType.clickStuffSoundClip);
        Run(FlyTo(anchor));
    }

    // After the verdict the drop is collected at once, before the result page covers it.
    protected override void OnFrame()
    {
        if (isPlayPathEnd && PVEManager.mInstance is { isPveGameOver: true }) OnCollectItemDrop();
    }

    protected override void OnMeet(Volume mine, Volume other)
    {
        if (isPlayPathEnd && other.Node.Tag == UnitTags.Player) OnCollectItemDrop();
    }

    private void OnPahtComplete()
    {
        isPlayPathEnd = true;
        SetAutoCollectItemDrop(LyingSeconds);

        // A unit that already stands where the drop lands collects it at once.
        if (Node.Get<Box>() is { } box
            && Space.Overlap(Node.WorldPosition, box.Size.X / 2).Exists(near => near.Node.Tag == UnitTags.Player))
            OnCollectItemDrop();
    }

    private void SetAutoCollectItemDrop(float seconds) => Later(OnCollectItemDrop, seconds);

    private void Pulse(float seconds)
    {
        Node.Scale = Vector3.One;
        Node.ScaleTo(Vector3.One * Swell, seconds).Repeat = Repeat.Return;
    }

    private IEnumerator<Rest> FlyTo(Node anchor)
    {
        Pulse(StepSeconds);
        // Three steps of 0.5 s give 1.5 s of pulsing; with one more step for the move, the amount
        // counts 2 s after the flight began.
        yield return Rest.Seconds(3 * StepSeconds);
        Node.MoveTo(anchor.Position, StepSeconds, Ease.In);
        Node.ScaleTo(Vector3.One * 0.6f, StepSeconds);
        yield return Rest.Seconds(StepSeconds);
        OnMoveEnd();
    }

    private void OnMoveEnd()
    {
        // Energy gets no event here, because it is reported by the request below.
        var counted = m_dropType switch
        {
            DropData.DropType.Gold => BattleUiEvents.PVE_UPDATE_GOLD_COUNT,
            DropData.DropType.Item or DropData.DropType.CommonFoe or DropData.DropType.MandatoryDrop => UnitsEvents.PVE_UPDATE_GOODS_COUNT,
            DropData.DropType.ItemBoss or DropData.DropType.CommonBoss => UnitsEvents.PVE_UPDATE_BOSS_COUNT,
            _ => null,
        };
        if (counted != null) DispatchMethod.dispatchEvent(counted, m_dropNum);
        var gauge = GameData.CurrentScene == FightType.PVE ? 0 : 1;
        // The cast cuts off the fraction, so an amount of 3.7 is sent as 3.
        if (m_dropType == DropData.DropType.Energy)
            RoleManager.Request(BattleUiEvents.CS_CalcuEnergy, gauge, AddEnergy, 0, (int)m_dropNum);
        GameMusicSpace.Static_PlayAudioByName("coin", MusicSpaceType.clickStuffSoundClip);
        Node.Destroy();
    }
}
