/*
 * Hands coroutines to a runner together with the source as their owner, the same key that StopAll
 * passes to end them.
 */
namespace Oskel;

internal sealed class OskelSoundCoroutineRunner(IInternalSoundSource source, ICoroutineRunner runner)
    : ISoundCoroutineRunner
{
    public Task<bool> StartCoroutineAsTask(IEnumerator<Wait> routine) => runner.StartCoroutineAsTask(routine, source);

    public void StartCoroutine(IEnumerator<Wait> routine) => runner.StartCoroutine(routine, source);

    public void StopAll() => runner.StopAll(source);
}
