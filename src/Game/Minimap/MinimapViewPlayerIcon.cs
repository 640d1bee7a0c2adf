/*
 * Stays over the player instead of a marker, because the base asks for this place each late frame.
 */
using Torvik.Hero;

namespace Torvik.Minimap;

/// <summary>Shows where the player is.</summary>
public sealed class MinimapViewPlayerIcon : MinimapViewItem
{
    protected override void OnSet(MinimapMarker marker) { }

    protected override Vector3? FindPlace() => PlayerFacade.Instance?.Transform.Position;
}
