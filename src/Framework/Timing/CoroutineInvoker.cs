namespace Velmora;

/// <summary>Makes calls again and again, from when an event of the scene begins it until another one ends it.</summary>
public sealed class CoroutineInvoker : Component
{
    public Signal Main { get; } = [];

    /// <summary>Seconds of game time before each time.</summary>
    public required float Span { get; set; }

    /// <summary>Begun twice, it goes on twice.</summary>
    public void DoIt() => Every(Span, Main.Raise);

    public void Stop() => CancelCalls();
}
