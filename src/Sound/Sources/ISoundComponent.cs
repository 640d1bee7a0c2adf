namespace Oskel;

/// <summary>An add-on that works on a sound source.</summary>
public interface ISoundComponent
{
    ISoundSource ReferencedSoundSource { get; }
}
