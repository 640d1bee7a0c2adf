/*
 * Measures the game's sound recipes, songs, cave ambience and voices as numbers, and checks how
 * the ore sound and the town band behave in a game. Recipes is gathered once by reflection and
 * feeds the tests of names and effects, so a new static recipe field is covered without being
 * listed. The songs and voices are computed within their own tests.
 */
using System.Reflection;
using Kits;
using Oskel;
using Torvik.Content.Floors;

namespace Torvik.Content.Sounds.Tests;

public sealed class SoundContentTests
{
    /// <summary>
    /// Takes single recipes and sequences of them from static fields, public or not, and flattens
    /// them; a null field adds nothing. Types with open type parameters are left out because their
    /// static fields cannot be read. A field declared with a wider type, such as object, is not
    /// found.
    /// </summary>
    private static readonly ClipRecipe[] Recipes =
    [
        .. typeof(MiningSounds)
            .Assembly.GetTypes()
            .Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(field =>
                field.FieldType.IsAssignableTo(typeof(IEnumerable<ClipRecipe>)) || field.FieldType == typeof(ClipRecipe)
            )
            .Select(field => field.GetValue(null))
            .SelectMany(value => value as IEnumerable<ClipRecipe> ?? (value is ClipRecipe one ? [one] : [])),
    ];

    [Fact]
    public void EverySoundHasANameOfItsOwn()
    {
        // Without a lower bound, a search that finds nothing would pass the next check, as 0
        // equals 0.
        Assert.True(Recipes.Length > 100);
        // A recipe that can be reached through two fields is counted twice and fails here too.
        Assert.Equal(Recipes.Length, Recipes.Select(recipe => recipe.Name).Distinct().Count());
    }

    /// <summary>Finds effects that are silent, distorted, cut off or far louder than the others.</summary>
    [Fact]
    public void EffectsAreLoudEnoughCleanAndEndInSilence() =>
        Parallel.ForEach(
            Recipes.Where(recipe => !recipe.IsSeamless),
            recipe =>
            {
                var clip = recipe.Render();
                var data = clip.Data.ToArray();
                // Brings 16-bit samples into the range from -1 to 1, so that 16384 becomes .5.
                float[] values = Array.ConvertAll(data, value => value / 32768f);
                string name = recipe.Name;
                Assert.True(values.Max(MathF.Abs) < .95f, $"{name} is distorted.");
                Assert.InRange(clip.Seconds, .02f, 4);
                // The last sample may be about 32 steps of 32768 away from zero; a clip that stops
                // further out ends with a click.
                Assert.InRange(values[^1], -.001f, .001f);
                Assert.True(MathF.Abs(values.Average()) < .005f, $"{name} lies off the middle.");
                // Loudest gets a bare row of values without a channel count, so only clips with
                // one channel are measured.
                if (clip.Channels == 1)
                    Assert.InRange(Loudness.Loudest(.1f, values), -30, -8);
            }
        );

    /// <summary>Tones a half step or a minor ninth apart grate; in passing they are spice.</summary>
    [Fact]
    public void TheMusicIsInHarmony()
    {
        Song[] songs =
        [
            TownMusic.Compose(TownMusic.MostGuests),
            .. GameMusic.Halls.Select(static (_, hall) => HallMusic.Compose(hall)),
            LowFloorMusic.Compose(FloorTraits.All[0].Mood),
            MiddleFloorMusic.Compose(FloorTraits.All[4].Mood),
            TopFloorMusic.Compose(FloorTraits.All[8].Mood),
            NightMusic.Compose(),
            CampMusic.Compose(),
            .. BossBand.Bosses.Select(static boss => BossMusic.Compose(BossBand.Of(boss))),
        ];
        foreach (var song in songs)
        {
            // Entries without HalfSteps have no pitch to compare.
            var tones = song.Parts.SelectMany(part => part.Entries).Where(entry => entry.HalfSteps != null).ToArray();
            double together = 0;
            double grating = 0;
            // Pairs each tone with the later ones in the array, so no pair is counted twice, and
            // tones of different parts meet as well.
            foreach (var (one, other) in tones.SelectMany((one, i) => tones.Skip(i + 1).Select(other => (one, other))))
            {
                // The overlap is the earlier end minus the later start. A tone at 0 for 2 beats
                // and one at 1.5 for 1 beat share 2 - 1.5 = .5; tones that never meet give a
                // negative number and are skipped.
                float beats = Math.Min(one.At + one.Beats, other.At + other.Beats) - Math.Max(one.At, other.At);
                if (beats <= .05f)
                    continue;

                together += beats;
                if (Math.Abs(one.HalfSteps!.Value - other.HalfSteps!.Value) is 1 or 13)
                    grating += beats;
            }
            // Of 200 shared beats, fewer than 2 may grate. The comparison is strict, so a song in
            // which no tones overlap fails as well.
            Assert.True(grating < .01 * together, $"{100 * grating / together:F1} % of {song.Seconds} s grate.");
            Assert.All(tones, tone => Assert.InRange(tone.At + tone.Beats, 0, song.Beats + .01f));
        }
    }

