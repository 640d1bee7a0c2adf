namespace Oskel;

/// <summary>Runs routines for one source until they end or the source is no longer in use.</summary>
public interface ISoundCoroutineRunner
{
    /// <returns>True when the routine ran to its end, false when it was stopped.</returns>
    Task<bool> StartCoroutineAsTask(IEnumerator<Wait> routine);

    void StartCoroutine(IEnumerator<Wait> routine);

    void StopAll();
}
