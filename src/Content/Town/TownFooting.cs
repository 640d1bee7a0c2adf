using Torvik.Hero.Presence;

namespace Torvik.Content.Town;

/// <summary>Lets steps in the town sound of grass, paths, the brook and the bridge over it.</summary>
public sealed class TownFooting : Component, IFooting
{
    private const float Wet = -.8f;

    public Footing At(Vector3 place)
    {
        var at = place.AsXZ();
        if (TownPlan.BrookAt(at) > Wet)
            return TownPlan.IsOnBridge(at) ? Footing.Stone : Footing.Water;
        return TownPlan.IsGreen(at) ? Footing.Grass
            : TownPlan.IsTrodden(at) ? Footing.Gravel
            : Footing.Stone;
    }
}
