namespace Torvik.Followers;

/// <summary>
/// The straight way from a place to an object that may go on moving. Its owner calls a step in each frame.
/// </summary>
/// <param name="seconds">Seconds for the whole way, however long it becomes.</param>
public sealed class TravelTo(Vector3 start, Transform destination, float seconds)
{
    private Vector3 _start = start;

    /// <summary>Raised by each step after the one that led there.</summary>
    public event Action? Arrived;

    /// <summary>The part of the time that is over.</summary>
    public float Part { get; private set; }

    public Vector3 Position { get; private set; } = start;

    public void ChangeStartPoint(Vector3 start) => _start = start;

    public void Step()
    {
        if (Part >= 1)
        {
            Arrived?.Invoke();
            return;
        }

        Part = seconds > 0 ? MathF.Min(1, Part + Time.Delta / seconds) : 1;
        Position = Vector3.Lerp(_start, destination.Position, Part);
    }
}
