/*
 * Puts a trigger sphere near the player and warps the player in and out of it. Three triggers
 * share the sphere: one changes the active state, one marks a state as working there, and one
 * replaces the default state. Leaving has to undo the last two.
 */
using Torvik.Conditions;
using Torvik.Content.Hero;
using Torvik.Hero;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Content.Ui.Tests;

public sealed class ScreenByPlaceTests
{
    [Fact]
    public void APlaceHasAScreenOfItsOwnAsLongAsThePlayerIsThere()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load(PracticeGround.Name);
        game.WaitFor(() => PlayerFacade.InstanceExists);
        game.RunFor(.5f);
        var (player, places) = (PlayerFacade.Instance!, PlayerUiTriggerInteractor.Instance!);
        var (home, usual) = (player.Transform.Position, places.DefaultState);
        var (inside, friend, outside) = (New("inside"), New("friend"), New("outside"));
        var isFriend = Assets.Create<GenericCondition>("friend");
        // With a radius of 2, the sphere ends 4 short of home, so a warp home surely leaves it.
        var place = home + new Vector3(6, 0, 0);
        game.Add(
            new GameObject("Place", at: place)
            {
                new SphereCollider { Radius = 2, IsTrigger = true },
                new PlayerChangeUiAnimStateTrigger
                {
                    EnterState = inside,
                    ExitState = outside,
                    AlternativeStates = [new(new ConditionGroup { Conditions = [new(isFriend)] }, friend)],
                },
                new PlayerAddWorkingUiAnimStateTrigger { State = inside },
                new PlayerChangeDefaultUiAnimStateTrigger { State = inside },
            }
        );

        Go(place);
        Assert.True(inside.IsActive && places.IsCorrectState && places.DefaultState == inside);
        Go(home);
        Assert.True(outside.IsActive && !places.IsCorrectState && places.DefaultState == usual);
        // The condition is met only now, so the first visit gave the usual state and the next one
        // picks the alternative.
        isFriend.SetMetStatus(true);
        Go(place);
        Assert.True(friend.IsActive);

        static UiAnimState New(string name) => Assets.Create<UiAnimState>(name);

        // A warp alone triggers nothing. The game has to run on for the collision to be noticed.
        void Go(Vector3 to)
        {
            player.Warp(to);
            game.RunFor(.3f);
        }
    }
}
