using Torvik.Content.Sounds;
using Torvik.Hero.Presence;

namespace Torvik.Content.Tests;

public sealed class PlayerStepTests
{
    [Fact]
    public void StepsSoundLikeTheGround()
    {
        Task<AudioClip>[] clips =
        [
            .. FootstepSounds.Stone.Concat(FootstepSounds.Grass).Select(clip => clip.LoadAsync()),
        ];
        Assert.True(SpinWait.SpinUntil(() => clips.All(clip => clip.IsCompleted), TimeSpan.FromSeconds(30)));
        using var game = new TestGame();
        var log = new SoundLog();
        game.Game.Audio.Output = log;
        game.Add(
            new GameObject("Meadow", at: new(0, -.98f, 0))
            {
                new Meadow(),
                new BoxCollider { Size = new(20, 2, 20) },
            }
        );
        var player = PlayerWalkTests.Place(game);

        InputState.Current.Press(Key.D);
        game.RunFor(3);

        var steps = log.Sounds.Select(sound => sound.Clip).Where(clip => clip.StartsWith("step_")).ToList();
        Assert.True(player.Transform.Position.X > 15);
        Assert.StartsWith("step_grass", steps[0]);
        Assert.StartsWith("step_stone", steps[^1]);
        GC.KeepAlive(clips);
    }

    private sealed class Meadow : Component, IFooting
    {
        public Footing At(Vector3 place) => Footing.Grass;
    }
}
