namespace Velmora;

/// <summary>Hides its object until an event of the scene calls <see cref="Trigger"/>.</summary>
public sealed class ObjEnabler : Component
{
    private bool _triggered;

    /// <summary>The object itself stays active; only what is seen of it goes and comes.</summary>
    public bool OnlyRenderers { get; set; }

    /// <summary>The other way round: it is there, and the event hides it.</summary>
    public bool Disable { get; set; }

    public void Trigger()
    {
        _triggered = true;
        Show(!Disable);
    }

    protected override void OnCreate()
    {
        if (!_triggered && !Disable)
            Show(false);
    }

    private void Show(bool isShown)
    {
        if (OnlyRenderers)
            foreach (var renderer in GetAllInChildren<MeshRenderer>())
                renderer.Enabled = isShown;
        else
            GameObject.Active = isShown;
    }
}
