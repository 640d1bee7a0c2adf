/*
 * Holds the head of a source's chain of decorations, which starts as one base decoration around
 * the source.
 */
namespace Oskel;

internal sealed class OskelSoundDecoratorObject(IInternalSoundSource source, ISoundPlayerConfigurator players)
    : ISoundDecorator
{
    public ISoundSource BaseSoundSource => source;
    public ISoundSource DecoratedSoundSource { get; private set; } =
        new OskelSoundSourceDecorationBase(source, players);

    public ISoundDecorator Decorate(ISoundSource decoration)
    {
        // Nothing is wrapped here: a decoration that doesn't pass plays on to the former head cuts
        // it off.
        DecoratedSoundSource = decoration;
        return this;
    }
}
