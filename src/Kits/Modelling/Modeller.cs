using System.Runtime.CompilerServices;

namespace Kits;

/// <summary>Makes the game's models from functions that build their shapes.</summary>
public static class Modeller
{
    /// <summary>
    /// Makes a model. This is the body of a model's property: <c>public static Model Barrel { get; } =
    /// Modeller.Make(BuildBarrel);</c>. Nothing is built before the model is first drawn or asked for.
    /// </summary>
    public static Model Make(Func<Geometry> shape, Shading? shading = null, [CallerMemberName] string name = "") =>
        new(
            name,
            detail => DetailScope.Run(detail, () => MeshCache.Default.GetOrBake(name, shape(), shading ?? Shading.Prop))
        );
}
