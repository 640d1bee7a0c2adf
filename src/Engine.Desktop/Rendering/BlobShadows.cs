namespace Engine.Desktop;

/// <summary>Dark discs below characters, where no shadow map is drawn.</summary>
internal static class BlobShadows
{
    private const float Darkness = .5f;

    /// <summary>Keeps the disc from sinking into an uneven floor.</summary>
    private const float Lift = .07f;

    /// <summary>A jumping figure's disc fades with its height and is gone at this one.</summary>
    private const float HighestJump = 5;

    public static void Add(SceneContent content, EffectBatch effects, float floor)
    {
        foreach (var item in content.Singles)
        {
            if (!item.IsSkinned || !item.Renderer.CastsShadow)
                continue;

            var place = item.Renderer.Transform.Position;
            var height = Math.Clamp((place.Y - floor) / HighestJump, 0, 1);
            var onFloor = height < 1 ? place with { Y = floor } : place;
            var mesh = item.Mesh.Mesh;
            var radius =
                Math.Min(mesh.Max.X - mesh.Min.X, mesh.Max.Z - mesh.Min.Z) * .62f * item.Renderer.Transform.Scale.X;
            var darkness = Darkness * (height < 1 ? 1 - height * .7f : 1) * item.Renderer.Visibility;
            effects.FloorDisc(onFloor + Vector3.UnitY * Lift, radius, new Color(0, 0, 0, darkness));
        }
    }
}
