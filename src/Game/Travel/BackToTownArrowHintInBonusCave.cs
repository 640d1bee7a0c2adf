using Torvik.Places;

namespace Torvik.Travel;

/// <summary>
/// Points out the way back to town when there is nothing more to do in a cave, such as after a prize was taken.
/// </summary>
public sealed class BackToTownArrowHintInBonusCave : MonoSingleton<BackToTownArrowHintInBonusCave>
{
    private float _hintTimer;
    private bool _startCounting;
    private bool _isDue;

    /// <summary>The arrow, an object below this one.</summary>
    public required GameObject Arrow { get; set; }

    /// <summary>Seconds from <see cref="StartHintShowCounting"/> until the arrow shows.</summary>
    public float TimeToStartHint { get; set; } = 4;

    /// <summary>True while something still waits to be taken. The arrow stays away until then.</summary>
    public Func<bool>? IsEarly { get; set; }

    public void StartHintShowCounting()
    {
        _hintTimer = 0;
        _startCounting = true;
    }

    public void Show()
    {
        _startCounting = false;
        _isDue = true;
        Point();
    }

    /// <summary>Hides the arrow, or keeps it from showing.</summary>
    public void Hide()
    {
        _startCounting = false;
        _isDue = false;
        _hintTimer = 0;
        Arrow.Active = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Arrow.Active = false;
        TownTrigger.OnEnterTown += Hide;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        TownTrigger.OnEnterTown -= Hide;
    }

    protected override void OnFrame()
    {
        if (_isDue)
            Point();
        if (!_startCounting)
            return;

        _hintTimer += Time.Delta;
        if (_hintTimer >= TimeToStartHint)
            Show();
    }

    private void Point() => Arrow.Active = IsEarly?.Invoke() != true;
}
