/*
 * Builds the market's till as one object tree, with its fighting look, its end scene and the
 * components that switch between them. Till makes the whole and the battered till, the camera and
 * the point it looks at, then calls End, which binds that same camera and point to a timeline and
 * gives back its player for the cutscene. End makes its own register, drawer and receipt, so the
 * scene doesn't depend on the state of the pieces used in play. Rolling works out the coin's path
 * for that timeline. The time constants are shared by the tracks, the signals and the coin, so
 * moving one moves picture and sound together.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Lighting;
using Torvik.Content.Sounds;
using Torvik.Multiplayer;
using Torvik.Places;

namespace Torvik.Content.Matches;

/// <summary>The till of the market as a whole: lit, battered, and how it makes its last sale.</summary>
[Content]
public static class Tills
{
    /// <summary>The part of its health at which the crank comes off.</summary>
    private const float CrankHolds = .85f;

    /// <summary>
    /// Times on the end's timeline. The drawer's track runs to .62 and must be over before the
    /// burst; the last movement ends at CoinFalls + .6 = 5.2, which must stay below Ends.
    /// </summary>
    private const double Bursts = 1.9;
    private const double FlagRises = 2.7;
    private const double CoinRolls = 2.1;
    private const double CoinFalls = 4.6;
    private const double Ends = 6.4;

    private static readonly Color LampGold = Color.Hex(0xFFB45A);
    /// <summary>
    /// The camera goes lower and farther back, from z 18.5 to 22.5, because the coin comes to rest
    /// at z 8.8, well in front of the till.
    /// </summary>
    private static readonly Vector3 EyeBefore = new(2.6f, 8.4f, 18.5f);
    private static readonly Vector3 EyeAfter = new(1.4f, 6.6f, 22.5f);

    /// <summary>The place where the last coin comes to rest.</summary>
    private static readonly Vector3 CoinPlace = new(.1f, .09f, 8.8f);

    /// <summary>
    /// The place at which the camera looks afterwards. It is high enough over the coin for players there to be seen
    /// below the match's closing words.
    /// </summary>
    private static readonly Vector3 LookAfter = CoinPlace + new Vector3(0, 2.2f, 0);

    /// <summary>The till. Its customers stand along its own z.</summary>
    public static GameObject Till()
    {
        // There are two cranks at the same place: this one is fixed to the whole till, and the
        // loose one has a body and a collider but starts inactive. Both go to the thrower at the
        // end of this method.
        var crank = BesiegedParts.Piece("Crank", TillModels.Crank, TillModels.CrankPlace);
        var looseCrank = LooseCrank();
        var whole = new GameObject("Whole")
        {
            BesiegedParts.Piece("Register", TillModels.Register, TillModels.OnCounter),
            BesiegedParts.Piece("Drawer", TillModels.Drawer, TillModels.DrawerPlace),
            crank,
        };
        // The same drawer model as in the whole till, only pushed aside, down and outwards, so
        // that it hangs out of the register.
        var battered = new GameObject("Battered", active: false)
        {
            BesiegedParts.Piece("Register", TillModels.Battered, TillModels.OnCounter),
            BesiegedParts.Piece("Drawer", TillModels.Drawer, TillModels.DrawerPlace + new Vector3(.2f, -.1f, .7f)),
            BesiegedParts.Piece("Receipt", TillModels.Receipt, new(-.9f, 0, 0)),
        };
        var smoke = BesiegedParts.Smoke(TillModels.OnCounter + new Vector3(0, 2.4f, 0));
        // Holds only what belongs to the till in play. The counter and the collider sit on the
        // till itself, so the end scene, which has no counter of its own, still has one to stand
        // on.
        var model = new GameObject("Gameplay model")
        {
            whole,
            battered,
            smoke,
            Lamps.Lamp(new(0, 7, 1), LampGold, brightness: 4, range: 19, flicker: .03f),
        };
        // Starts at the first key of the "Look" track, as the camera below starts at that of the
        // "Camera" track, so neither jumps when the timeline takes over.
        var look = new GameObject("Look", at: new(0, 2.6f, 1));
        var view = new GameObject("End camera", at: EyeBefore)
        {
            new VirtualCamera { Priority = -1, LookAt = look.Transform }.As(out var eye),
        };
        // Comes after the camera and its target, since the tracks are bound to them, and before
        // the till, whose cutscene needs the player.
        var end = End(view, look, out var last);
        var till = new GameObject("Till")
        {
            new MeshRenderer { Model = TillModels.Counter },
            new CapsuleCollider { Radius = 3, Height = 8 },
            new ContactShade { Radius = 3.2f },
            model,
            looseCrank,
            end,
            look,
            view,
            Lamps.Shine(new(2, 8, 7), Color.Hex(0x9FB4FF), brightness: 6, range: 17).As(out var light),
            new Besieged
            {
                Whole = whole,
                Battered = battered,
                Smoke = smoke,
            },
            new NexusDestroyCutscene
            {
                NexusGameplayModel = model,
                PlayableDirector = last,
                VirtualCamera = eye,
                CutsceneLight = light.Off(),
            },
        }.AsNexus(Nexuses.Usual, team: 0, girth: 3);
        // Added last because it looks up the health on the finished till. The threshold is a whole
        // number: with a full health of 1000 it would be 850.
        return till.With(
            new ThrowObjectBasedOnHealthAmount
            {
                Health = till.Need<LegacyHealth>(),
                PhysicObjects =
                [
                    new(
                        looseCrank.Need<Rigidbody>(),
                        looseCrank.Need<Collider>(),
                        crank,
                        (int)(Nexuses.Usual.MaxHealth * CrankHolds)
                    ),
                ],
            }
        );
    }

    /// <summary>The crank as it flies.</summary>
    private static GameObject LooseCrank() =>
        new("Loose crank", at: TillModels.CrankPlace, layer: WorldLayers.Ore, active: false)
        {
            new MeshRenderer { Model = TillModels.Crank },
            new SphereCollider { Radius = .3f },
            new Rigidbody(),
        };

    /// <summary>
    /// The end of the till. It rings, everything comes out, and one coin rolls to the players who tried to save it.
    /// </summary>
    private static GameObject End(GameObject view, GameObject look, out TimelinePlayer player)
    {
        player = new TimelinePlayer { Wrap = Wrap.Hold };
        // The battered model, as the till is beaten by now. It trembles until the burst, when the
        // wreck takes its place.
        var register = BesiegedParts.Piece("Register", TillModels.Battered, TillModels.OnCounter);
        var drawer = BesiegedParts.Piece("Drawer", TillModels.Drawer, TillModels.DrawerPlace);
        var wreck = BesiegedParts.Piece("Wreck", TillModels.Wreck, TillModels.OnCounter);
        var flag = BesiegedParts.Piece("Last flag", TillModels.LastFlag, TillModels.OnCounter);
        var receipt = BesiegedParts.Piece("Receipt", TillModels.Receipt, new(-1.2f, 0, 0));
        // Its place here doesn't matter: it becomes active at CoinRolls, the time of the first key
        // in Rolling.
        var coin = BesiegedParts.Piece("Last coin", TillModels.LastCoin, default);
        var blast = BesiegedParts.Blast(Color.Hex(0xFFD070));
        var burst = new GameObject("Burst", at: TillModels.OnCounter + new Vector3(0, 1, 0))
        {
            blast,
            BesiegedParts.Cloud(),
            BesiegedParts.Pages(46),
            BesiegedParts.Coins(40),
        };
        // A second, smaller lot of coins, apart from the burst. It sits in front of the drawer and
        // starts at .5, just as the drawer slides out.
        var pour = BesiegedParts.Coins(16);
        pour.Transform.LocalPosition = TillModels.DrawerPlace + new Vector3(0, .4f, 1.2f);
        var end = new GameObject("End", active: false)[register, drawer, wreck, flag, receipt, coin, burst, pour];
        end.Add(player);
        // Active from Bursts + .3 = 2.2, so the flash comes first. Exposure is scaled from what
        // the place has, while saturation is set outright.
        var dark = new GameObject("Dark", active: false)
        {
            new LookWhileActive
            {
                Change = static night => night with { Exposure = night.Exposure * .62f, Saturation = .8f },
            },
        };
        end.Add(dark);
        end.Add(GameSounds.Notice.ToObject(out var bell));
        end.Add(GameSounds.CoinsPour.ToObject(out var coins));
        end.Add(GameSounds.Explosion.ToObject(out var bang));
        end.Add(GameSounds.Coin.ToObject(out var tink));
        var pouring = pour.Need<ParticleSystem>();
        // Tracks with after: false hide their piece once its span is over; those with after: true
        // leave it, which together with Wrap.Hold keeps the wreck, flag and coin in sight after
        // the end. The flag is kept at .05 of its height until it appears at 2.7, and is full size
        // at 3.4.
        player.Timeline = new Timeline(Ends)
        {
            new ActivationTrack("Register", register, after: false) { { 0, Bursts } },
            new ActivationTrack("Drawer", drawer, after: false) { { 0, Bursts } },
            new ActivationTrack("Wreck", wreck, after: true) { { Bursts, Ends } },
            new ActivationTrack("Receipt", receipt, after: true) { { Bursts, Ends } },
            new ActivationTrack("Last flag", flag, after: true) { { FlagRises, Ends } },
            new ActivationTrack("Last coin", coin, after: true) { { CoinRolls, Ends } },
            new ActivationTrack("Dark", dark, after: true) { { Bursts + .3, Ends } },
            // Everybody looks at the till. Then everybody looks at the coin.
            new TransformTrack("Camera", view) { { CoinRolls + .6, EyeBefore }, { CoinFalls + .6, EyeAfter } },
            new TransformTrack("Look", look) { { CoinRolls + .6, new(0, 2.6f, 1) }, { CoinFalls, LookAfter } },
            BesiegedParts.Trembling("Register", register, Bursts),
            new TransformTrack("Drawer", drawer)
            {
                { .5, TillModels.DrawerPlace },
                { .62, TillModels.DrawerPlace + new Vector3(0, 0, 1.5f), default, E.Out },
            },
            new ValueTrack<GameObject>(
                "Last flag",
                static (thing, size) => thing.Transform.LocalScale = new(1, size, 1),
                flag
            )
            {
                { 0, FlagRises, .05f, .05f },
                { FlagRises, FlagRises + .7, .05f, 1, E.Back },
            },
            Rolling(coin),
            new SignalTrack
            {
                { 0, bell.PlaySound },
                { .5, pouring.Play },
                { .5, coins.PlaySound },
                { Bursts, blast.Play },
                { Bursts, bang.PlaySound },
                { Bursts, static () => CameraRig.Main?.Shake(4, .6f) },
                { CoinFalls, tink.PlaySound },
            },
        };
        return end;
    }

    /// <summary>The way of the coin: off the counter, round in a bow, and flat.</summary>
    private static TransformTrack Rolling(GameObject coin)
    {
        const int Steps = 30;
        // The height of the coin's middle while it rolls on its edge.
        const float Radius = .54f;
        // Keep this whole: the turning then ends at a multiple of 360 degrees, which matches the 0
        // in the closing key.
        const float Turns = 4;
        const float Fall = .2f;

        var track = new TransformTrack("Last coin", coin);
        // Both ends count, so there are 31 keys, and the last one stands exactly over CoinPlace.
        for (var i = 0; i <= Steps; i++)
        {
            // The share of the way, from 0 to 1; without the cast it would be 0 until the last
            // step. At .1 the coin still has three quarters of the counter's height, and at .2 it
            // touches the ground, where the sine also starts from 0, so the two formulas meet. The
            // bounces shrink, from about .33 at .35 to about .08 at .6, and from .72 on the coin
            // stays down.
            var part = i / (float)Steps;
            // Down from the counter, then two bounces.
            var height =
                part < Fall
                    ? TillModels.OnCounter.Y * (1 - part * part / (Fall * Fall))
                    : MathF.Abs(MathF.Sin((part - Fall) * 10)) * .9f * MathF.Max(0, .72f - part);
            // 0 at both ends and 1 in the middle, so the bow shifts neither start nor finish.
            // Halfway the coin is at x 2.65 and z 5.6.
            var bow = MathF.Sin(part * MathF.PI);
            var place = new Vector3(
                CoinPlace.X * part + bow * 2.6f,
                Radius + height,
                2.4f + part * (CoinPlace.Z - 2.4f)
            );
            track.Add(
                CoinRolls + part * (CoinFalls - CoinRolls),
                place,
                new(part * Turns * 360, 50 - part * 130, 0),
                E.Lin
            );
        }
        // The coin tips over on the spot: it keeps the heading of -80 degrees reached by the last
        // step, and its middle sinks from .54 to .09. It lies flat at 5.0, shortly after the sound
        // at CoinFalls.
        track.Add(CoinFalls + .4, CoinPlace, new(0, -80, 90), E.In);
        return track;
    }
}
