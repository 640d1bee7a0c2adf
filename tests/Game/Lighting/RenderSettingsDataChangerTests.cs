/*
 * Checks that a look applied without a duration is there at once, while Apply(1) blends from the
 * current look to the new one over a second.
 */
namespace Torvik.Lighting.Tests;

public sealed class RenderSettingsDataChangerTests
{
    [Fact]
    public void TheFirstPlaceHasItsLookAtOnceAndTurnsIntoTheNext()
    {
        using var game = new TestGame();
        new RenderSettingsData { Look = new() { Fog = new(1, 0, 0) } }.Apply();
        Assert.Equal(1, Looks.Current.Fog.X);

        new RenderSettingsData { Look = new() { Fog = new(0, 0, 1) } }.Apply(1);
        game.RunFor(.5f);
        Assert.InRange(Looks.Current.Fog.X, .4f, .6f);
        game.RunFor(.6f);
        Assert.Equal(1, Looks.Current.Fog.Z);
    }
}
