namespace Oskel;

/// <summary>
/// Base of components that put a decoration round their source when they are created. The one created last is the
/// outermost.
/// </summary>
public abstract class OskelSoundDecorator : OskelSoundComponent
{
    protected abstract SoundSourceDecoration WrapInDecoration(ISoundSource source);

    protected void Decorate()
    {
        var decorator = ReferencedSoundSource.GetDecorator();
        decorator.Decorate(WrapInDecoration(decorator.DecoratedSoundSource));
    }
}
