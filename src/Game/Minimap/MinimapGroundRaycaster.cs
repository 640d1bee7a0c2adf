using Torvik.Hero.Controls;

namespace Torvik.Minimap;

/// <summary>Finds the ground that is tapped on the map.</summary>
public sealed class MinimapGroundRaycaster : Component
{
    /// <summary>In pixels; whoever moves further while pressing drags the map.</summary>
    private const float LongestWay = 14;

    private readonly List<RayHit> _hits = [];
    private Vector2 _pressed;

    protected override void OnFrame()
    {
        if (!MinimapUi.InMinimapView)
            return;

        // The player's own actions rest while the map has the keys.
        var pointer = InputState.Current.Pointer;
        if (pointer.WasPressed)
            _pressed = pointer.Position;
        if (pointer.WasReleased && Vector2.Distance(pointer.Position, _pressed) < LongestWay)
            Tap(pointer.Position);
    }

    private void Tap(Vector2 pixel)
    {
        // The stick lies everywhere, and moves nobody while the player looks at the map.
        var cover = Canvases.Current.Pointers.Find(pixel);
        if (Camera.Main is not { } camera || cover.Exists() && cover.Get<JoystickRoot>() is null)
            return;

        var (from, direction) = camera.ScreenRay(pixel);
        Game.Current.Physics.RayAll(from, direction, _hits, triggers: true);
        foreach (var hit in _hits)
            hit.Collider.Get<WaypointGround>()?.OnPointerClick();
    }
}
