/*
 * Puts together the stove that one side of a match must keep alive, and the six seconds in which
 * it perishes. Stove builds the living model, the washing and the components for fighting and for
 * the cutscene; End builds a second, inactive set of stove, kettle and wreck, with a timeline that
 * moves them. The washing is shared: it hangs there during the match, and the timeline lets the
 * same object fall. So it is placed first, then End is built, and the tint comes last.
 */
using Oskel;
using Torvik.Content.Lighting;
using Torvik.Content.Sounds;
using Torvik.Multiplayer;
using Torvik.Places;

namespace Torvik.Content.Matches;

/// <summary>The stove of a garden, with the washing of its house behind it: lit, battered, and out for good.</summary>
[Content]
public static class Stoves
{
    /// <summary>
    /// Seconds from the start of the end. The tracks rely on this order: the kettle is at its
    /// highest .9 after the burst, at 2.6, just as the washing begins to fall, and its last hop is
    /// over at 4.9, before the timeline is.
    /// </summary>
    private const double Bursts = 1.7;
    private const double WashingFalls = 2.6;
    private const double KettleLands = 4.4;
    private const double Ends = 6;
    private const float KettleHeight = 17;

    private static readonly Color Fire = Color.Hex(0xFF9A4A);

    /// <summary>
    /// The colour of the steam. Plain white would blaze in daylight with a graphics card, and hide players in it.
    /// </summary>
    public static readonly Color Vapour = Color.Hex(0xDCE2EA).WithAlpha(.6f);

    /// <summary>World units from the stove, towards the outside of its garden.</summary>
    private static readonly Vector3 WashingPlace = new(8.2f, 0, -1.6f);

    public static GameObject Round() => Stove(Garden.Round);

    public static GameObject Pointed() => Stove(Garden.Pointed);

    /// <summary>The stove. Its door looks along its own z.</summary>
    private static GameObject Stove(Garden garden)
    {
        var (model, worn) = garden.IsRound
            ? (StoveModels.Round, StoveModels.RoundBattered)
            : (StoveModels.Pointed, StoveModels.PointedBattered);
        var whole = BesiegedParts.Piece("Whole", model, default);
        var battered = BesiegedParts.Piece("Battered", worn, default).Off();
        whole.Tag = battered.Tag = SeeThrough.StaysPlain;
        var smoke = BesiegedParts.Smoke(new(0, 4, 0));
        var gameplay = new GameObject("Gameplay model")
        {
            whole,
            battered,
            smoke,
            BesiegedParts.Piece("Kettle", StoveModels.Kettle, StoveModels.KettlePlace),
            new GameObject("Steam", at: new(0, 8.2f, -1)) { Steam() },
            Lamps.Lamp(StoveModels.FirePlace, Fire, brightness: 5, range: 9),
        };
        // Side decides where the washing hangs: 1 gives x -8.2, and -1 gives 8.2. The place must
        // be set before End is called, which reads it for the keys of the fall.
        var washing = BesiegedParts.Piece(
            "Washing",
            WashingModels.Laundry,
            WashingPlace with
            {
                X = -garden.Side * WashingPlace.X,
            }
        );
        var end = End(worn, washing, out var player);
        // The players who have lost stand beside the stove, and are seen from head to foot.
        var view = MatchViews.Eye("End camera", new(-garden.Side, 9, 24), new(-garden.Side, 1.8f, 0), out var eye);
        // The girth that enemies reckon with is the collider's radius, 2.9: keep the two alike, or
        // they stop short of the wall or push against it. Nexuses.Against makes AsNexus choose the
        // controller for matches against each other.
        var stove = new GameObject("Stove")
        {
            new CapsuleCollider { Radius = 2.9f, Height = 8 },
            new ContactShade { Radius = 2.4f },
            gameplay,
            washing,
            end,
            view,
            Lamps.Shine(new(0, 8, 6), Color.Hex(0xFFE0B0), brightness: 2, range: 12).As(out var light),
            new Besieged
            {
                Whole = whole,
                Battered = battered,
                Smoke = smoke,
            },
            new NexusDestroyCutscene
            {
                NexusGameplayModel = gameplay,
                PlayableDirector = player,
                VirtualCamera = eye,
                CutsceneLight = light.Off(),
            },
        }.AsNexus(Nexuses.Against, garden.Team, girth: 2.9f);
        // Must come last, as it gathers the renderers that are there at this moment. Inactive ones
        // have to count too: the battered stove and the parts of the end are still off, and would
        // otherwise miss the colour of their side.
        stove.Add(new TeamTint { Renderers = stove.GetAllInChildren<MeshRenderer>(inactive: true) });
        return stove;
    }

