namespace Lantern.Game.Tests;

public class FloatingTests : GameTest
{
    public FloatingTests() => StartInterface();

    [Theory]
    [InlineData("0 0", "0 0")]              // nothing is there
    [InlineData("0 0", "0 40", "0 0")]      // above the bar
    [InlineData("0 0", "0 80", "0 0", "0 40")]
    [InlineData("30 0", "100 0", "0 0", "0 40", "0 80", "0 120")]       // up there is too far
    [InlineData("620 0", "582 0")]          // whole at the edge
    public void WhatFloatsFindsTheNearestFreePlace(string wish, string place, params string[] others)
    {
        foreach (var other in others) Add().Node.Position = At(other);
        Assert.Equal(At(place), Add().Near(At(wish)));
    }

    [Fact]
    public void ItFollowsItsUnitWithoutAHop()
    {
        Add();
        var sign = Add();
        Assert.Equal(At("0 40"), sign.Near(At("0 0")));
        Assert.Equal(At("300 40"), sign.Near(At("300 0")));
        sign.Node.Shown = false;
        sign.Node.Shown = true;
        Assert.Equal(At("300 0"), sign.Near(At("300 0")));
    }

    [Fact]
    public void TwoThatGiveWayAtTheSameTimeKeepApart()
    {
        var (one, other, wish) = (Add(), Add(), At("0 0"));
        Follow();
        Add().room = new Rect(0, 20, 100, 80);
        for (var frame = 0; frame < 60; frame++)
        {
            Follow();
            Assert.True(Vector3.Distance(one.Node.Position, other.Node.Position) > 39, $"frame {frame}");
        }

        void Follow()
        {
            foreach (var sign in new[] { one, other }) sign.Node.Position = sign.Near(wish);
            Stage.Frame();
        }
    }

    private static Floating Add()
    {
        var sign = new Node("sign", AppConfig.Instance.mElements).Add<Floating>();
        sign.room = new Rect(0, 0, 100, 40);
        return sign;
    }

    private static Vector3 At(string place) =>
        place.Split(' ') is [var x, var y] ? new Vector3(float.Parse(x), float.Parse(y), 0) : default;
}
