/*
 * Checks how objects of a scene act on the player: scripted moves, hooks on his blows, a tool
 * button, animation states, a doorway and idle breaks. Each test places the player, adds the few
 * objects it needs and lets the game run. Most then read Control.IsLocked, the sign that something
 * holds him. Breaks supplies the remote settings for the idle test.
 */
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Hero.Reactions;
using Torvik.Items.Screen;
using Torvik.Tavern;
using Torvik.Ui;
using Velmora;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Content.Hero.Tests;

/// <summary>What events of a scene can do with the player, and what the player can do with them.</summary>
public sealed class SceneCallTests
{
    [Fact]
    public void AScenePutsThePlayerSomewhereAndLetsItGoOnFromThere()
    {
        using var game = new TestGame();
        // A scene that ended too soon has never let go of its player.
        var former = PlayerWalkTests.Place(game);
        PlayerControlToggler.Deactivate();
        former.GameObject.Destroy();
        game.Step();

        var ring = new PlayerDetector();
        game.Add(
            new GameObject("Ring")
            {
                new SphereCollider { IsTrigger = true },
                ring,
            }
        );
        // The new player appears at the origin, inside the ring, so the detector must report him
        // at once.
        var player = PlayerWalkTests.Place(game);
        Assert.True(ring.IsPlayerDetected);
        var place = game.Add(new GameObject("Place", at: new(5, 0, 0)));
        // Stands right between the player and the place at x = 5; the scripted move has to arrive
        // all the same.
        game.Add(new GameObject("Wall", at: new(2.5f, 1, 0)) { new BoxCollider { Size = new(1, 4, 4) } });
        game.Add(TestRock.At(-2.5f, 0));
        InputState.Current.Press(Key.W);

        PlayerControlToggler.Deactivate();
        game.RunFor(.5f);
        Assert.Equal(0, player.Transform.Position.Z, 3);
        // Held at the origin, the player neither walks with W nor turns to the rock on his left,
        // which would give Forward an X part.
        Assert.Equal(0, player.Transform.Forward.X, 3);
        PlayerControlToggler.MoveTo(place.Transform);
        game.RunFor(.5f);
        Assert.InRange(Vectors.FlatDistance(place.Transform.Position, player.Transform.Position), 0, .01f);

        PlayerControlToggler.Activate();
        // No frame runs after Activate, so the ring must know by the time that call returns that
        // the player is gone.
        Assert.False(ring.IsPlayerDetected);
        game.RunFor(.5f);
        Assert.InRange(player.Transform.Position.Z, 2, 4);
    }

    [Fact]
    public void EachToolHasItsOwnAnswer()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var (rocks, enemies) = (0, 0);
        // The subscriber hangs below the player, and its two lists of handlers count blows on
        // rocks and on enemies apart.
        player.GameObject.Add(
            new GameObject("Bells")
            {
                new PlayerAttackSubscriber { OnPickaxeHit = { () => rocks++ }, OnWeaponHit = { () => enemies++ } },
            }
        );

        var rock = game.Add(TestRock.At(0, 1.8f)).Need<TestRock>();
        game.RunFor(1);
        Assert.Equal((1, 0), (rocks, enemies));

        // With the rock gone, the rock count has to stay at 1 while the weapon's count rises.
        rock.Destroy();
        PlayerFightTests.Add(game, new(2.5f, 0, 0));
        game.RunFor(1.2f);
        Assert.Equal((1, true), (rocks, enemies > 0));
    }

    [Fact]
    public void AButtonPutsAToolIntoTheHand()
    {
        using var game = new TestGame();
        var hand = PlayerWalkTests.Place(game).Inventory.HandSwitch;
        game.RunFor(.5f);
        // The button is told a tool type but not whose hand, so it must find the player's switch
        // itself.
        var button = new InventorySwitchToolButton { ToolType = ToolType.Weapon };
        game.Add(new GameObject("Button") { new Button(), button });

        button.Click();
        game.RunFor(.5f);

        Assert.Equal(ToolType.Weapon, hand.CurrentToolType);
    }

    [Fact]
    public void AFigureThatDoesMoreThanWalkHoldsThePlayer()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var clip = new Clip("Any", 1);
        // The hooks sit on Walk alone: leaving it locks the player and entering it frees him, so
        // Cast needs no hooks of its own.
        var walk = new AnimState(
            clip,
            enter: PlayerAbilitiesAnimatorBehaviour.Enter,
            exit: PlayerAbilitiesAnimatorBehaviour.Exit
        );
        var figure = new Animator
        {
            Controller = new()
            {
                ["Walk"] = walk,
                ["Cast"] = new(clip) { { When.End, "Walk" } },
            },
        };
        player.GameObject.Add(new GameObject("Figure") { figure });
        game.RunFor(.5f);
        Assert.False(player.Control.IsLocked);

        figure.Play("Cast");
        game.RunFor(.5f);
        Assert.True(player.Control.IsLocked);
        // Cast lasts 1 second and then leads back to Walk; .5 + .7 = 1.2 seconds is past that end.
        game.RunFor(.7f);
        Assert.False(player.Control.IsLocked);
    }

    /// <summary>A gift covers the screen whenever the player has his hands free.</summary>
    [Fact]
    public void APlayerWhoGetsSomethingInADoorwayStillComesThrough()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var fader = game.Add(new GameObject("Fader") { new CanvasGroup(), new FadeView() }).Need<FadeView>();
        var inside = game.Add(new GameObject("Inside", at: new(40, 0, 0)));
        game.Add(
            new GameObject("Door", at: new(0, 1, 3))
            {
                new BoxCollider { Size = new(4, 2, 1), IsTrigger = true },
                new EnterTavernTrigger { OtherSide = inside.Transform },
            }
        );

        InputState.Current.Press(Key.W);
        game.WaitFor(() => player.Control.IsLocked, limit: 2);
        InputState.Current.Release(Key.W);
        // The blink starts while the door already holds the player. It takes .7 seconds in all,
        // and within one second he must be both free and on the other side at x = 40.
        fader.Blink(.3f, .1f, .3f);
        game.RunFor(1);

        Assert.False(player.Control.IsLocked);
        Assert.Equal(40, player.Transform.Position.X, 1);
    }

    [Fact]
    public void NobodyTakesABreakBeforeTheStoryAllowsIt()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new Breaks();
        // The settings and the saved flag are in place before the player is, so he finds them from
        // his first frame.
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        var player = PlayerWalkTests.Place(game);

        // More than twice the threshold of 2 seconds, so it is the bridge that holds the break
        // back.
        game.RunFor(5);
        Assert.False(player.Control.IsLocked);

        TownBridge.BridgeIsMended.SetMetStatus(true);
        // The idle time counts from the mending: nothing happens after 1 second, in spite of the 5
        // before, but after 2.5 the break has begun.
        game.RunFor(1);
        Assert.False(player.Control.IsLocked);
        game.RunFor(1.5f);
        Assert.True(player.Control.IsLocked);
    }

    /// <summary>
    /// Reports itself ready from the start, so the event drops its subscribers and is never raised.
    /// Values are given as text, and a key without an entry gets an empty string.
    /// </summary>
    private sealed class Breaks : IRemoteConfig
    {
        public event Action? FetchSuccess
        {
            add { }
            remove { }
        }

        public bool IsReady => true;

        public string GetValueForKey(string key) =>
            key switch
            {
                "TurnOn_IdleBehaviour" => "true",
                "IdleThreshold" => "2",
                _ => "",
            };
    }
}
