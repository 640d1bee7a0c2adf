/*
 * Checks three rules of the sound settings on plain objects, with no game running: values are
 * clamped on writing, a copy is complete and independent, and priorities compare in reverse
 * numeric order. Each test builds its own settings, so the order of the tests doesn't matter.
 */
namespace Oskel.Tests;

public sealed class SoundSettingsTests
{
    [Fact]
    public void ASourceKeepsItsSettingsWithinTheirRanges()
    {
        var authored = new OskelSoundSettings();
        // The wrapper writes through to the authored object, so the clamped values are read back
        // from there: a pitch of -5 becomes -3, while a MaxDistance of 20 is in range and stays.
        var settings = new OskelValidatedSoundSettings(authored, new OskelComponentSettingsValidator())
        {
            Volume = 1.5f,
            Pitch = -5,
            StereoPan = 2,
            SpatialBlend = -1,
            ReverbZoneMix = 2,
            Spread = 400,
            MinDistance = -1,
            MaxDistance = 20,
        };

        Assert.Equal(
            (1f, -3f, 1f, 0f, 1.1f, 360f, 0f, 20f),
            (
                authored.Volume,
                authored.Pitch,
                authored.StereoPan,
                authored.SpatialBlend,
                authored.ReverbZoneMix,
                authored.Spread,
                authored.MinDistance,
                authored.MaxDistance
            )
        );
        Assert.Equal(1, settings.Volume);
    }

    [Fact]
    public void ACopyHasEveryValueAndACurveOfItsOwn()
    {
        // Values must differ from the defaults, or a property that the copy misses would still
        // compare as equal.
        var source = new OskelSoundSettings
        {
            Output = new AudioGroup(),
            Mute = true,
            BypassEffects = true,
            BypassListenerEffects = true,
            BypassReverbZones = true,
            Loop = true,
            Priority = 3,
            Volume = .1f,
            Pitch = .2f,
            StereoPan = .3f,
            SpatialBlend = .4f,
            ReverbZoneMix = .5f,
            Spread = 6,
            MinDistance = 7,
            MaxDistance = 8,
            VolumeRolloff = AudioRolloff.Custom,
            VolumeRolloffCurve = new Curve { { 0, 1 }, { 1, 0 } },
        };
        var copy = new OskelSoundSettings();
        copy.CopyValuesFrom(source);

        // Reflection picks up properties added to the interface later. The curve is checked by its
        // keys instead, as the copy must hold another instance.
        foreach (var property in typeof(ISoundSettings).GetProperties())
            if (property.Name != nameof(ISoundSettings.VolumeRolloffCurve))
                Assert.Equal(property.GetValue(source), property.GetValue(copy));
        // A shared curve would now show a third key in the copy.
        source.VolumeRolloffCurve.Add(.5f, 5);
        Assert.Equal([new CurveKey(0, 1), new CurveKey(1, 0)], copy.VolumeRolloffCurve!.Keys);
    }

    /// <summary>
    /// The equal pair pins the comparison as strict: 128 doesn't beat 128.
    /// </summary>
    [Theory]
    [InlineData(10, 128, true)]
    [InlineData(128, 128, false)]
    [InlineData(200, 10, false)]
    public void ASmallerNumberIsABiggerPriority(byte one, byte other, bool expected)
    {
        var settings = new OskelSoundSettings { Priority = one };
        Assert.Equal(expected, settings.HasBiggerPriorityThan(new OskelSoundSettings { Priority = other }));
    }
}
