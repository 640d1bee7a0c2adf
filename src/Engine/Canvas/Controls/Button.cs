namespace Engine;

/// <summary>Something to click. It gives way under the finger.</summary>
public class Button : Control, IPointerPress, IPointerClick
{
    private const float Depth = 0.06f;
    private const float Quickness = 24;
    private float _pressed;
    private bool _isDown;

    public Signal Clicked { get; set; } = [];

    [Runtime]
    public bool IsPressed => _isDown;

    public override bool TakesKeys => true;

    public override void Confirm() => Click();

    /// <summary>Clicks it by code, if it can be used.</summary>
    public void Click()
    {
        if (IsUsable && Answer())
            HandleClick();
    }

    public virtual void OnPress(PointerEvent pointer) => _isDown = IsUsable;

    public virtual void OnRelease(PointerEvent pointer) => _isDown = false;

    public virtual void OnClick(PointerEvent pointer)
    {
        if (Answer())
            HandleClick();
    }

    protected virtual void HandleClick() => Clicked.Raise();

    protected override void OnFrame()
    {
        var target = _isDown ? 1 : 0;
        if (_pressed != target)
            _pressed += (target - _pressed) * MathF.Min(1, Time.RealDelta * Quickness);
    }

    protected override void OnDisable()
    {
        _isDown = false;
        _pressed = 0;
    }

    protected internal override void Enter(CanvasPainter painter, ref CanvasPose pose)
    {
        base.Enter(painter, ref pose);
        if (_pressed > 0.004f)
            pose.Matrix = Matrix3x2.CreateScale(1 - Depth * _pressed, Rect.LaidOut / 2) * pose.Matrix;
    }
}
