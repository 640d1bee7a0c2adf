/*
 * Checks how AudioSource keeps time, shares out voices and computes what reaches the device.
 * Listen puts a SoundLog in place of the audio output, and the log records the sounds started,
 * those still playing and the current room. Tests advance the game in frames and then compare a
 * source's own state with the log, because the two may differ: a source can keep running while the
 * device plays nothing for it. Clips are silent, since only their length and name matter.
 */
namespace Engine.Tests;

public sealed class AudioSourceTests
{
    /// <summary>
    /// One second is 48000 samples, the unit of Position and FromSample in the checks below.
    /// </summary>
    private static AudioClip Silence(float seconds, string name = "silence", bool seamless = false) =>
        new(name, new short[(int)(seconds * 48000)], seamless: seamless);

    /// <summary>
    /// Has to run before the sounds that a test wants to see in the log. The number of voices
    /// limits how many can play at once.
    /// </summary>
    private static SoundLog Listen(TestGame game, int voices = 64)
    {
        var log = new SoundLog(voices);
        game.Game.Audio.Output = log;
        return log;
    }

    /// <summary>The time is the same with a device, without one, and if the device disappears on the way.</summary>
    [Theory]
    [InlineData("device")]
    [InlineData("none")]
    [InlineData("lost")]
    public void AClipAdvancesAndEnds(string output)
    {
        using var game = new TestGame();
        var log = output == "none" ? null : Listen(game);
        var source = game.Add(new AudioSource { Clip = Silence(1), Pitch = 2 });
        source.Play();

        game.RunFor(.2f);
        if (output == "lost")
            log!.IsReady = false;
        game.RunFor(.06f);

        Assert.True(source.IsPlaying);
        // At pitch 2 the source covers 96000 samples a second, so .26 s reaches at most 24960. The
        // lower bound allows a lag of .04 s.
        Assert.InRange(source.Position, .22f * 96000, .26f * 96000);

        // The total is now .54 s, past the .5 s that the clip lasts at this pitch. Position stays
        // at the clip's end.
        game.RunFor(.28f);
        Assert.False(source.IsPlaying);
        Assert.Equal(48000, source.Position);
    }

    [Fact]
    public void PausingKeepsThePlaceAndPlayingStartsAnew()
    {
        using var game = new TestGame();
        var log = Listen(game);
        var source = game.Add(new AudioSource { Clip = Silence(1) });
        source.Play();
        game.RunFor(.3f);

        source.Pause();
        game.RunFor(1);
        int paused = source.Position;
        Assert.True(source.IsPaused);
        // A pause takes the sound off the device, so resuming starts a new one there from the kept
        // place. The 960 samples allowed below are 20 ms.
        Assert.Empty(log.Playing);

        source.Resume();
        game.Step();
        Assert.InRange(log.Sounds[^1].FromSample, paused, paused + 960);

        // The source is already playing here, and Play still goes back to sample 0.
        source.Play();
        game.Step();
        Assert.Equal(0, log.Sounds[^1].FromSample);
    }

    /// <summary>
    /// A new decision at each turn must not be heard. The device plays on, and no time is lost over many turns.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 10)]
    public void ASeamlessClipThatIsPlayedAgainAtItsEndGoesOn(bool seamless, int starts)
    {
        using var game = new TestGame();
        var log = Listen(game);
        var source = game.Add(new AudioSource { Clip = Silence(.5f, seamless: seamless) });
        source.Play();
        int turns = 0;
        for (float time = 0; time < 4.9f; time += .03f)
        {
            // An exact comparison works because Position stops at the clip's end and does not run
            // past it.
            if (source.Position == source.Clip!.Samples)
            {
                source.Stop();
                source.Play();
                turns++;
            }
            game.Step(.03f);
        }

        // The clip ends every .5 s, so the ninth end is at 4.5 s and the tenth would be at 5 s,
        // after the loop. Without a seam the one start serves all turns; otherwise there is the
        // first start plus nine.
        Assert.Equal(9, turns);
        Assert.Equal(starts, log.Sounds.Count);

        // Nobody calls Play now, so a seamless clip must fall silent at its end as well.
        game.RunFor(1);
        Assert.Empty(log.Playing);
    }

