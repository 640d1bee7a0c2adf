/*
 * Maps models that lie on the ground to the footing they give and the size of the ground they
 * cover. Gather fills the table once, when the class is first used, and Find only reads it after
 * that, making a new patch on each successful lookup. A model without an entry gives null, so a
 * prop that is to be felt needs an entry here.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Matches;
using Torvik.Content.Models;
using Torvik.Hero.Presence;

namespace Torvik.Content.Floors;

/// <summary>Props that lie on the ground and are walked over, and how they feel under boots.</summary>
internal static class TroddenProps
{
    private static readonly Dictionary<Model, (Footing Footing, Vector2 Size)> All = Gather();

    /// <returns>Null for props that stand or are too small to be felt.</returns>
    public static FootingPatch? Find(Model model) =>
        All.TryGetValue(model, out var found) ? new FootingPatch { Footing = found.Footing, Size = found.Size } : null;

    private static Dictionary<Model, (Footing, Vector2)> Gather()
    {
        var all = new Dictionary<Model, (Footing, Vector2)>
        {
            // A size with one number is a square: new(28) is 28 by 28. Entries are set by key, so
            // a model listed twice keeps the later entry and does not throw.
            [CaveMachines.Bridge] = (Footing.Wood, new(3.8f, 9.9f)),
            [BallroomProps.DanceFloor] = (Footing.Wood, new(28)),
            [BallroomProps.Buttons] = (Footing.Metal, new(2)),
            [CountingHouse.Carpet] = (Footing.Carpet, new(9.6f)),
            [OldCrown.Runner] = (Footing.Carpet, new(3.6f, 6.5f)),
            [BedroomProps.Rug] = (Footing.Carpet, new(24)),
            [OldCrown.SandDrift] = (Footing.Gravel, new(3.4f)),
            [BoardProps.Table] = (Footing.Wood, new(46)),
            [Cistern.Drains[0]] = (Footing.Metal, new(2.6f)),
            [Cistern.Drains[1]] = (Footing.Metal, new(5.6f, 1)),
            [Cistern.Drains[2]] = (Footing.Metal, new(2)),
            [Cistern.Puddle] = (Footing.Water, new(3.6f, 2.4f)),
            [PostGallery.LetterDrift] = (Footing.Paper, new(3.6f)),
            [PostGallery.LetterDriftLow] = (Footing.Paper, new(2.8f)),
            [PostGallery.Letters] = (Footing.Paper, new(1.2f)),
            [Drains.Duckboards] = (Footing.Wood, new(4.1f, 9.8f)),
            [Drains.Grating] = (Footing.Metal, new(5)),
            [Records.LooseFiles] = (Footing.Paper, new(2.4f)),
            [BoilerFloor.EmberGrate] = (Footing.Metal, new(2.6f)),
            [ColdFloor.Carpet] = (Footing.Carpet, new(2.5f, 4.9f)),
            [MatchWays.DrainLid] = (Footing.Metal, new(2.2f)),
        };
        // The drains above go in by index because their sizes differ. Here one size serves a whole
        // set, so a model added to the set is covered too.
        foreach (var river in CountingHouse.ButtonRiver)
            all[river] = (Footing.Metal, new(2.4f, 8.4f));
        foreach (var parquet in Records.Parquet)
            all[parquet] = (Footing.Wood, new(4));
        // The size comes from the floor's own constant, so the patches follow when the plates
        // change.
        foreach (var plate in BoilerFloor.Plates)
            all[plate] = (Footing.Metal, new(BoilerFloor.PlateSize));
        foreach (var drift in Ice.Drifts)
            all[drift] = (Footing.Snow, new(4.6f, 3.2f));
        foreach (var carpet in RepossessionYard.Carpets)
            all[carpet] = (Footing.Carpet, new(4.9f, 3));
        return all;
    }
}
