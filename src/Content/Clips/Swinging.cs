namespace Torvik.Content.Clips;

/// <summary>Swings to and fro for ever, like a bell.</summary>
public sealed class Swinging : Component
{
    private Transform? _moved;
    private Vector3 _rest;
    private Tween _swing;

    /// <summary>Degrees to each side.</summary>
    public required Vector3 Turn { get; init; }

    /// <summary>From one side to the other.</summary>
    public required float Beat { get; init; }

    /// <summary>Takes what it hangs on along.</summary>
    public bool Whole { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        _moved = Whole ? Transform.Parent : Transform;
        if (_moved is null)
            return;

        _rest = _moved.LocalAngles;
        _moved.LocalAngles = _rest - Turn;
        _swing = _moved.LocalRotateTo(_rest + Turn, Beat).SetEase(Ease.InOutSine).SetLoops(-1, LoopType.Yoyo);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _swing.Kill();
        if (_moved is not null)
            _moved.LocalAngles = _rest;
    }
}
