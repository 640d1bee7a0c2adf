/*
 * Walks the player along positive X by holding D and checks the steps, by the clip names a
 * SoundLog collects or by counting the Stepped event. Both tests get floor and player from
 * PlayerWalkTests.Place and press the key after that. GetGrounds reduces the logged names to the
 * order of grounds crossed.
 */
using Kits;
using Torvik.Content.Sounds;
using Torvik.Hero.Presence;

namespace Torvik.Content.Hero.Tests;

public sealed class PlayerStepTests
{
    [Fact]
    public void StepsSoundLikeTheGround()
    {
        // The clips are loaded before the walk begins, and the game is run until each task has
        // completed.
        ClipRecipe[] recipes = [.. FootstepSounds.Stone, .. FootstepSounds.Grass, .. FootstepSounds.Wood];
        Task<AudioClip>[] clips = [.. recipes.Select(clip => clip.LoadAsync())];
        using var game = new TestGame();
        game.Await(() => clips.All(clip => clip.IsCompleted));
        var log = new SoundLog();
        game.Game.Audio.Output = log;
        // Its top lies at -.98 + 1 = .02, just above the floor at 0, and it reaches from x = -10
        // to 10.
        game.Add(
            new GameObject("Meadow", at: new(0, -.98f, 0))
            {
                new Meadow(),
                new BoxCollider { Size = new(20, 2, 20) },
            }
        );
        // The quarter turn lays the 4 units along X, so the wood covers x = 3 to 7, inside the
        // meadow.
        game.Add(
            new GameObject("Planks", at: new(5, 0, 0), turn: new(0, 90, 0))
            {
                new FootingPatch { Footing = Footing.Wood, Size = new(3, 4) },
            }
        );
        var player = PlayerWalkTests.Place(game);

        InputState.Current.Press(Key.D);
        game.RunFor(3);

        var steps = log.Sounds.Select(sound => sound.Clip).Where(clip => clip.StartsWith("step_"));
        Assert.True(player.Transform.Position.X > 15);
        Assert.Equal(["grass", "wood", "grass", "stone"], GetGrounds(steps));
        GC.KeepAlive(clips);
    }

    [Fact]
    public void StrikingOnTheMoveDoesNotDoubleTheSteps()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        // Rocks at x = 0 to 18 line the whole way, with health enough to outlast the blows.
        for (var x = 0; x < 10; x++)
            game.Add(TestRock.At(x * 2, 1.9f, 10_000));
        var steps = 0;
        player.Need<PlayerMovementSounds>().Stepped += _ => steps++;
        InputState.Current.Press(Key.D);

        game.RunFor(2);

        Assert.True(player.IsAttacking);
        Assert.InRange(steps, 6, 10);
    }

    /// <summary>
    /// Takes the part after the first underscore and drops repeats in a row: step_grass_1,
    /// step_grass_2, step_wood_1 give grass, wood. The caller's filter on "step_" guarantees that
    /// this part exists.
    /// </summary>
    private static List<string> GetGrounds(IEnumerable<string> steps)
    {
        var grounds = new List<string>();
        foreach (var step in steps)
            if (step.Split('_')[1] is var ground && grounds.LastOrDefault() != ground)
                grounds.Add(ground);
        return grounds;
    }

    private sealed class Meadow : Component, IFooting
    {
        public Footing At(Vector3 place) => Footing.Grass;
    }
}
