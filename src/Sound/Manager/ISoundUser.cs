namespace Oskel;

/// <summary>Puts whole sources in use and releases them.</summary>
internal interface ISoundUser
{
    void Use(IInternalSoundSource source);

    void Release(IInternalSoundSource source);

    bool IsUsed(IInternalSoundSource source);

    bool CanBeUsed(IInternalSoundSource source);
}
