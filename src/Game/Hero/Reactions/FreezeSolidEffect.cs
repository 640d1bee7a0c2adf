namespace Torvik.Hero.Reactions;

/// <summary>Lets ice grow round a character, and shatter again.</summary>
public sealed class FreezeSolidEffect : Component
{
    private Tween _growth;

    /// <summary>The ice. It is switched off while the character isn't frozen.</summary>
    public required GameObject Ice { get; init; }

    public Signal OnFreezing { get; } = [];

    public Signal OnShattering { get; } = [];

    /// <param name="duration">Seconds in which the ice grows.</param>
    /// <param name="onCompleted">Called once the ice has its full size.</param>
    public void Freeze(float duration, Action? onCompleted = null)
    {
        Ice.Active = true;
        Ice.Transform.LocalScale = default;
        OnFreezing.Raise();
        Grow(1, duration, Ease.OutBack, onCompleted);
    }

    public void Unfreeze(float duration, Action? onCompleted = null)
    {
        OnShattering.Raise();
        Grow(
            0,
            duration,
            Ease.InBack,
            () =>
            {
                Ice.Active = false;
                onCompleted?.Invoke();
            }
        );
    }

    private void Grow(float scale, float duration, Ease ease, Action? onCompleted)
    {
        _growth.Kill();
        _growth = Ice.Transform.ScaleTo(scale, duration).SetEase(ease).OnComplete(() => onCompleted?.Invoke());
    }
}
