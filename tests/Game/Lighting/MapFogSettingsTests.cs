/*
 * Checks that MapFogSettings blends the fog range and colour over about one second when the
 * player's place changes, and that DisableFog acts at once, without a frame in between.
 */
using Torvik.Lighting;

namespace Torvik.Tests;

public sealed class MapFogSettingsTests
{
    [Fact]
    public void TheFogDrawsBackBeforeTheShopsAndClosesAgain()
    {
        using var game = new TestGame();
        var (dark, light) = (new Color(.1f, .1f, .1f), new Color(.9f, .9f, .9f));
        var fog = game.Add(new MapFogSettings { StartColor = dark, TargetColor = light });
        Looks.Base = new();
        game.Step();
        Assert.Equal((14, 18), (Looks.Current.FogStart, Looks.Current.FogEnd));

        fog.FogInShops();
        game.RunFor(.5f);
        // Halfway from 18 to 30 is 24, so the range accepts a blend in progress but neither end.
        Assert.InRange(Looks.Current.FogEnd, 20, 28);
        game.RunFor(.6f);
        Assert.Equal((20, 30, light.Rgb), (Looks.Current.FogStart, Looks.Current.FogEnd, Looks.Current.Fog));

        fog.FogInTown();
        game.RunFor(1.1f);
        Assert.Equal((18, dark.Rgb), (Looks.Current.FogEnd, Looks.Current.Fog));

        fog.DisableFog();
        Assert.False(Looks.Current.HasFog);
    }
}
