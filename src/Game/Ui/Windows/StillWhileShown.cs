namespace Torvik.Ui;

/// <summary>
/// Lets game time wait as long as its object is active: for what covers everything. In a cave nothing may hurt a player who
/// can't see it.
/// </summary>
public sealed class StillWhileShown : Component
{
    private TimeScaleRequest? _stillness;

    protected override void OnEnable()
    {
        base.OnEnable();
        _stillness = Time.RequestScale(0);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _stillness?.Release();
    }
}
