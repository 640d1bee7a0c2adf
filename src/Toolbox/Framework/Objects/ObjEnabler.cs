namespace Velmora;

/// <summary>Hides its object until an event of the scene calls <see cref="Trigger"/>.</summary>
public sealed class ObjEnabler : Component
{
    private bool _triggered;

    /// <summary>Whether only the object's models are hidden. The object itself then stays active.</summary>
    public bool OnlyRenderers { get; set; }

    /// <summary>Whether it works the other way round: the object is visible until the event hides it.</summary>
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
