/*
 * Builds a lever out of a model, a movable stick and a standing place whose trigger fires the
 * pull. Make itself only hooks up the player's turn and gesture. The caller places Machine and
 * adds to Trigger.OnSelected whatever the pull should change, as DoubleRent does with its
 * toggler's LevelUp.
 */
using Torvik.Caves;
using Torvik.Content.Models;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.StandingStill;

namespace Torvik.Content.Halls;

/// <summary>A lever that the player pulls by standing in front of it for a moment.</summary>
/// <param name="Machine">The whole machine, to be placed.</param>
public sealed record HallLever(GameObject Machine, GenericLever Lever, UiTrigger Trigger, Halo Glow)
{
    private const float SecondsToTurn = .12f;

    public static HallLever Make(int positions, Color light)
    {
        const float Size = 1.3f;

        var stick = new GameObject("Stick", at: CaveMachines.LeverHandlePlace)
        {
            new MeshRenderer { Model = CaveMachines.LeverHandle },
        };
        // The stick swings through 84 degrees in all, from -42 to 42, over the given number of
        // positions.
        var lever = new GenericLever
        {
            StatesCount = positions,
            LeverStick = stick,
            MinRotation = new(0, 0, -42),
            MaxRotation = new(0, 0, 42),
        };
        var trigger = new UiTrigger { RestartOnSelected = true };
        var glow = new Halo
        {
            Color = light,
            Brightness = .16f,
            Radius = 1.6f,
        };
        var place = StandingPlaces.Make(default, radius: 1.7f, trigger);
        place.Add(new GameObject("Glow", at: new(0, 1, 0)) { glow });
        var machine = new GameObject("Lever", turn: new(0, 180, 0), size: new(Size))
        {
            new MeshRenderer { Model = CaveMachines.Lever },
            stick,
            lever,
            new ContactShade { Radius = 1.2f },
            new GameObject("Foot")
            {
                new CapsuleCollider { Radius = .5f, Height = 2 },
            },
            place,
        };
        // The transform is read at each pull, so the player faces the lever wherever the caller
        // has put the machine since.
        trigger.OnSelected.Add(() => TakeInHand(machine.Transform));
        return new(machine, lever, trigger, glow);
    }

    internal static void TakeInHand(Transform lever)
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        // Height is dropped so that the player turns without tilting: from (0, 0, -2) to a lever
        // at (0, 1, 0) the way is (0, 0, 2).
        var way = (lever.Position - player.Transform.Position).Flat();
        player.Transform.RotateTo(Angles.FromRotation(Angles.Look(way)), SecondsToTurn);
        player.Need<Animator>().Fire(PlayerAnimatorHashes.Pull);
    }
}
