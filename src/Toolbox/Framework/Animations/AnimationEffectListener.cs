namespace Velmora;

/// <summary>Lets a clip play effects: it calls <see cref="OnAnimationEffect"/> with the effect's number.</summary>
public sealed class AnimationEffectListener : Component
{
    public ParticleSystem[] Effects { get; set; } = [];

    /// <param name="index">Numbers below the first and beyond the last play those.</param>
    public void OnAnimationEffect(int index)
    {
        if (Effects.Length > 0)
            Effects[Math.Clamp(index, 0, Effects.Length - 1)].Play();
    }
}
