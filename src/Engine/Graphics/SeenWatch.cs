namespace Engine;

/// <summary>Tells when the renderers on and below its object come into a picture and leave it.</summary>
public sealed class SeenWatch : Component
{
    private List<MeshRenderer> _renderers = [];

    public event Action? Appeared;
    public event Action? Vanished;

    [Runtime]
    public bool IsSeen { get; private set; }

    protected override void OnEnable()
    {
        _renderers = GameObject.GetAllInChildren<MeshRenderer>(inactive: true);
        IsSeen = false;
    }

    protected override void OnLateFrame()
    {
        var seen = false;
        foreach (var renderer in _renderers)
            seen |= renderer.Exists() && renderer.IsSeen;
        if (seen == IsSeen)
            return;

        IsSeen = seen;
        (seen ? Appeared : Vanished)?.Invoke();
    }
}
