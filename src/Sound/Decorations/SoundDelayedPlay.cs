namespace Oskel;

/// <summary>
/// Plays a source after some seconds of game time. Making one starts the wait, which ends without a sound when the
/// source goes out of use.
/// </summary>
public readonly struct SoundDelayedPlay
{
    public SoundDelayedPlay(ISoundSource source, float delay) => Start(source, delay, source.Play);

    /// <param name="configure">Called once when the sound has really started.</param>
    public SoundDelayedPlay(ISoundSource source, float delay, StreamerConfiguration configure) =>
        Start(source, delay, () => source.Play(configure));

    private static void Start(ISoundSource source, float delay, Action play) =>
        source.GetCoroutineRunner().StartCoroutine(PlayLater(delay, play));

    private static IEnumerator<Wait> PlayLater(float delay, Action play)
    {
        yield return Wait.Seconds(delay);
        play();
    }
}
