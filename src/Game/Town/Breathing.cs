namespace Torvik.Town;

/// <summary>Lets a ring on the ground grow and shrink softly, so that players notice it.</summary>
public sealed class Breathing : Component
{
    private Vector3 _size;
    private Tween _breath;

    public float Share { get; set; } = 0.08f;
    public float Period { get; set; } = 1.1f;

    protected override void OnCreate() => _size = Transform.LocalScale;

    protected override void OnEnable()
    {
        Transform.LocalScale = _size;
        _breath = Transform.ScaleTo(_size * (1 + Share), Period).SetEase(Ease.InOutSine).SetLoops(-1, LoopType.Yoyo);
    }

    protected override void OnDisable() => _breath.Kill();
}
