using SkiaSharp;

namespace Engine.Tests.Video;

public sealed class VideoPlayerTests
{
    /// <summary>Gets brighter from black to white in two seconds.</summary>
    private sealed class Dawn : VideoClip
    {
        public override float Seconds => 2;

        public override Vector2 Size => new(16, 9);

        public override AudioClipReference Sound { get; } = new AudioClip("birds", [new float[96000]]);

        public override void Draw(SKCanvas canvas, float seconds)
        {
            var light = (byte)(255 * seconds / Seconds);
            canvas.Clear(new SKColor(light, light, light));
        }
    }

    private static (VideoPlayer Player, List<string> Journal) Show(TestGame game, bool isLooping = false)
    {
        var journal = new List<string>();
        var sound = new AudioSource();
        var player = new VideoPlayer
        {
            Clip = new Dawn(),
            Output = sound,
            IsLooping = isLooping,
        };
        player.Prepared += () => journal.Add("prepared");
        player.Ended += () => journal.Add("ended");
        game.Add(new GameObject("Cinema") { sound, player });
        return (player, journal);
    }

    [Fact]
    public void AFilmTellsWhenItIsReadyAndOnceWhenItIsOver()
    {
        using var game = new TestGame();
        var log = new SoundLog();
        game.Game.Audio.Output = log;
        var (player, journal) = Show(game);

        game.RunFor(1);
        Assert.Equal(["prepared"], journal);
        Assert.InRange(player.Texture!.Pixels[0], 110, 135);
        Assert.Equal("birds", Assert.Single(log.Sounds).Clip);

        game.RunFor(3);
        Assert.Equal(["prepared", "ended"], journal);
        Assert.False(player.IsPlaying);
        Assert.Equal(255, player.Texture.Pixels[0]);
    }

    [Fact]
    public void ALoopTellsEachRoundAndAPauseHoldsThePicture()
    {
        using var game = new TestGame();
        var (player, journal) = Show(game, isLooping: true);

        game.RunFor(4.5f);
        Assert.Equal(["prepared", "ended", "ended"], journal);
        Assert.InRange(player.Time, 0.3f, 0.6f);

        player.Pause();
        var time = player.Time;
        game.RunFor(1);
        Assert.Equal(time, player.Time);
        player.Time = 1.5f;
        game.Step();
        Assert.InRange(player.Texture!.Pixels[0], 185, 195);
    }
}
