using Torvik.Hero.Controls;

namespace Torvik.Minimap;

/// <summary>Finds the ground that is tapped on the map.</summary>
public sealed class MinimapGroundRaycaster : Component
{
    private readonly List<RayHit> _hits = [];

    protected override void OnFrame()
    {
        var player = MainInput.Current.Player;
        if (MinimapUi.InMinimapView && player.TouchUp.Triggered)
            Tap(player.TouchPosition.ReadVector());
    }

    private void Tap(Vector2 pixel)
    {
        if (Camera.Main is not { } camera || Canvases.Current.Pointers.Find(pixel).Exists())
            return;

        var (from, direction) = camera.ScreenRay(pixel);
        Game.Current.Physics.RayAll(from, direction, _hits, triggers: true);
        foreach (var hit in _hits)
            hit.Collider.Get<WaypointGround>()?.OnPointerClick();
    }
}
