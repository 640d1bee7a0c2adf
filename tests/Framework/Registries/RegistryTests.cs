namespace Velmora.Tests;

public sealed class RegistryTests
{
    [Fact]
    public void EverythingComesBackAsItWasAtFirst()
    {
        using var game = new TestGame();
        var (on, off, lost) = (new GameObject("On"), new GameObject("Off", active: false), new GameObject("Lost"));
        foreach (var thing in (GameObject[])[on, off, lost])
            game.Add(thing);
        var registry = new GameObjectRegistry();

        registry.Register(on, off, lost);
        on.Active = false;
        registry.Register(on);
        registry.DisableAll();
        lost.Destroy();
        game.Step();
        registry.RestoreAll();

        Assert.True(on.Active);
        Assert.False(off.Active);
    }
}
