using Torvik.Ui;

namespace Torvik.Cameras.Tests;

public sealed class LookoutTests
{
    [Fact]
    public void ItShowsAnotherPlaceInItsOwnLightOnlyWhileItIsThere()
    {
        using var game = new TestGame();
        var (play, map) = (Assets.Create<UiAnimState>("play"), Assets.Create<UiAnimState>("map"));
        play.ResetToState();
        var usual = Looks.Current;
        var lookout = new Lookout
        {
            Eye = new(0, 40, -50),
            Aim = default,
            Look = SceneLook.Town with { FogEnd = 190 },
            Screen = play,
        };
        var view = new GameObject("View", active: false) { new VirtualCamera(), lookout };
        game.Add(new GameObject("Telescope", at: new(300, 20, 7), turn: new(0, 80, 0)) { view });

        view.Active = true;
        game.Step();
        Assert.Equal(lookout.Eye, view.Transform.Position);
        Assert.True(Vector3.Dot(view.Transform.Forward, Vector3.Normalize(lookout.Aim - lookout.Eye)) > .999f);
        Assert.Equal(190, Looks.Current.FogEnd);

        map.ChangeAndRegister();
        game.Step();
        Assert.False(view.Need<VirtualCamera>().Enabled);
        Assert.Equal(usual, Looks.Current);

        play.ResetToState();
        game.Step();
        Assert.True(view.Need<VirtualCamera>().Enabled);
        Assert.Equal(190, Looks.Current.FogEnd);

        view.Active = false;
        game.Step();
        Assert.Equal(usual, Looks.Current);
    }
}
