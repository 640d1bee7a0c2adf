/*
 * Plays films through a VideoPlayer inside a TestGame and checks its events, its clock and the
 * pixels of its picture; the last two tests draw a decoded GIF straight onto a bitmap. Dawn turns
 * time into brightness, so one pixel tells which moment was drawn. Show puts a player with that
 * film and an AudioSource into the game and returns a journal to which the events add their names.
 * The tests then let game time pass with RunFor or Step and compare journal, time and pixels.
 */
using SkiaSharp;

namespace Engine.Tests.Video;

public sealed class VideoPlayerTests
{
    /// <summary>A film that gets brighter, from black to white in two seconds.</summary>
    private sealed class Dawn : VideoClip
    {
        public override float Seconds => 2;

        public override Vector2 Size => new(16, 9);

        public override AudioClipReference Sound { get; } = new AudioClip("birds", [new float[96000]]);

        public override void Draw(SKCanvas canvas, float seconds)
        {
            // Half a second gives 63, one second 127, two seconds 255. The cast needs a time
            // between 0 and Seconds, as a later one would no longer fit into a byte.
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
        // The handlers are attached before the player joins the game, so that an event raised
        // while it is being added is written down too.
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
        // After one second the grey should be near 127. The range allows for frame steps and
        // covers roughly 0.86 to 1.06 seconds of film.
        Assert.InRange(player.Texture!.Pixels[0], 110, 135);
        Assert.Equal("birds", Assert.Single(log.Sounds).Clip);

        game.RunFor(3);
        // Four seconds have now passed for a film of two, yet the end is told once, and the last,
        // white picture stays.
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
        // In 4.5 seconds a film of two seconds ends at 2 and at 4, which leaves about half a
        // second of the third round.
        Assert.Equal(["prepared", "ended", "ended"], journal);
        Assert.InRange(player.Time, 0.3f, 0.6f);

        player.Pause();
        var time = player.Time;
        game.RunFor(1);
        Assert.Equal(time, player.Time);
        // The player is still paused here, so the new picture can only come from setting the time:
        // 255 * 1.5 / 2 gives 191.
        player.Time = 1.5f;
        game.Step();
        Assert.InRange(player.Texture!.Pixels[0], 185, 195);
    }

    private sealed class Torn : VideoClip
    {
        public override float Seconds => 1;

        public override void Draw(SKCanvas canvas, float seconds) => throw new InvalidDataException("torn");
    }

    [Fact]
    public void AFilmThatTearsIsReportedOnceAndStillComesToItsEnd()
    {
        using var game = new TestGame();
        var journal = new List<string>();
        var player = new VideoPlayer { Clip = new Torn() };
        player.Failed += () => journal.Add("failed");
        player.Ended += () => journal.Add("ended");
        game.Add(player);

        game.RunFor(2);

        // Draw throws whenever it is called, but neither the event nor the logged error may
        // repeat, and the clock must still run to the end after one second.
        Assert.Equal(["failed", "ended"], journal);
        Assert.Equal("torn", Assert.Single(game.TakeErrors()).Message);
        // A film without a picture shows opaque magenta, which reads the same in RGBA and BGRA
        // order.
        Assert.Equal([255, 0, 255, 255], player.Texture!.Pixels[..4]);
    }

    /// <summary>Three pictures of half a second: all red, then green on the left, then blue on the right.</summary>
    private const string Gif =
        "R0lGODlhCAAEAPAAAP8AAAAAACH5BAQyAAAAIf8LTkVUU0NBUEUyLjADAQAAACwAAAAACAAEAAACBYSPqYsFACH5BAwyAAAALAAAAAAEAAQAgAD/AAAAAAIEhI8JBQAh+QQMMgAAACwEAAAABAAEAIAAAP8AAAACBISPCQUAOw==";

    [Fact]
    public void AFilmComesFromAFile()
    {
        using var film = AnimatedPicture.Decode(Convert.FromBase64String(Gif))!;
        using var picture = new SKBitmap(8, 4);
        using var canvas = new SKCanvas(picture);
        Assert.Equal((3, 1.5f, new Vector2(8, 4)), (film.FrameCount, film.Seconds, film.Size));

        // The order of the times matters. Going from 1.4 back to .7 must take away the blue that
        // was already drawn, and 9 lies past the end and keeps the last picture. The third picture
        // has red on the left again, so the green of the second must not stay.
        foreach (
            var (time, left, right) in (ReadOnlySpan<(float, SKColor, SKColor)>)
                [
                    (.1f, SKColors.Red, SKColors.Red),
                    (.6f, SKColors.Lime, SKColors.Red),
                    (1.4f, SKColors.Red, SKColors.Blue),
                    (.7f, SKColors.Lime, SKColors.Red),
                    (9, SKColors.Red, SKColors.Blue),
                ]
        )
        {
            film.Draw(canvas, time);
            Assert.Equal((left, right), (picture.GetPixel(1, 1), picture.GetPixel(6, 1)));
        }
        Assert.Null(AnimatedPicture.Decode("no picture"u8.ToArray()));
    }

    [Fact]
    public void OfADamagedFileWhatCameBeforeIsStillShown()
    {
        const int InSecondPicture = 91;

        var file = Convert.FromBase64String(Gif);
        file[InSecondPicture] = 99;
        using var film = AnimatedPicture.Decode(file)!;
        using var picture = new SKBitmap(8, 4);
        using var canvas = new SKCanvas(picture);

        film.Draw(canvas, .6f);
        // Only the right half is looked at. The second picture paints the left half, so the right
        // must still show the red of the first, and the third picture must still arrive.
        Assert.Equal(SKColors.Red, picture.GetPixel(6, 1));
        film.Draw(canvas, 1.4f);
        Assert.Equal(SKColors.Blue, picture.GetPixel(6, 1));
    }
}
