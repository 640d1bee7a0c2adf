namespace Velmora;

/// <summary>
/// Lets a clip play effects. The clip calls <see cref="OnAnimationEffect"/> with the effect's number.
/// </summary>
public sealed class AnimationEffectListener : Component
{
    public ParticleSystem[] Effects { get; set; } = [];

    /// <param name="index">
    /// The effect's number. A number that is too small plays the first effect, one that is too large the last.
    /// </param>
    public void OnAnimationEffect(int index)
    {
        if (Effects.Length > 0)
            Effects[Math.Clamp(index, 0, Effects.Length - 1)].Play();
    }
}
