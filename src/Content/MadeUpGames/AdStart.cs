/*
 * Hands the phone the ids of all made-up games and the drawing of their icons before the first
 * scene, and afterwards adds the theatre and the banner to the active scene and has the scenes
 * keep them.
 */
using Device;
using Torvik.Hero.Controls;

namespace Torvik.Content.MadeUpGames;

/// <summary>Gives the phone's advertising networks something to show, and a place for it.</summary>
public sealed class AdStart : StartHook
{
    public override void BeforeFirstScene()
    {
        Handset.Current.AdDisplay.Creatives = [.. MadeUpGame.All.Select(static game => game.Id)];
        Handset.Current.Promotion.DrawIcon = AdPieces.DrawIcon;
    }

    public override void AfterFirstScene()
    {
        var scenes = Game.Current.Scenes;
        scenes.Keep(
            scenes.Active.Add(
                new GameObject("Advertisements")
                {
                    new AdTheatre(),
                    new GameObject("Banner") { new AdBanner(), new WalkThrough() },
                }
            )
        );
    }
}
