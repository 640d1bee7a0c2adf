namespace Oskel;

/// <summary>Plays the source whenever it is put in use.</summary>
public sealed class OskelSoundPlayOnUse : OskelSoundComponent
{
    protected override void OnCreate() => OnReferencedSoundUsed += PlaySource;

    protected override void OnDestroy() => OnReferencedSoundUsed -= PlaySource;

    private void PlaySource() => ReferencedSoundSource.Play();
}
