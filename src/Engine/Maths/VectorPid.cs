namespace Engine;

/// <summary>
/// Corrects an error by its size, by how long it has lasted, and by how fast it changes. For forces that hold something
/// in its place, whatever pushes it.
/// </summary>
public sealed class VectorPid(float pFactor, float iFactor, float dFactor)
{
    private Vector3 _integral;
    private Vector3 _lastError;

    /// <param name="timeFrame">Seconds since the last call.</param>
    /// <returns>The correction.</returns>
    public Vector3 Update(Vector3 currentError, float timeFrame)
    {
        _integral += currentError * timeFrame;
        var change = (currentError - _lastError) / timeFrame;
        _lastError = currentError;
        return currentError * pFactor + _integral * iFactor + change * dFactor;
    }
}
