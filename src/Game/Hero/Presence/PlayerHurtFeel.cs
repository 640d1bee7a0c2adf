using Oskel;
using Torvik.Combat;

namespace Torvik.Hero.Presence;

/// <summary>
/// Makes the player feel a hit on him. The figure flashes and the edges of the picture redden. The more health the hit
/// cost, the more the picture jolts.
/// </summary>
public sealed class PlayerHurtFeel : Component
{
    private const float FlashSeconds = .1f;

    /// <summary>How white the flash is. All white, the figure would lose its face.</summary>
    private const float FlashStrength = .4f;
    private const float LeastShake = .5f;
    private const float ShakeOfWholeHealth = 6;

    private const float EdgeSeconds = .16f;
    private const float EdgeFade = .5f;

    private readonly List<SkinnedRenderer> _figure = [];
    private LookChange? _edge;
    private IHittable _hittable = null!;
    private IHealth _health = null!;

    public required OskelSoundSourceCompatibilityWrapper Thump { get; init; }

    protected override void OnCreate()
    {
        _hittable = Need<IHittable>();
        _health = Need<IHealth>();
    }

    protected override void OnEnable() => _hittable.HitEvent += OnHit;

    protected override void OnDisable()
    {
        _hittable.HitEvent -= OnHit;
        EndFlash();
        EndEdge();
    }

    private void OnHit(HitResult result)
    {
        if (result.DamageDealt <= 0)
            return;

        Thump.PlaySound();
        EndFlash();
        // The player may wear other things than at the last hit.
        GameObject.GetAllInChildren(_figure);
        foreach (var part in _figure)
            part.Flash = FlashStrength;
        CancelCalls();
        Later(FlashSeconds, EndFlash);
        if (this.IsOfFellow)
            return;
        var cost = Math.Min(1, result.DamageDealt / (float)_health.MaxValue);
        CameraRig.Main?.Shake(LeastShake + ShakeOfWholeHealth * cost, .25f);
        _edge ??= Looks.Change(Redden, seconds: .05f);
        Later(EdgeSeconds, EndEdge);
    }

    private static SceneLook Redden(SceneLook look) => look with { EdgeShade = .4f, EdgeColor = new(.7f, .03f, .02f) };

    private void EndEdge()
    {
        _edge?.Undo(EdgeFade);
        _edge = null;
    }

    private void EndFlash()
    {
        foreach (var part in _figure)
        {
            if (part.Exists())
                part.Flash = 0;
        }
        _figure.Clear();
    }
}
