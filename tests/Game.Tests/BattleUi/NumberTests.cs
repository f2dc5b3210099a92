namespace Lantern.Game.Tests;

public class NumberTests : GameTest
{
    private readonly UIBloodNumPlayControl _numbers;

    public NumberTests()
    {
        StartInterface();
        _numbers = new Node("hud").Add<UIBloodNumPlayControl>();
    }

    [Theory]
    [InlineData(8, 12.2f, 0, "recoverAdd recover1 recover3")]
    [InlineData(1, 250000, 0, "phyDamage2 phyDamage5 phyDamageW")]
    [InlineData(3, 2e9f, 0, "iceDamage2 iceDamage0 iceDamageY kind_iceDamage")]
    [InlineData(2, 7, 2, "CriBG Cri_cn firDamage7 kind_firDamage")]
    [InlineData(1, 30, 1, "Parry_cn parry3 parry0")]
    [InlineData(0, 0, 4, "Miss_cn")]
    [InlineData(1, 0, 1, "")]
    [InlineData(0, 5, 0, "")]
    public void AHitIsSpelledInTheColourOfItsKind(int kind, float value, int special, string pictures)
    {
        _numbers.play(false, kind, value, special, null);
        Assert.Equal(pictures, string.Join(' ', _numbers.Node.Below<Picture>().Select(picture => picture.Name)));
    }

    [Fact]
    public void EnglishHasNoTenThousands()
    {
        Content.English = true;
        _numbers.play(false, 1, 128_092, 0, null);
        var figures = _numbers.Node.Below<Picture>().Select(picture => picture.Name);
        Assert.Equal("128092", string.Concat(figures.Select(name => name.Replace("phyDamage", ""))));
    }

    [Theory]
    [InlineData(8, 12, 0, 8, 30, 0, "recoverAdd recover4 recover2")]
    [InlineData(1, 12, 0, 1, 30, 0, "phyDamage4 phyDamage2")]
    [InlineData(1, 12, 2, 2, 30, 0, "CriBG Cri_cn firDamage4 firDamage2 kind_firDamage")]
    [InlineData(1, 12, 1, 1, 30, 0, "phyDamage4 phyDamage2")]
    [InlineData(0, 0, 4, 0, 0, 4, "Miss_cn")]
    [InlineData(0, 0, 4, 1, 30, 0, "Miss_cn phyDamage3 phyDamage0")]
    [InlineData(8, 12, 0, 1, 30, 0, "recoverAdd recover1 recover2 phyDamage3 phyDamage0")]
    public void WhatAUnitTakesAddsUpToOneNumber(int kind, float value, int special, int kind2, float value2, int special2, string pictures)
    {
        _numbers.play(false, kind, value, special, null);
        Play(0.5f);
        _numbers.play(false, kind2, value2, special2, null);
        Assert.Equal(pictures, string.Join(' ', _numbers.Node.Below<Picture>().Select(picture => picture.Name)));
    }

    [Fact]
    public void EachBarHasItsOwnSum()
    {
        foreach (var _ in Enumerable.Range(0, 6))
        {
            _numbers.play(false, 1, 10, 0, null);
            Play(0.45f);
        }
        Assert.Equal([50, 10], _numbers.m_pool.Select(panel => panel.m_Info!.value));
    }

    [Fact]
    public void APanelIsUsedAgainOnlyAfterItHasFaded()
    {
        _numbers.play(false, 1, 5, 0, null);
        _numbers.play(false, 8, 6, 0, null);
        Play(1.2f);
        _numbers.play(false, 1, 7, 0, null);
        Play(0.3f);
        Assert.Equal([false, true], _numbers.m_pool.Select(panel => panel.isFinished));
        Assert.Equal(1, _numbers.m_pool[0].m_TweemAlpha.Node.Alpha);
    }

    [Theory]
    [InlineData(100000, "100000")]
    [InlineData(100001, "100K")]
    [InlineData(10000000, "10000K")]
    [InlineData(10000001, "10M")]
    [InlineData(2e10f, "20B")]
    [InlineData(-5, "-5")]
    public void LongNumbersAreShortened(float number, string text) => Assert.Equal(text, BattleViewUtility.ChangeNumUnit(number));
}
