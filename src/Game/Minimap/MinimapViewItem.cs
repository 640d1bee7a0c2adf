using Torvik.Ui;

namespace Torvik.Minimap;

/// <summary>An item that lies over the map, at the place of its marker.</summary>
public abstract class MinimapViewItem : Component
{
    private DynamicUiElement _dynamicUiElement = null!;

    [Runtime]
    public MinimapMarker? CurrentMarker { get; private set; }

    public void Set(MinimapMarker marker)
    {
        Forget();
        CurrentMarker = marker;
        marker.Disabled += Hide;
        GameObject.Active = true;
        OnSet(marker);
        Process();
    }

    /// <summary>Hides the item until it gets another marker.</summary>
    public void Hide()
    {
        Forget();
        GameObject.Active = false;
    }

    protected abstract void OnSet(MinimapMarker marker);

    /// <summary>The place on the map; null while there is nothing to show.</summary>
    protected virtual Vector3? FindPlace() => CurrentMarker.OrNull()?.Position;

    protected override void OnCreate() => _dynamicUiElement = Need<DynamicUiElement>();

    protected override void OnDestroy() => Forget();

    protected override void OnLateFrame() => Process();

    private void Process()
    {
        if (FindPlace() is { } place)
            _dynamicUiElement.UpdatePosition(place);
    }

    private void Forget()
    {
        if (CurrentMarker is not null)
            CurrentMarker.Disabled -= Hide;
        CurrentMarker = null;
    }
}
