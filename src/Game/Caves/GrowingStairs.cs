namespace Torvik.Caves;

/// <summary>
/// Stairs that are there once a hall has been revealed, and grow step by step while it is. Its children are the steps,
/// from the lowest up.
/// </summary>
public sealed class GrowingStairs : Component
{
    /// <summary>So many steps are on their way at once.</summary>
    private const float Overlap = 3;

    private float _grown;
    private Tween _growth;

    public required HubAndCondition Hub { get; set; }

    /// <summary>Seconds from the first step to the last.</summary>
    public float Duration { get; set; } = 2.4f;

    /// <summary>0 to 1.</summary>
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

    /// <summary>Nothing happens to those that have grown already, or whose hall is still unknown.</summary>
    public void Grow()
    {
        if (Hub.IsUnlocked && Grown < 1)
            _growth = Tween.To(
                this,
                static stairs => stairs.Grown,
                static (stairs, value) => stairs.Grown = value,
                1,
                Duration
            );
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Grown = Hub.IsUnlocked && !Hub.ShouldPlayCutscene ? 1 : 0;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _growth.Kill();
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
