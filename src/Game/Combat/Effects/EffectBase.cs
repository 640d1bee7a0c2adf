namespace Torvik.Combat;

/// <summary>An effect that works on a character.</summary>
/// <param name="damageBase">The damage that the effect's multiples refer to.</param>
/// <param name="author">The character that has put it on; null if there is none.</param>
internal sealed class EffectBase(EffectInfo info, IHealth health, float damageBase, GameObject? author)
{
    /// <summary>Seconds between two damages of an effect that does not say how many there are.</summary>
    private const float ShortestInterval = 1 / 60f;

    private readonly EffectParamsStruct _params = info.EffectParams;
    private float _elapsed;
    private int _damages;
    private bool _isDamageOver;

    public EffectInfo Info => info;

    [Runtime]
    public bool IsOver { get; private set; }

    [Runtime]
    public bool IsPaused { get; set; }

    private bool IsEndless => _params.EffectTime == EffectParamsStruct.Endless;

    private float DamageEnd =>
        _params.DmgDuringTime >= 0 && _params.DmgDuringTime <= _params.EffectTime
            ? _params.DmgDuringTime
            : _params.EffectTime;

    public void Start() => Damage(_params.MultiplierDmgOnStart);

    public void Stop() => IsOver = true;

    public void Advance(float seconds)
    {
        if (IsEndless || IsPaused)
            return;

        _elapsed += seconds;
        DamageInBetween();
        if (_elapsed >= DamageEnd && !_isDamageOver)
        {
            _isDamageOver = true;
            Damage(_params.MultiplierDmgOnEnd);
        }
        if (_elapsed >= _params.EffectTime)
            Stop();
    }

    // The number of damages that are due counts, and not a timer that starts anew: so slow machines lose none.
    private void DamageInBetween()
    {
        if (_params.MultiplierDmgDuring == 0)
            return;

        var interval = _params.DmgCounts > 0 ? DamageEnd / _params.DmgCounts : ShortestInterval;
        // At the end all of them are due: the intervals don't always add up to exactly the whole time.
        var due =
            _params.DmgCounts > 0 && _elapsed >= DamageEnd
                ? _params.DmgCounts
                : (int)(Math.Min(_elapsed, DamageEnd) / interval);
        while (_damages < due && !IsOver)
        {
            _damages++;
            var part = _damages * interval / _params.EffectTime;
            Damage(_params.MultiplierDmgDuring * (_params.MultiplierDmgCurve?.At(part) ?? 1));
        }
    }

    private void Damage(float multiple)
    {
        var amount = (int)MathF.Ceiling(multiple * damageBase);
        if (amount != 0 && !health.IsDead)
            health.AddImmediately(-amount, author);
    }
}
