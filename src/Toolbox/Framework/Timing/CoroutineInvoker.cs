namespace Velmora;

/// <summary>Makes calls again and again, from when an event of the scene begins it until another one ends it.</summary>
public sealed class CoroutineInvoker : Component
{
    public Signal Main { get; } = [];

    /// <summary>Seconds of game time before each time. Without any it calls at once and in each frame.</summary>
    public required float Span { get; set; }

    /// <summary>Begun twice, it goes on twice.</summary>
    public void DoIt() => Run(Repeat());

    public void Stop() => StopRoutines();

    private IEnumerator<Wait> Repeat()
    {
        var passed = 0f;
        while (true)
        {
            passed += Time.Delta;
            if (passed >= Span)
            {
                Main.Raise();
                passed = 0;
            }
            yield return Wait.Frame;
        }
    }
}
