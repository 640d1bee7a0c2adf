namespace Velmora.Tests;

public sealed class ObjectTests
{
    [Theory]
    [InlineData(false, false, false, true)]
    [InlineData(false, true, true, false)]
    [InlineData(true, false, false, true)]
    [InlineData(true, true, true, false)]
    public void AnEventShowsOrHidesAnObject(bool onlyRenderers, bool disable, bool isSeenFirst, bool isSeenThen)
    {
        using var game = new TestGame();
        var look = new MeshRenderer();
        var enabler = new ObjEnabler { OnlyRenderers = onlyRenderers, Disable = disable };
        game.Add(new GameObject("Door") { look, enabler });
        Assert.Equal((isSeenFirst, onlyRenderers || isSeenFirst), (look.IsActive, enabler.GameObject.Active));

        enabler.Trigger();

        Assert.Equal(isSeenThen, look.IsActive);
    }

    [Fact]
    public void ASignSwingsToBothSidesOfItsPlace()
    {
        using var game = new TestGame();
        var sign = new ObjectRotator { Speed = new(0, 90, 0), Mode = RotationMode.PingPong };
        game.Add(new GameObject("Sign", turn: new(0, 100, 0)) { sign });
        var (least, most) = (360f, 0f);

        for (var i = 0; i < 120; i++)
        {
            game.Step();
            least = MathF.Min(least, sign.Transform.Angles.Y);
            most = MathF.Max(most, sign.Transform.Angles.Y);
        }

        Assert.Equal(55, least, 1f);
        Assert.Equal(145, most, 1f);
    }
}
