using Torvik.Hero;

namespace Torvik.Levels;

/// <summary>
/// Experience to pick up: it is thrown, glows on the ground and flies to the player. Whatever happens to it, its
/// experience is given once.
/// </summary>
public sealed class PassExpOrb : Component
{
    private const float DropHeight = 3.2f;
    private const float CollectSeconds = .4f;
    private const float ChestHeight = 1.4f;

    private Action<PassExpOrb>? _collected;
    private Vector3 _from;
    private Vector3 _to;
    private float _time;
    private bool _isFlyingHome;

    public PassExpOrb() => Enabled = false;

    public Trail? Trail { get; set; }

    /// <summary>Seconds of its way to the ground.</summary>
    public float DropSeconds { get; set; } = .55f;

    public Halo? Glow { get; set; }

    /// <summary>The range from which each throw gets its colour; null for the usual one.</summary>
    public (Color From, Color To)? Colors { get; set; }

    /// <summary>Seconds after its throw before which it doesn't fly to the player.</summary>
    public float Patience { get; set; } = 1.5f;

    /// <summary>The distance from which on it flies to the player; 0 does not wait for him.</summary>
    public float Reach { get; set; }

    /// <summary>Raised when it has landed.</summary>
    public Signal OnLanded { get; } = [];

    [Runtime]
    public int ExpAmount { get; private set; }

    /// <param name="delay">Seconds until it is thrown.</param>
    /// <param name="collected">Called once: when the player has it, or if it goes before that.</param>
    public void Set(Vector3 from, Vector3 to, int expAmount, float delay, Action<PassExpOrb> collected)
    {
        (_from, _to, _time, ExpAmount, _collected, _isFlyingHome) = (from, to, -delay, expAmount, collected, false);
        Transform.Position = from;
        Transform.LocalScale = Vector3.Zero;
        if (Colors is var (one, other))
            Paint(Color.Lerp(one, other, Dice.Range(0f, 1)));
        Enabled = true;
    }

    public void CollectByPlayer()
    {
        if (_isFlyingHome || _collected == null)
            return;

        (_from, _time, _isFlyingHome) = (Transform.Position, 0, true);
        if (Trail.Exists())
            Trail.Enabled = true;
    }

    protected override void OnFrame()
    {
        _time += Time.Delta;
        if (_isFlyingHome)
            FlyHome();
        else if (_time > 0)
            Drop();
    }

    protected override void OnDisable() => Give();

    private void Drop()
    {
        var part = Math.Min(1, _time / DropSeconds);
        Transform.Position = Vector3.Lerp(_from, _to, part) + new Vector3(0, 4 * part * (1 - part) * DropHeight, 0);
        Transform.LocalScale = new(part);
        if (part >= 1 && _time - Time.Delta < DropSeconds)
            OnLanded.Raise();
        if (_time > Patience && IsPlayerNear())
            CollectByPlayer();
    }

    private bool IsPlayerNear() =>
        Reach <= 0
        || PlayerFacade.Instance is { } player
            && Vectors.FlatDistance(player.Transform.Position, Transform.Position) < Reach;

    private void Paint(Color color)
    {
        Glow.OrNull()?.Color = color;
        if (Trail.Exists())
            Trail.Color = color.WithAlpha(Trail.Color.A);
    }

    private void FlyHome()
    {
        if (PlayerFacade.Instance is { } player)
            _to = player.Transform.Position + new Vector3(0, ChestHeight, 0);
        var part = Math.Min(1, _time / CollectSeconds);
        Transform.Position = Vector3.Lerp(_from, _to, part * part);
        Transform.LocalScale = new(1 - .6f * part);
        if (part >= 1)
            Give();
    }

    private void Give()
    {
        var collected = _collected;
        _collected = null;
        Enabled = false;
        if (Trail.Exists())
            Trail.Enabled = false;
        collected?.Invoke(this);
    }
}
