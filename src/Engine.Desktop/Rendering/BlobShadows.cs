namespace Engine.Desktop;

/// <summary>Dark discs below characters, where no shadow map is drawn.</summary>
internal static class BlobShadows
{
    private const float Darkness = .5f;

    /// <summary>World units by which the disc is wider than its figure. From above, the body hides the rest.</summary>
    private const float Rim = .45f;

    /// <summary>
    /// Keeps the disc above an uneven floor, and above mosaics, parquet and carpets that are laid on it.
    /// </summary>
    private const float Lift = .18f;

    /// <summary>The height at which a jumping figure's disc is gone. It fades on the way there.</summary>
    private const float HighestJump = 5;

    /// <summary>
    /// Fallen figures sink into the floor. At this depth nothing is seen of them, nor of their discs.
    /// </summary>
    private const float Grave = 1;

    public static void Add(
        List<SingleObject> singles,
        EffectBatch effects,
        GridTextures grid,
        SceneView view,
        SceneLook look
    )
    {
        for (var i = 0; i < singles.Count; i++)
        {
            var item = singles[i];
            if (!item.IsSkinned || !item.Renderer.CastsShadow || HasOne(singles, i))
                continue;

            var place = item.Renderer.Transform.Position;
            var floor = grid.FloorBelow(place);
            var height = Math.Clamp((place.Y - floor) / HighestJump, 0, 1);
            var onFloor = height < 1 ? place with { Y = floor } : place;
            var mesh = item.Mesh.Mesh;
            var width = Math.Min(mesh.Max.X - mesh.Min.X, mesh.Max.Z - mesh.Min.Z);
            var scale = item.Renderer.Transform.Scale.X;
            // The disc of a figure that shrinks to nothing shrinks with it.
            var radius = width * .62f * scale + Rim * Math.Min(scale, 1);
            var sunk = Math.Clamp((floor - place.Y) / Grave, 0, 1);
            var clear = 1 - SceneInputs.FogAt(onFloor, view, look);
            var darkness =
                Darkness * (height < 1 ? 1 - height * .7f : 1) * (1 - sunk) * clear * item.Renderer.Visibility;
            effects.FloorDisc(onFloor + Vector3.UnitY * Lift, radius, new Color(0, 0, 0, darkness));
        }
    }

    /// <summary>Clothes and tools are drawn by themselves, but a figure has one shadow.</summary>
    private static bool HasOne(List<SingleObject> singles, int index)
    {
        if (singles[index].Renderer is not SkinnedRenderer { Animator: { } animator })
            return false;

        for (var i = 0; i < index; i++)
            if (singles[i].Renderer is SkinnedRenderer other && other.Animator == animator && other.CastsShadow)
                return true;
        return false;
    }
}
