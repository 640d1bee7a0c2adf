using Torvik.Hero.Controls;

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

        InputState.Current.MoveMouse(new(300, 400));
        InputState.Current.Press(MouseButton.Left);
        game.Step();
        Assert.Equal(1, root.JoystickHolderCanvasGroup.Alpha);
        Assert.Equal(default, movement.ReadVector());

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
        InputState.Current.MoveMouse(new(300, 200));
        game.Step();
        game.Step();
        Assert.Equal(1, movement.ReadVector().Y, 2);

        root.GameObject.Active = false;
        game.Step();

        Assert.Equal(default, movement.ReadVector());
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
