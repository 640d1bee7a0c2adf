namespace Engine;

/// <summary>
/// How an output has to play one clip at this moment, with everything about distance and groups worked out.
/// </summary>
/// <param name="Gain">Volume of the direct sound and of its share of the echo.</param>
/// <param name="DirectGain">Further factor of the direct sound only: the echo of a distant sound outlives it.</param>
/// <param name="EchoGain">Further factor of the share that goes into the room's echo.</param>
/// <param name="Direction">
/// The direction from which the listener hears it: x to the right, y up, z ahead. It doesn't matter for stereo clips.
/// </param>
/// <param name="Spread">Radians over which the sound is spread.</param>
public readonly record struct VoiceSettings(
    float Gain,
    float Pitch,
    float DirectGain,
    float EchoGain,
    Vector3 Direction,
    float Spread
);