    [Fact]
    public void AClipThatRunsBackEndsAtItsBeginning()
    {
        using var game = new TestGame();
        var log = Listen(game);
        var source = game.Add(new AudioSource { Clip = Silence(1) });
        source.Play();
        game.RunFor(.3f);

        // From .3 s the source runs back to about .1 s, still playing though the device has
        // nothing to play. The next .2 s would pass 0, which ends it.
        source.Pitch = -1;
        game.RunFor(.2f);
        Assert.True(source.IsPlaying);
        Assert.Empty(log.Playing);
        game.RunFor(.2f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void ALoopNeverEnds()
    {
        using var game = new TestGame();
        var log = Listen(game);
        var source = game.Add(
            new AudioSource
            {
                Clip = Silence(.3f),
                Loop = true,
                PlayOnEnable = true,
            }
        );
        game.RunFor(2);

        Assert.True(source.IsPlaying);
        // Two seconds hold more than six turns of the clip, yet the device is given just one
        // sound.
        Assert.Single(log.Sounds);

        source.GameObject.Destroy();
        game.RunFor(.1f);
        Assert.Empty(log.Playing);
    }

    [Fact]
    public void TheMostAudibleGetTheVoicesAndTheOthersKeepTime()
    {
        using var game = new TestGame();
        var log = Listen(game, voices: 3);
        game.Add(new GameObject("Ear") { new AudioListener() });
        AudioSource Add(string name, float distance, byte priority)
        {
            var source = new AudioSource
            {
                Clip = Silence(10, name),
                SpatialBlend = 1,
                Priority = priority,
                PlayOnEnable = true,
            };
            game.Add(new GameObject(name, at: new Vector3(distance, 0, 0)) { source });
            return source;
        }
        Add("far", 40, 128);
        var near = Add("near", 2, 128);
        Add("nearer", 1, 128);
        Add("far but important", 40, 10);
        Add("unimportant", 1, 200);
        game.RunFor(1);
        // A lower number is more important: 10 gets a voice at distance 40, while 200 gets none at
        // distance 1. Among equals the nearer ones win. The names are sorted because the order of
        // voices does not matter.
        Assert.Equal(["far but important", "near", "nearer"], log.Playing.Order());

        near.Stop();
        game.RunFor(.03f);
        Assert.Equal(["far", "far but important", "nearer"], log.Playing.Order());
        // The waiting source kept counting, so it comes in about 1 s into its clip and not at its
        // start.
        Assert.InRange(log.Sounds[^1].FromSample, .9f * 48000, 1.1f * 48000);
    }

    [Fact]
    public void OneShotsSoundTogetherWithTheVolumesOfAllGroups()
    {
        using var game = new TestGame();
        var log = Listen(game);
        var all = new AudioGroup { Volume = .5f };
        var effects = new AudioGroup { Volume = .5f, Parent = all };
        var source = game.Add(new AudioSource { Output = effects, Volume = .8f });
        game.Game.Audio.Volume = .5f;

        source.PlayOneShot(Silence(1, "coin"));
        source.PlayOneShot(Silence(1, "coin"), .5f);
        game.Step();
        // The gain is the product of source, both groups and the master volume: .8 * .5 * .5 * .5
        // = .1, halved again for the second shot. Halving is exact in floats, so no tolerance is
        // needed.
        Assert.Equal([.1f, .05f], log.Sounds.Select(sound => sound.Settings.Gain));

        // Muting the parent reaches the sounds through the child group and changes those already
        // started.
        all.Mute = true;
        game.Step();
        Assert.All(log.Sounds, sound => Assert.Equal(0, sound.Settings.Gain));

        source.Enabled = false;
        game.Step();
        Assert.Empty(log.Playing);
    }

    /// <summary>
    /// Logarithmic is 2 / distance, held at 1 below MinDistance and at 2 / 20 = .1 beyond
    /// MaxDistance. Linear at 11 gives (20 - 11) / 18 = .5. Custom reads the curve at distance /
    /// 20, so 10 gives .25, and past the maximum its end value stays.
    /// </summary>
    [Theory]
    [InlineData(AudioRolloff.Logarithmic, .5f, 1)]
    [InlineData(AudioRolloff.Logarithmic, 4, .5f)]
    [InlineData(AudioRolloff.Logarithmic, 100, .1f)]
    [InlineData(AudioRolloff.Linear, 11, .5f)]
    [InlineData(AudioRolloff.Linear, 100, 0)]
    [InlineData(AudioRolloff.Custom, 10, .25f)]
    [InlineData(AudioRolloff.Custom, 100, .5f)]
    public void SoundFallsOffWithDistance(AudioRolloff rolloff, float distance, float expected)
    {
        var source = new AudioSource
        {
            MinDistance = 2,
            MaxDistance = 20,
            Rolloff = rolloff,
            RolloffCurve = Curve.Linear((0, 0), (1, .5f)),
        };

        Assert.Equal(expected, source.GetAttenuation(distance), .001f);
    }

    /// <summary>The ear looks to the east (x), so a sound in the north is on its left.</summary>
    [Theory]
    [InlineData(0, 10, -1, 0)]
    [InlineData(0, -10, 1, 0)]
    [InlineData(10, 0, 0, 1)]
    [InlineData(-10, 0, 0, -1)]
    [InlineData(-10, 0, 0, -1, true)]
    public void SoundsComeFromTheirPlace(float x, float z, float right, float ahead, bool isCameraTurned = false)
    {
        using var game = new TestGame();
        var log = Listen(game);
        var east = new Vector3(0, 90, 0);
        var camera = isCameraTurned ? game.Add(new GameObject("Camera", turn: east)) : null;
        var ear = new GameObject("Ear", at: new Vector3(5, 0, 5), turn: isCameraTurned ? Vector3.Zero : east);
        // Facing supplies only the directions, while the place remains the ear's. In the last case
        // the ear itself is not turned, so without the camera a sound in the west would be on the
        // left and not behind.
        ear.Add(new AudioListener { Facing = camera });
        game.Add(ear);
        var source = new AudioSource
        {
            Clip = Silence(1),
            SpatialBlend = 1,
            PlayOnEnable = true,
        };
        game.Add(new GameObject("Source", at: new Vector3(5 + x, 0, 5 + z)) { source });
        game.Step();

        var direction = log.Sounds[0].Settings.Direction;
        // Rounding removes the tiny remainders that a turn of 90 degrees leaves in floats.
        Assert.Equal(right, Math.Round(direction.X));
        Assert.Equal(ahead, Math.Round(direction.Z));
    }

    [Fact]
    public void ARoomFadesInAndOut()
    {
        using var game = new TestGame();
        var log = Listen(game);
        game.Step();
        game.Game.Audio.Room = AudioRoom.Cave;
        game.RunFor(.2f);
        Assert.InRange(log.Room.Mix, .3f, .5f);

        game.RunFor(1);
        Assert.Equal(AudioRoom.Cave, log.Room);

        game.Game.Audio.Room = AudioRoom.None;
        game.RunFor(.2f);
        // While the room fades out only the mix falls. The decay stays that of the cave, so the
        // echo does not change its character on the way.
        Assert.Equal(AudioRoom.Cave.Decay, log.Room.Decay);
        game.RunFor(1);
        Assert.Equal(0, log.Room.Mix);
    }

    [Fact]
    public void AFrameFullOfSoundsLeavesNoGarbage()
    {
        using var game = new TestGame();
        Listen(game, voices: 16);
        for (int i = 0; i < 60; i++)
            game.Add(
                new AudioSource
                {
                    Clip = Silence(60),
                    SpatialBlend = 1,
                    PlayOnEnable = true,
                }
            );
        // The sources start before the measurement, and their 60 s clips do not end during it.
        // With 16 voices for 60 sources, the measured frame also covers those that go without one.
        game.RunFor(.1f);

        Assert.Equal(0, Garbage.Of(() => game.Step()));
    }
}
