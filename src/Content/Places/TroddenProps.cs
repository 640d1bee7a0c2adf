using Torvik.Content.Models;
using Torvik.Hero.Presence;

namespace Torvik.Content.Places;

/// <summary>Props that lie on the ground and are walked over, and what they are like to boots.</summary>
static class TroddenProps
{
    private static readonly Dictionary<Model, (Footing Footing, Vector2 Size)> All = Gather();

    /// <returns>Null for what stands or is too small to be felt.</returns>
    public static FootingPatch? Find(Model model) =>
        All.TryGetValue(model, out var found) ? new FootingPatch { Footing = found.Footing, Size = found.Size } : null;

    private static Dictionary<Model, (Footing, Vector2)> Gather()
    {
        var all = new Dictionary<Model, (Footing, Vector2)>
        {
            [CaveMachines.Bridge] = (Footing.Wood, new(3.8f, 9.9f)),
            [PostGallery.LetterDrift] = (Footing.Paper, new(3.6f)),
            [PostGallery.LetterDriftLow] = (Footing.Paper, new(2.8f)),
            [PostGallery.Letters] = (Footing.Paper, new(1.2f)),
        };
        foreach (var carpet in RepossessionYard.Carpets)
            all[carpet] = (Footing.Carpet, new(4.9f, 3));
        return all;
    }
}
