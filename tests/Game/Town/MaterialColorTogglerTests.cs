/*
 * Checks that a roof fades to another colour and material while the player is inside a trigger,
 * and turns back when the player leaves. The player is a kinematic body moved by setting its
 * position, and the game then runs so that the trigger notices and the fade goes on.
 * EmissionStrength, 1 on the roof and 2 on the glass, tells which material is in use.
 */
using Torvik.Hero;
using Torvik.Town.Buildings;

namespace Torvik.Town.Tests;

public sealed class MaterialColorTogglerTests
{
    [Fact]
    public void ARoofIsGlassWhileThePlayerIsBelowIt()
    {
        using var game = new TestGame();
        var (roof, glass) = (new MeshRenderer(), new Surface { EmissionStrength = 2 });
        game.Add(
            new GameObject("House")
            {
                roof,
                new SphereCollider { Radius = 3, IsTrigger = true },
                new MaterialColorToggler
                {
                    Renderer = roof,
                    OffColor = Color.Black,
                    OffMaterial = glass,
                },
            }
        );
        var player = game.Add(
            new GameObject("Player", at: new(20, 0, 0), layer: PlayerFacade.BodyLayer)
            {
                new Rigidbody { Kinematic = true },
                new SphereCollider { Radius = .5f },
            }
        );
        game.RunFor(1);
        Assert.Equal((Color.White, 1f), (roof.Surface!.Color, roof.Surface.EmissionStrength));

        player.Transform.Position = default;
        game.RunFor(.3f);
        // After .3 seconds the colour is on its way from white to black, and after .8 it has
        // arrived.
        Assert.InRange(roof.Surface.Color.R, .2f, .8f);
        game.RunFor(.5f);
        Assert.Equal((Color.Black, 2f), (roof.Surface.Color, roof.Surface.EmissionStrength));
        // The fade must colour a copy, as the glass may be shared by other roofs.
        Assert.Equal(Color.White, glass.Color);

        // A player who is outside again before the glass has changed never sees it.
        player.Transform.Position = new(20, 0, 0);
        game.RunFor(1);
        player.Transform.Position = default;
        // Too short for the fade to get to the glass, so leaving now has to call the change off.
        // Otherwise the emission would end at 2.
        game.RunFor(.05f);
        player.Transform.Position = new(20, 0, 0);
        game.RunFor(1);
        Assert.Equal((Color.White, 1f), (roof.Surface!.Color, roof.Surface.EmissionStrength));
    }
}
