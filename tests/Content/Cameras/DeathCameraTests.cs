/*
 * Checks which camera is live, and where it stands, from the player's death until he is back.
 * Begin sets up the cameras and the player, AddFoe adds foes that can deal and take hits, and
 * AssertBetween judges whether the eye stands between the fallen and his foe. Hits are given
 * straight to the player or a foe, so no fight has to be played.
 */
using Torvik.Cameras;
using Torvik.Combat;
using Torvik.Content.Hero.Tests;
using Torvik.Hero;

namespace Torvik.Content.Cameras.Tests;

public sealed class DeathCameraTests
{
    /// <summary>
    /// Far enough from the player that the middle between them cannot be taken for either place.
    /// Its negative is the place of a second foe on the other side.
    /// </summary>
    private static readonly Vector3 PlaceOfFoe = new(20, 0, 0);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ItLooksAtTheFoeWhoFelledThePlayerUntilThePlayerIsBack(bool isShot)
    {
        using var game = new TestGame();
        var (player, eye) = Begin(game);
        var foe = AddFoe(game, PlaceOfFoe);
        var shot = game.Add(new GameObject("Shot", at: new(1, 0, 0)));
        // One point does not kill, so the death camera must not take over yet.
        player.Hittable.OnHit(new HitInfo { Amount = 1, Source = shot });
        game.Step();
        Assert.NotEqual(eye, CameraRig.Main!.Live);

        // A shot names itself as source and the foe as thrower. It lies at X = 1 and the foe at X
        // = 20, so a camera that followed the shot would miss the range in AssertBetween.
        player.Hittable.OnHit(
            isShot
                ? new HitInfo
                {
                    Amount = 1000,
                    Source = shot,
                    Thrower = foe.GameObject,
                }
                : new HitInfo { Amount = 1000, Source = foe.GameObject }
        );
        game.RunFor(.5f);
        Assert.Equal(eye, CameraRig.Main.Live);
        AssertBetween(player.Transform.Position, PlaceOfFoe, eye.Transform.Position);

        game.RunFor(3);
        // 3.5 seconds after the blow the player lives again, and another camera has to be live.
        Assert.False(player.Health.IsDead);
        Assert.NotEqual(eye, CameraRig.Main.Live);
    }

    [Fact]
    public void ItGoesOnToTheFoeWhoFellsThatOneAndStaysWhereAFoeHasVanished()
    {
        using var game = new TestGame();
        var (player, eye) = Begin(game);
        var (first, second) = (AddFoe(game, PlaceOfFoe), AddFoe(game, -PlaceOfFoe));
        player.Hittable.OnHit(new HitInfo { Amount = 1000, Source = first.GameObject });
        game.RunFor(.3f);

        // The first foe is felled in his turn, so the eye has to swing to the other side of the
        // player.
        first.OnHit(new HitInfo { Amount = 1000, Source = second.GameObject });
        game.RunFor(.3f);
        AssertBetween(player.Transform.Position, -PlaceOfFoe, eye.Transform.Position);

        // Switched off before it is moved, so the camera must keep the last place at which the foe
        // was seen and not follow it to the origin.
        second.GameObject.Active = false;
        second.Transform.Position = default;
        game.RunFor(.3f);
        AssertBetween(player.Transform.Position, -PlaceOfFoe, eye.Transform.Position);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ItLooksAtAPlayerWhoFellWithoutAFoeInSight(bool isOfSomebody)
    {
        using var game = new TestGame();
        var (player, eye) = Begin(game);
        var foe = AddFoe(game, PlaceOfFoe);
        // Inactive before the blow, so there is a source but nobody to look at. The other case has
        // no source at all.
        foe.GameObject.Active = false;

        if (isOfSomebody)
            player.Hittable.OnHit(new HitInfo { Amount = 1000, Source = foe.GameObject });
        else
            player.Health.Kill();
        game.RunFor(.3f);

        Assert.Equal(eye, CameraRig.Main!.Live);
        Assert.True(Vectors.FlatDistance(player.Transform.Position, eye.Transform.Position) < .1f);
    }

    /// <summary>Both the fallen player and his foe are in the picture.</summary>
    private static void AssertBetween(Vector3 fallen, Vector3 foe, Vector3 eye)
    {
        // With 20 metres between the two, the eye has to be 4 to 16 metres from the fallen.
        var (apart, fromFallen) = (Vectors.FlatDistance(fallen, foe), Vectors.FlatDistance(fallen, eye));
        Assert.InRange(fromFallen, apart * .2f, apart * .8f);
        // The two distances add up to the whole only on the line between them, so an eye that
        // stands aside fails.
        Assert.Equal(apart, fromFallen + Vectors.FlatDistance(eye, foe), .05f);
    }

    private static (PlayerFacade Player, VirtualCamera Eye) Begin(TestGame game)
    {
        game.Add(GameplayCameras.Cameras());
        var player = PlayerWalkTests.Place(game);
        // The camera is looked up after Cameras has been added; before that there would be none to
        // find.
        return (player, Game.Current.Scenes.Find<DeathCamera>()!.Need<VirtualCamera>());
    }

    private static LegacyHealth AddFoe(TestGame game, Vector3 at)
    {
        var health = new LegacyHealth();
        game.Add(new GameObject("Foe", at: at) { health });
        return health;
    }
}
