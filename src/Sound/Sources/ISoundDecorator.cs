namespace Oskel;

/// <summary>The chain of decorations through which every play of a source goes.</summary>
public interface ISoundDecorator
{
    ISoundSource BaseSoundSource { get; }

    /// <summary>The outermost decoration.</summary>
    ISoundSource DecoratedSoundSource { get; }

    /// <summary>Makes a decoration the outermost one.</summary>
    ISoundDecorator Decorate(ISoundSource decoration);
}
