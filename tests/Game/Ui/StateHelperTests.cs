/*
 * Checks components that react to states: a camera that rests, a canvas that is on while an
 * animation under it is seen, and a trigger that frees a locked screen. In the first two tests a
 * local function sets the state on GameStateController, lets time pass and returns whether the
 * component is enabled. Their calls build on one another, since each starts from the state the
 * last one left. The third test works with UiAnimState and a body that enters a trigger.
 */
using Torvik.Cameras;
using Torvik.Hero;
using Torvik.States;

namespace Torvik.Ui.Tests;

public sealed class StateHelperTests
{
    [Fact]
    public void ACameraRestsInSomeStatesOnceTheyLast()
    {
        using var game = new TestGame();
        var camera = new Camera();
        game.Add(
            new GameObject("Eye")
            {
                camera,
                new CameraActivator { InvalidGameStates = [GameState.LOADING], DisableTimeOffset = 1 },
            }
        );

        // 0.8 s is less than the offset of 1 s, so the camera is still on.
        Assert.True(Is(GameState.LOADING, .8f));
        // A pending switch-off would fall due 0.2 s into this state, so leaving LOADING has to
        // cancel it.
        Assert.True(Is(GameState.GAMEPLAY, .8f));
        // Now the state lasts longer than the offset.
        Assert.False(Is(GameState.LOADING, 1.2f));
        Assert.True(Is(GameState.GAMEPLAY, .1f));

        bool Is(GameState state, float seconds)
        {
            GameStateController.Instance.SetGameState(state);
            game.RunFor(seconds);
            return camera.Enabled;
        }
    }

    [Fact]
    public void ThePopupCanvasIsOnAsLongAsOneIsSeen()
    {
        using var game = new TestGame();
        var canvas = new Canvas();
        game.Add(
            new GameObject("Popups")
            {
                canvas,
                new PopupCanvasController(),
                new GameObject("Play") { new UiAnimation { ShowGameStates = [GameState.GAMEPLAY] } },
                new GameObject("Wait") { new UiAnimation { ShowGameStates = [GameState.LOADING] } },
            }
        );

        Assert.True(Is(GameState.GAMEPLAY));
        // One animation goes while the other comes, and the canvas must still be on afterwards.
        // PAUSE is in neither list, so there both are hidden and the canvas goes off.
        Assert.True(Is(GameState.LOADING));
        Assert.False(Is(GameState.PAUSE));

        bool Is(GameState state)
        {
            GameStateController.Instance.SetGameState(state);
            game.RunFor(1);
            return canvas.Enabled;
        }
    }

    [Fact]
    public void AScreenThatWasHeldIsFreeWhereThePlayerComes()
    {
        using var game = new TestGame();
        var (film, play) = (Assets.Create<UiAnimState>("film"), Assets.Create<UiAnimState>("play"));
        var block = new StandingStill.UiAnimBlock { Cutscene = film, BackpackOnly = play };
        game.Add(
            new GameObject("Place")
            {
                new SphereCollider { Radius = 2, IsTrigger = true },
                new UiAnimUnlockStateTrigger(),
            }
        );
        // The spheres touch at a distance of 2 + 0.5, so at 9 the visitor starts well outside. It
        // is on the player's body layer.
        var visitor = game.Add(
            new GameObject("Visitor", at: new(9, 0, 0), layer: PlayerFacade.BodyLayer)
            {
                new SphereCollider { Radius = .5f },
                new Rigidbody { Kinematic = true },
            }
        );
        block.UiStateCutscene();
        // The lock makes the next change fail, so film is still active below.
        film.LockStateChange();
        block.UiStateBackpackOnly();
        game.RunFor(.2f);
        Assert.True(film.IsActive);

        // The origin lies within the trigger, so the visitor's arrival lifts the lock.
        visitor.Transform.Position = default;
        game.RunFor(.2f);
        // The change is asked for again, because the earlier request was refused while the lock
        // held.
        block.UiStateBackpackOnly();
        Assert.True(play.IsActive);
    }
}
