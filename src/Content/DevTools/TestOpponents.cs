/*
 * Fills one collection with the opponents that can be called in tests: the bosses on their own,
 * and a full list that ends with those same bosses. The ordinary opponents stand in rising order
 * of floor, counted from 0 to 10, and a kind may come more than once, as a variant or with the
 * strength of another floor.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Enemies;
using Torvik.DevTools.Testing;

namespace Torvik.Content.DevTools;

/// <summary>The opponents whom the testing scenes can call, by the floor where the player meets them first.</summary>
[Content]
public static class TestOpponents
{
    public static EnemiesCollection Everybody =>
        Assets.Asset<EnemiesCollection>(all =>
        {
            // Has to be set before List, which spreads this collection into its end. The bosses
            // there are the same references, so a new boss needs an entry only here.
            all.Bosses =
            [
                KingUbbo.Template,
                Bailiff.Template,
                UncleSump.Template,
                MissTangle.Template,
                HeadOfHeating.Template,
                Auditor.Template,
                GrandUsher.Template,
                AuntBilge.Template,
                MrsAshworth.Template,
            ];
            // The number is passed to the opponent's own factory, so moving an entry within the
            // list does not change its floor. Move it along with the number to keep the order.
            all.List =
            [
                Nibs.OnFloor(0),
                Damps.OnFloor(0),
                Damps.AtTheJam(0),
                BigStamps.OnFloor(0),
                Staplers.OnFloor(1),
                Shredders.OnFloor(1),
                Strongboxes.OnFloor(1),
                Gnaws.OnFloor(1),
                Couriers.OnFloor(2),
                Bouncers.OnFloor(2),
                Stampers.OnFloor(2),
                SergeantBolts.OnFloor(2),
                NightStaff.SergeantOnFloor(2),
                Damps.OnFloor(3),
                Clippers.OnFloor(3),
                Trolleys.OnFloor(3),
                Trolleys.AloneOnFloor(3),
                Inkwells.OnFloor(3),
                AuntieMoulds.OnFloor(3),
                Paperweights.OnFloor(4),
                SmallPrints.OnFloor(4),
                SmallPrints.BoldOnFloor(4),
                SuggestionBoxes.OnFloor(4),
                RedTapers.OnFloor(4),
                Cinders.OnFloor(5),
                Stokers.OnFloor(5),
                Cutters.OnFloor(5),
                NumberOnes.OnFloor(5),
                SnowClerks.OnFloor(6),
                PaperMills.OnFloor(6),
                ColdCallers.OnFloor(6),
                Inspectors.OnFloor(7),
                Staplers.HeavyOnFloor(7),
                LetterOpeners.OnFloor(7),
                CountingEngines.OnFloor(7),
                TeamLeaders.OnFloor(8),
                NightChemists.OnFloor(9),
                NightStaff.ChemistOnFloor(9),
                Forecasters.OnFloor(9),
                Cinders.SecretaryOnFloor(10),
                MrPinches.OnFloor(10),
                .. all.Bosses,
            ];
        });
}
