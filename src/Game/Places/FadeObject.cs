using Torvik.Hero;

namespace Torvik.Places;

/// <summary>Tells when a <see cref="FadeObject"/> is thin.</summary>
public enum FadeDetectionMode
{
    /// <summary>While the player is in the trigger beside it.</summary>
    Trigger,

    /// <summary>While it is between the camera and the player.</summary>
    Raycast,

    Always,

    /// <summary>Between calls of <see cref="FadeObject.Fade"/> and <see cref="FadeObject.Restore"/>.</summary>
    Script,
}

/// <summary>
/// Scenery that becomes transparent by a rule of its own, such as a roof above players who come in.
/// <see cref="SeeThrough"/> leaves it alone.
/// </summary>
public sealed class FadeObject : TagTrigger
{
    private const float ChestHeight = 1.5f;

    private readonly List<MeshRenderer> _parts = [];
    private float _visibility = 1;
    private bool _isCalledFor;

    public FadeDetectionMode DetectionMode { get; init; }

    /// <summary>How visible it still is when it is thin, from 0 to 1.</summary>
    public float Thinness { get; init; } = .5f;

    /// <summary>Seconds in which it becomes thin.</summary>
    public float Duration { get; init; } = .15f;

    private bool IsThin =>
        DetectionMode switch
        {
            FadeDetectionMode.Trigger => IsInside,
            FadeDetectionMode.Raycast => IsHidingPlayer(),
            FadeDetectionMode.Always => true,
            _ => _isCalledFor,
        };

    public void Fade() => _isCalledFor = true;

    public void Restore() => _isCalledFor = false;

    protected override void OnEnable()
    {
        base.OnEnable();
        GameObject.GetAllInChildren(_parts, inactive: true);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Show(1);
        _parts.Clear();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var goal = IsThin ? Thinness : 1;
        if (_visibility != goal)
            Show(Numbers.MoveTowards(_visibility, goal, (1 - Thinness) * Time.RealDelta / MathF.Max(Duration, .001f)));
    }

    private bool IsHidingPlayer()
    {
        if (Camera.Main is not { } camera || PlayerFacade.Instance is not { } player)
            return false;

        var chest = player.Transform.Position + Vector3.UnitY * ChestHeight;
        foreach (var part in _parts)
            if (part.Exists() && part.IsActive && part.IsBetween(camera.Transform.Position, chest))
                return true;
        return false;
    }

    private void Show(float visibility)
    {
        _visibility = visibility;
        foreach (var part in _parts)
            part.OrNull()?.Visibility = visibility;
    }
}
