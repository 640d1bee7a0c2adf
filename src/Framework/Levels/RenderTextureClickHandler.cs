namespace Velmora.Levels;

/// <summary>Lets clicks on the picture of a map reach what its camera sees there.</summary>
public sealed class RenderTextureClickHandler : Component, IPointerClick
{
    public required Camera SourceCamera { get; init; }

    public float MaxRayDistance { get; set; } = 100;

    /// <summary>The layers that entry points may be on, with one bit for each.</summary>
    public uint EntryPointLayer { get; set; } = uint.MaxValue;

    void IPointerClick.OnClick(PointerEvent pointer)
    {
        var place = pointer.On(Rect) / Rect.Size + Rect.Pivot;
        var (from, way) = SourceCamera.Ray(place);
        if (Game.Current.Physics.Ray(from, way, MaxRayDistance, EntryPointLayer) is { } hit)
            hit.Collider.Get<LevelEntryPoint>()?.HandleClick();
    }
}