    private static ParticleSystem Steam() =>
        new()
        {
            Loops = true,
            Rate = 2.6f,
            Prewarm = 2,
            Lifetime = (1.6f, 2.6f),
            Speed = (.2f, .5f),
            Gravity = -1.5f,
            Size = (.6f, 1),
            SizeOverLife = static age => .5f + age * 1.3f,
            Color = Vapour,
            MaxCount = 12,
        };

    /// <summary>
    /// The end of a stove. The kettle has always wanted to see the village from above. Then, for all to see, the
    /// washing falls down.
    /// </summary>
    private static GameObject End(Model worn, GameObject washing, out TimelinePlayer player)
    {
        player = new TimelinePlayer { Wrap = Wrap.Hold };
        var stove = BesiegedParts.Piece("Stove", worn, default);
        var kettle = BesiegedParts.Piece("Kettle", StoveModels.Kettle, StoveModels.KettlePlace);
        var wreck = BesiegedParts.Piece("Wreck", StoveModels.Wreck, default);
        var blast = BesiegedParts.Blast(Color.Hex(0xFFB060));
        var burst = new GameObject("Burst", at: new(0, 2, 0)) { blast, BesiegedParts.Cloud(), BesiegedParts.Pages(34) };
        // Waits for the signal at .05 and then lasts as long as Bursts, so the steam ends just
        // after the stove is gone.
        var whistle = new ParticleSystem
        {
            PlaysAtOnce = false,
            Rate = 26,
            Duration = (float)Bursts,
            Shape = new Cone(8, .1f),
            Lifetime = (.4f, .7f),
            Speed = (5, 8),
            Drag = 2,
            Size = (.2f, .4f),
            SizeOverLife = static age => .6f + age * 1.6f,
            Color = Color.White.WithAlpha(.7f),
            MaxCount = 40,
        };
        var end = new GameObject("End", active: false)[stove, kettle, wreck, burst];
        end.Add(
            new GameObject("Whistle", StoveModels.KettlePlace + new Vector3(-.7f, .8f, 0), new(-60, -90, 0)) { whistle }
        );
        end.Add(player);
        end.Add(GameSounds.Portal.ToObject(out var song));
        end.Add(GameSounds.Explosion.ToObject(out var bang));
        end.Add(GameSounds.ItemLands.ToObject(out var flop));
        end.Add(GameSounds.PanBong.ToObject(out var bong));
        // Stove and wreck change places at 1.7, in the moment of the blast. The washing keeps its
        // place and turns about x: upright until 2.6, down to 82 degrees at 3.4, back to 74 at 3.6
        // and to rest at 84 at 3.8. Its sound belongs to the first blow at 3.4, so signal and key
        // must move together; the same goes for the kettle's bong at 4.4.
        player.Timeline = new Timeline(Ends)
        {
            new ActivationTrack("Stove", stove, after: false) { { 0, Bursts } },
            new ActivationTrack("Wreck", wreck, after: true) { { Bursts, Ends } },
            BesiegedParts.Trembling("Stove", stove, Bursts),
            Flight(kettle),
            new TransformTrack("Washing", washing)
            {
                { WashingFalls, washing.Transform.LocalPosition, new(0, 0, 0) },
                { WashingFalls + .8, washing.Transform.LocalPosition, new(82, 0, 0), E.In },
                { WashingFalls + 1, washing.Transform.LocalPosition, new(74, 0, 0), E.Out },
                { WashingFalls + 1.2, washing.Transform.LocalPosition, new(84, 0, 0), E.In },
            },
            new SignalTrack
            {
                { .05, whistle.Play },
                { .05, song.PlaySound },
                { Bursts, blast.Play },
                { Bursts, bang.PlaySound },
                { Bursts, static () => CameraRig.Main?.Shake(4, .6f) },
                { WashingFalls + .8, flop.PlaySound },
                { KettleLands, bong.PlaySound },
            },
        };
        return end;
    }

    /// <summary>
    /// The kettle rises by KettleHeight, ever slower, and falls ever faster to its seat; a hop of
    /// .9 then ends lower and further forward, tipped over by 96 degrees. The turn about y runs on
    /// past 360 to 400, because a 20 in place of 380 would spin it backwards from 350.
    /// </summary>
    private static TransformTrack Flight(GameObject kettle)
    {
        var place = StoveModels.KettlePlace;
        var seat = new Vector3(-.2f, 1.8f, .8f);
        return new TransformTrack("Kettle", kettle)
        {
            { Bursts, place, new(0, 0, 0) },
            { Bursts + .9, place + new Vector3(0, KettleHeight, 0), new(0, 170, 20), E.Out },
            { KettleLands, seat, new(0, 350, -10), E.In },
            { KettleLands + .25, seat + new Vector3(.3f, .9f, .4f), new(0, 380, 40), E.Out },
            { KettleLands + .5, new(1, 1, 2.4f), new(0, 400, 96), E.In },
        };
    }
}
