/*
 * Gives each sound setting a method that takes the value being written and returns the value to
 * store. OskelValidatedSoundSettings calls these from its setters. An implementation may change
 * the value, as OskelComponentSettingsValidator does, or act on it, as
 * OskelControllerSettingsValidator does.
 */
namespace Oskel;

/// <summary>Checks each value that is written to settings, and may change it.</summary>
public interface ISoundSettingsValidator
{
    AudioGroup? SetOutput(AudioGroup? value);

    bool SetMute(bool value);

    bool SetBypassEffects(bool value);

    bool SetBypassListenerEffects(bool value);

    bool SetBypassReverbZones(bool value);

    bool SetLoop(bool value);

    byte SetPriority(byte value);

    float SetVolume(float value);

    float SetPitch(float value);

    float SetStereoPan(float value);

    float SetSpatialBlend(float value);

    float SetReverbZoneMix(float value);

    float SetSpread(float value);

    float SetMinDistance(float value);

    float SetMaxDistance(float value);

    AudioRolloff SetVolumeRolloff(AudioRolloff value);

    Curve? SetVolumeRolloffCurve(Curve? value);
}
