namespace Oskel;

/// <summary>Runs routines for sources, even when the sources' objects are gone.</summary>
internal interface ICoroutineRunner
{
    /// <returns>True when the routine ran to its end, false when it was stopped.</returns>
    Task<bool> StartCoroutineAsTask(IEnumerator<Wait> routine, IInternalSoundSource owner);

    void StartCoroutine(IEnumerator<Wait> routine, IInternalSoundSource owner);

    void StopAll(IInternalSoundSource owner);
}
