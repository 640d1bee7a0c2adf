namespace Engine;

/// <summary>
/// What a surface shows instead of itself: the picture of a camera, as if one looked through the surface at what lies
/// there. The picture may be older than the frame; it then stays where it was on the surface.
/// </summary>
/// <param name="camera">Draws into a texture. What it sees may lie anywhere.</param>
public sealed class Outlook(Camera camera)
{
    public Camera Camera => camera;

    /// <summary>Leads from the surface's surroundings to those that are seen through it.</summary>
    public Matrix4x4 Way { get; set; } = Matrix4x4.Identity;
}
