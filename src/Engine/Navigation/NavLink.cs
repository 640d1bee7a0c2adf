namespace Engine;

/// <summary>A way between two places where no ground connects them: a jump, a ladder, a drop.</summary>
public sealed class NavLink : Component
{
    /// <summary>The beginning of the link, seen from the object. So is its end.</summary>
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }
    public bool TwoWay { get; set; } = true;

    /// <summary>To avoid it, a path accepts a way round of up to this many times the link's length.</summary>
    public float Cost { get; set; } = 1;
    public int Area { get; set; } = NavAreas.Jump;

    protected override void OnEnable()
    {
        Game.Current.Navigation.Links.Add(this);
        Game.Current.Navigation.ConnectLinks();
    }

    protected override void OnDisable()
    {
        Game.Current.Navigation.Links.Remove(this);
        Game.Current.Navigation.ConnectLinks();
    }

    internal bool IsUsable(uint mask) => IsActive && (1u << Area & mask) != 0;
}
