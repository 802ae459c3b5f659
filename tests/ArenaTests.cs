using Orvelund.Engine;
using Xunit;

namespace Orvelund.Tests;

public class ArenaTests
{
    [Theory]
    [InlineData(101u, 201u, 301u, "10302;10302")]
    [InlineData(103u, 202u, 302u, "11012")]
    [InlineData(104u, 205u, 305u, "20502;20504;20505")]
    public void Every_fight_comes_to_an_end(uint one, uint two, uint three, string strays)
    {
        using var arena = new Arena(new Host(), "Stage_1", [one, two, three], Array.ConvertAll(strays.Split(';'), uint.Parse));
        double begin = arena.App.Clock.Now;
        while (!arena.IsOver && arena.App.Clock.Now - begin < 180) arena.Step();
        Assert.True(arena.IsOver);
        Assert.InRange(arena.App.Clock.Now - begin, 3, 180);
    }
}
