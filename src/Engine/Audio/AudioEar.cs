namespace Engine;

/// <summary>Works out what a listener at a place hears of a source.</summary>
internal readonly struct AudioEar
{
    // A sound straight from one side would leave the other ear silent, which hurts with headphones.
    private const float Width = .8f;

    private readonly Vector3 _position;
    private readonly Vector3 _right;
    private readonly Vector3 _up;
    private readonly Vector3 _ahead;

    public AudioEar(AudioListener? listener)
    {
        var rotation = listener?.Rotation ?? Quaternion.Identity;
        _position = listener?.Transform.Position ?? Vector3.Zero;
        _right = Vector3.Transform(Vector3.UnitX, rotation);
        _up = Vector3.Transform(Vector3.UnitY, rotation);
        _ahead = Vector3.Transform(Vector3.UnitZ, rotation);
    }

    public VoiceSettings Hear(AudioSource source, AudioClip clip, float volume)
    {
        var toSource = source.SpatialBlend > 0 ? source.Transform.Position - _position : Vector3.Zero;
        float distance = toSource.Length();
        float attenuation = 1 + source.SpatialBlend * (source.GetAttenuation(distance) - 1);
        float root = MathF.Sqrt(Math.Max(attenuation, 0));
        bool isDry = clip.Channels > 1 || source.BypassReverb;
        return new VoiceSettings(
            source.Gain * volume * root,
            Math.Max(source.Pitch, 0),
            root,
            isDry ? 0 : Math.Clamp(source.ReverbMix, 0, 1),
            GetDirection(source, toSource, distance),
            Math.Clamp(source.Spread, 0, 180) * MathF.PI / 180
        );
    }

    private Vector3 GetDirection(AudioSource source, Vector3 toSource, float distance)
    {
        float pan = Math.Clamp(source.Pan, -1, 1);
        var flat = new Vector3(pan, 0, MathF.Sqrt(1 - pan * pan));
        if (source.SpatialBlend <= 0 || distance < 1e-4f)
            return flat;

        var local =
            new Vector3(
                Vector3.Dot(toSource, _right) * Width,
                Vector3.Dot(toSource, _up),
                Vector3.Dot(toSource, _ahead)
            ) / distance;

        // Within the minimum distance the direction fades, or a source at the listener's feet would jump from ear to
        // ear.
        float near = Math.Clamp(distance / Math.Max(source.MinDistance, .01f), 0, 1);
        return Vector3.Lerp(flat, Vector3.Lerp(Vector3.UnitZ, local, near), source.SpatialBlend);
    }
}
