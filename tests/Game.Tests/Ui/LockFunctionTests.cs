namespace Lantern.Game.Tests;

public class LockFunctionTests : GameTest
{
    public LockFunctionTests()
    {
        StartInterface();
        AppConfig.Instance.isPublish = true;
        _ = new LevelSelectModule();
    }

    [Theory]
    [InlineData(ModuleType.BagModule, null)]
    [InlineData(ModuleType.ShopModule, "12级开放")]
    [InlineData(ModuleType.MailModule, "赢下")]
    [InlineData(ModuleType.GemModule, null)]
    public void ANewPlayerIsToldWhatOpensAFeature(ModuleType feature, string? reason)
    {
        Assert.Equal(reason != null, LockFunction.Instance.IsLock(feature));
        Assert.False(UIManager.Instance.HasView(UIBaseType.TipsTxet));
        if (LockFunction.Instance.IsLock(feature, tips: true)) Assert.StartsWith(reason, TextOf("TipsText@0(Clone)"));

        AppConfig.Instance.isPublish = false;
        Assert.False(LockFunction.Instance.IsLock(feature));
    }

    [Fact]
    public void AWonLevelAndAllOfEarlierChaptersCount()
    {
        var campaign = LevelSelectModelVo.Instance;
        campaign.SaveChapter("{[1]={},[6]={[1001]={[1]=0,[2]=1,[3]=0,[4]=true}},[2]=1,[3]=1001,[4]=120,[5]=0}");
        Assert.Equal((false, true), (LockFunction.Instance.IsLevel(1001), LockFunction.Instance.IsLevel(1002)));
        campaign.setCurChapterId(2);
        Assert.True(LockFunction.Instance.IsLevel(1002), "turning the chapter map's page unlocks nothing");
        campaign.SetMaxLevelId(2, 2001);
        campaign.setCurChapterId(1);
        Assert.Equal((false, false), (LockFunction.Instance.IsLevel(1002), LockFunction.Instance.IsLevel(2001)));
    }
}
