/*
 * Checks how changes of the look are blended over time. Looks is static, so the constructor sets a
 * known base after the game has started, and the tests advance the game's time and read
 * Looks.Current.
 */
namespace Engine.Tests;

public sealed class LooksTests : IDisposable
{
    private readonly TestGame _game = new();

    public LooksTests() => Looks.Base = new() { Fog = Vector3.Zero, Saturation = 1 };

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ChangesComeAndGoSoftlyInAnyOrder()
    {
        var red = Looks.Change(look => look with { Fog = new(1, 0, 0) }, seconds: 1);
        // Half of the one second gives about .5. The range leaves room for the length of a frame.
        _game.RunFor(.5f);
        Assert.InRange(Looks.Current.Fog.X, .4f, .6f);
        _game.RunFor(.6f);

        // Without seconds a change holds at once, with no step in between.
        var gray = Looks.Change(look => look with { Saturation = 0 });
        Assert.Equal((1, 0), (Looks.Current.Fog.X, Looks.Current.Saturation));

        // The older change goes first, while the newer one above it keeps its full effect.
        red.Undo(seconds: 1);
        _game.RunFor(.5f);
        Assert.InRange(Looks.Current.Fog.X, .4f, .6f);
        Assert.Equal(0, Looks.Current.Saturation);

        _game.RunFor(.6f);
        gray.Dispose();
        Assert.Equal((0, 1), (Looks.Current.Fog.X, Looks.Current.Saturation));
    }

    [Fact]
    public void TheSceneFadesBelowTheChanges()
    {
        Looks.Change(look => look with { Contrast = .5f });
        Looks.Fade(new() { Fog = new(0, 0, 1) }, seconds: 1);

        _game.RunFor(.5f);
        Assert.InRange(Looks.Current.Fog.Z, .4f, .6f);
        _game.RunFor(1);

        // The new base has arrived, and the change made before it still lies on top.
        Assert.Equal((1, .5f), (Looks.Current.Fog.Z, Looks.Current.Contrast));
    }
}
