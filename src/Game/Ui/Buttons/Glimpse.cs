namespace Torvik.Ui;

/// <summary>
/// The moment that a player needs to see what has taken the place of something else under his hands: until it is over, a hasty second
/// press is not meant for that.
/// </summary>
public sealed class Glimpse(float seconds)
{
    private double _end;

    public bool IsOver => Time.SeenNow >= _end;

    public void Begin() => _end = Time.SeenNow + seconds;
}
