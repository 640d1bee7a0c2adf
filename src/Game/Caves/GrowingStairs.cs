namespace Torvik.Caves;

/// <summary>
/// Stairs up to one of the halls. They grow step by step when the hall is revealed, or when the lever brings it or a
/// higher one. They shrink when the lever leads further down. Its children are the steps, from the lowest up.
/// </summary>
public sealed class GrowingStairs : Component
{
    /// <summary>The number of steps that are on their way at once.</summary>
    private const float Overlap = 3;

    private float _grown;
    private Tween _growth;
    private CaveHubSwitch _halls = null!;

    /// <summary>The number of its hall, from 0.</summary>
    public required int Hall { get; init; }

    /// <summary>Seconds from the first step to the last.</summary>
    public float Duration { get; set; } = 2.4f;

    /// <summary>How far they have grown, from 0 to 1.</summary>
    [Runtime]
    public float Grown
    {
        get => _grown;
        private set
        {
            _grown = value;
            Show();
        }
    }

    private HubAndCondition Hub => _halls.Hubs[Hall];

    /// <summary>Lets them grow. It does nothing if they already have, or if their hall is still unknown.</summary>
    public void Grow()
    {
        if (Hub.IsUnlocked)
            GrowTo(1);
    }

    protected override void OnCreate() => _halls = GetInParents<CaveHubSwitch>(inactive: true)!;

    protected override void OnEnable()
    {
        _halls.OnCaveSwitch += Follow;
        Grown = Hub.IsUnlocked && !Hub.ShouldPlayCutscene && _halls.CurrentHubIndex >= Hall ? 1 : 0;
    }

    protected override void OnDisable()
    {
        _halls.OnCaveSwitch -= Follow;
        _growth.Kill();
    }

    private void Follow(int hall)
    {
        if (hall >= Hall)
            Grow();
        else
            GrowTo(0);
    }

    private void GrowTo(float share)
    {
        _growth.Kill();
        if (Grown != share)
            _growth = Tween.To(
                this,
                static stairs => stairs.Grown,
                static (stairs, value) => stairs.Grown = value,
                share,
                Duration
            );
    }

    private void Show()
    {
        var steps = Transform.Children;
        for (var i = 0; i < steps.Count; i++)
        {
            var part = Math.Clamp((Grown * (steps.Count + Overlap) - i) / Overlap, 0, 1);
            steps[i].GameObject.Active = part > 0;
            steps[i].LocalScale = new(MathF.Max(.01f, E.Back(part)));
        }
    }
}
