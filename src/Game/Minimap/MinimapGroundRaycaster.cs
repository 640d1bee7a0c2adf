using Torvik.Hero.Controls;

namespace Torvik.Minimap;

/// <summary>Finds the ground that the player taps on the map.</summary>
public sealed class MinimapGroundRaycaster : Component
{
    /// <summary>The longest way of a tap, in pixels; a player who moves further while pressing drags the map.</summary>
    private const float LongestWay = 14;

    private readonly List<RayHit> _hits = [];
    private Vector2 _pressed;

    protected override void OnFrame()
    {
        if (!MinimapUi.InMinimapView)
            return;

        // The map has the keys, so the player's own actions can't be used here.
        var pointer = InputState.Current.Pointer;
        if (pointer.WasPressed)
            _pressed = pointer.Position;
        if (pointer.WasReleased && Vector2.Distance(pointer.Position, _pressed) < LongestWay)
            Tap(pointer.Position);
    }

    private void Tap(Vector2 pixel)
    {
        // The area of the stick covers everything, but it moves nobody while the player looks at the map.
        var cover = Canvases.Current.Pointers.Find(pixel);
        if (Camera.Main is not { } camera || cover.Exists() && cover.Get<JoystickRoot>() is null)
            return;

        var (from, direction) = camera.ScreenRay(pixel);
        Game.Current.Physics.RayAll(from, direction, _hits, triggers: true);
        foreach (var hit in _hits)
            hit.Collider.Get<WaypointGround>()?.OnPointerClick();
    }
}