    [Fact]
    public void TheCaveBreathesWithoutASeam()
    {
        var data = GameAmbience.Cave.Render().Data;
        // Tells how far a sample lies off the line between its neighbours: 10, 20, 30 gives 0, but
        // 10, 20, 10 gives 20. A jump in the wave shows up as a large value.
        int Bend(ReadOnlySpan<short> samples, int i)
        {
            int count = samples.Length / 2;
            // Wraps round the end, so that -1 reads the last frame as it is heard when the clip
            // loops. The factor 2 picks the first of two interleaved channels.
            int Get(ReadOnlySpan<short> from, int at) => from[(at + count) % count * 2];
            return Math.Abs(Get(samples, i - 1) - 2 * Get(samples, i) + Get(samples, i + 1));
        }
        int atSeam = 0;
        for (int i = -3; i <= 3; i++)
            atSeam = Math.Max(atSeam, Bend(data, i));
        int usual = 0;
        // A stretch from inside the clip serves as the yardstick, since the noise bends everywhere
        // to some degree.
        for (int i = 100000; i < 100400; i++)
            usual = Math.Max(usual, Bend(data, i));
        Assert.True(atSeam <= usual * 2, $"{atSeam} at the seam, {usual} elsewhere");
    }

    /// <summary>Tries the whole way from a template to the speaker.</summary>
    [Fact]
    public void AnObjectOfTheGameIsHeard()
    {
        // The clips are loaded before anything is played, so that no sound is missed because it is
        // still being computed.
        Task<AudioClip>[] clips = [.. MiningSounds.OreCollected.Select(clip => clip.LoadAsync())];
        using var game = new TestGame();
        game.Await(() => clips.All(clip => clip.IsCompleted));
        var log = new SoundLog();
        game.Game.Audio.Output = log;
        game.Add(new GameObject("Backpack") { GameSounds.OreCollected.ToObject(out var ore) });
        ore.GameObject.Add(new RisingPitch());
        game.Step();

        for (int lump = 0; lump < 3; lump++)
        {
            ore.PlaySound();
            game.Step();
        }
        Assert.All(log.Sounds, sound => Assert.StartsWith("ore_collected", sound.Clip));
        // Each lump sounds two half steps higher: 2^(2/12) is 1.122 and 2^(4/12) is 1.26.
        // Comparing the whole list also proves that exactly three sounds were played.
        Assert.Equal([1, 1.122f, 1.26f], log.Sounds.Select(sound => MathF.Round(sound.Settings.Pitch, 3)));
        // Keeps the clips reachable up to here; otherwise the garbage collector could take them
        // during the test if nothing else holds them.
        GC.KeepAlive(clips);
    }

    /// <summary>A new musician joins in when the tune is started the next time.</summary>
    [Fact]
    public void TheBandGrowsWithTheFloorsThatAreWon()
    {
        using var game = new TestGame();
        var town = GameLoops.TownMusic;
        var first = town.ClipAssetReferences;
        GameLoops.SetFloorsWon(3);
        // The source stays the same object and only its clips change, so whoever already holds it
        // gets the new band.
        Assert.Same(town, GameLoops.TownMusic);
        Assert.NotEqual(first, town.ClipAssetReferences);
        GameLoops.SetFloorsWon(20);
        Assert.Equal("music_town_8", town.ClipAssetReferences[0].Name);
    }

    [Fact]
    public void EverybodyHasAVoiceOfTheirOwn()
    {
        VoiceCharacter[] voices =
        [
            .. typeof(Voices).GetFields().Select(field => field.GetValue(null)).OfType<VoiceCharacter>(),
        ];
        // All say the same sentence, so that their lengths and loudness can be compared.
        float[][] lines = [.. voices.Select(voice => Murmur.Say("Have you an appointment?", voice))];

        Assert.True(voices.Length > 10);
        Assert.Equal(voices.Length, voices.Select(voice => voice.Seed).Distinct().Count());
        Assert.All(lines, line => Assert.InRange(line.Length / 48000f, .4f, 2.5f));
        Assert.All(lines, line => Assert.InRange(Loudness.Loudest(.1f, line), -16, -14));
    }
}
