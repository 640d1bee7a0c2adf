namespace Torvik.Ui;

/// <summary>
/// The moment that a player needs to see that something has changed under his hands. Until it is over, a hasty second
/// press is ignored.
/// </summary>
public sealed class Glimpse(float seconds)
{
    private double _end;

    public bool IsOver => Time.SeenNow >= _end;

    public void Begin() => _end = Time.SeenNow + seconds;
}
