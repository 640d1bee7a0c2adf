/*
 * Drives an on-screen joystick with a simulated mouse and checks what the movement action reads
 * from it. Each test builds its scene through Place, sets the mouse on InputState and then steps
 * the game, since only a step carries the new input to the stick. The movement action has to be
 * enabled before it is read, and the holder's canvas group alpha tells whether the stick is on
 * show.
 */
using Torvik.Controls;
using Torvik.Hero.Controls;
using static Kits.Ui;

namespace Torvik.Content.Hero.Tests;

public sealed class JoystickTests
{
    [Fact]
    public void TheStickAppearsUnderTheFingerAndGoesWithIt()
    {
        using var game = new TestGame();
        var movement = MainInput.Current.Player.Movement;
        movement.Enable();
        var root = Place(game);
        game.Step();
        Assert.Equal(0, root.JoystickHolderCanvasGroup.Alpha);

        // The press sets the stick's rest point, so it shows at once but reads zero until the
        // mouse moves away from it.
        InputState.Current.MoveMouse(new(300, 400));
        InputState.Current.Press(MouseButton.Left);
        game.Step();
        Assert.Equal(1, root.JoystickHolderCanvasGroup.Alpha);
        Assert.Equal(default, movement.ReadVector());

        // A drag of 200 from the press goes far past the stick's size of 120, and the reading
        // stops at 1 instead of growing with the distance.
        InputState.Current.MoveMouse(new(500, 400));
        game.Step();
        game.Step();
        Assert.Equal(1, movement.ReadVector().X, 2);

        InputState.Current.Release(MouseButton.Left);
        game.Step();
        game.Step();
        Assert.Equal(default, movement.ReadVector());
        Assert.Equal(0, root.JoystickHolderCanvasGroup.Alpha);
    }

    [Fact]
    public void SwitchingTheAreaOffLetsGoOfTheStick()
    {
        using var game = new TestGame();
        var movement = MainInput.Current.Player.Movement;
        movement.Enable();
        var root = Place(game);
        game.Step();
        InputState.Current.MoveMouse(new(300, 400));
        InputState.Current.Press(MouseButton.Left);
        game.Step();
        // Screen y falls from 400 to 200 while the reading is +1, so a smaller screen y means up.
        InputState.Current.MoveMouse(new(300, 200));
        game.Step();
        game.Step();
        Assert.Equal(1, movement.ReadVector().Y, 2);

        // The button is still held here, so the reading can only drop to zero because the area was
        // switched off.
        root.GameObject.Active = false;
        game.Step();

        Assert.Equal(default, movement.ReadVector());
    }

    [Fact]
    public void APlayerWhoDragsAcrossATalkWalksOnWhenItsLineChangesAndPressesNothing()
    {
        using var game = new TestGame();
        var movement = MainInput.Current.Player.Movement;
        movement.Enable();
        Place(game);
        var clicks = 0;
        var line = new GameObject("Line") { new Image { TakesPointer = true } }
            .Fill()
            .OnClick(() => clicks++);
        game.Add(
            new GameObject("Talk")
            {
                new Canvas { Order = 1 },
                new GameObject("Area") { new WalkThrough(), line }.Fill(),
            }
        );
        game.Step();

        // A shift of 10 still counts as a tap: no movement, and the click arrives on release.
        Press(new(300, 400), new(310, 400));
        Assert.Equal(default, movement.ReadVector());
        Release();
        Assert.Equal(1, clicks);

        // A shift of 200 is a drag, so the release further down must leave the count at 1.
        Press(new(300, 400), new(500, 400));
        Assert.Equal(1, movement.ReadVector().X, 2);
        // The line goes while it lies under a held press, and the drag must outlive it.
        line.Destroy();
        game.Step();
        Assert.Equal(1, movement.ReadVector().X, 2);
        Release();
        Assert.Equal(default, movement.ReadVector());
        Assert.Equal(1, clicks);

        void Press(Vector2 from, Vector2 to)
        {
            InputState.Current.MoveMouse(from);
            InputState.Current.Press(MouseButton.Left);
            game.Step();
            InputState.Current.MoveMouse(to);
            game.Step();
            game.Step();
        }

        void Release()
        {
            InputState.Current.Release(MouseButton.Left);
            game.Step();
            game.Step();
        }
    }

    private static JoystickRoot Place(TestGame game)
    {
        var joystick = new GameObject("Joystick").Size(120);
        var root = new JoystickRoot { Joystick = joystick, JoystickHolderCanvasGroup = new CanvasGroup() };
        game.Add(
            new GameObject("Canvas")
            {
                new Canvas(),
                new GameObject("Area")
                {
                    new Image { TakesPointer = true },
                    root,
                    new GameObject("Holder") { root.JoystickHolderCanvasGroup, joystick },
                }.Fill(),
            }
        );
        return root;
    }
}
