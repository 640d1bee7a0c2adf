namespace Engine;

/// <summary>Something to click. It gives way under the finger.</summary>
public class Button : Control, IPointerPress, IPointerClick
{
    private const float Depth = 0.06f;
    private const float Quickness = 24;

    /// <summary>Seconds after which a press counts as held and no longer as a click.</summary>
    private const float HoldSeconds = .45f;

    /// <summary>Canvas units that the pointer may move during such a press.</summary>
    private const float HoldTremble = 8;

    private float _pressed;
    private bool _isDown;
    private PointerEvent? _holding;
    private float _held;

    public Signal Clicked { get; set; } = [];

    /// <summary>
    /// Raised when the button was pressed for longer than a click, without being moved. A button without such calls is
    /// clicked instead.
    /// </summary>
    public Signal Held { get; set; } = [];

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

    public virtual void OnPress(PointerEvent pointer)
    {
        _isDown = IsUsable;
        (_holding, _held) = (_isDown && Held.Count > 0 ? pointer : null, 0);
    }

    public virtual void OnRelease(PointerEvent pointer)
    {
        _isDown = false;
        _holding = null;
    }

    public virtual void OnClick(PointerEvent pointer)
    {
        if (_held < HoldSeconds && Answer())
            HandleClick();
    }

    protected virtual void HandleClick() => Clicked.Raise();

    protected override void OnFrame()
    {
        var target = _isDown ? 1 : 0;
        if (_pressed != target)
            _pressed += (target - _pressed) * MathF.Min(1, Time.RealDelta * Quickness);
        if (_holding is not null)
            Hold(_holding);
    }

    protected override void OnDisable()
    {
        _isDown = false;
        _holding = null;
        _pressed = 0;
    }

    protected internal override void Enter(CanvasPainter painter, ref CanvasPose pose)
    {
        base.Enter(painter, ref pose);
        if (_pressed > 0.004f && !IsGround)
            pose.Matrix = Matrix3x2.CreateScale(1 - Depth * _pressed, Rect.LaidOut / 2) * pose.Matrix;
    }

    private void Hold(PointerEvent pointer)
    {
        _held += Time.RealDelta;
        var scale = GetInParents<Canvas>()?.Scale ?? 1;
        if (Vector2.Distance(pointer.Position, pointer.Start) > HoldTremble * scale)
            _holding = null;
        else if (_held >= HoldSeconds)
        {
            _holding = null;
            if (Answer())
                Held.Raise();
        }
    }
}
