/*
 * Tests the window in which a player chooses a name and a picture, first through its views and
 * then by keys and gamepad alone. Both tests build the window, show it a face and listen to
 * Wished, which must stay silent until the player keeps the choice or leaves.
 */
using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.Content.Matches.Tests;

public sealed class FaceWindowTests
{
    [Fact]
    public void WhatIsChosenCountsOnceItIsKeptAndNobodyIsWithoutAName()
    {
        using var game = new TestGame();
        var window = game.Add(FaceWindow.Build(out var page));
        PlayerFace? kept = null;
        page.Wished += face => kept = face;
        page.Show(new(new PlayerFace("Ada", 2, IsMe: true)));
        game.Step();
        var (names, pictures) = (window.GetInChildren<ChangeNameView>()!, window.GetInChildren<ChangeAvatarView>()!);
        Assert.Equal(("Ada", 2), (names.NickName, pictures.Selected));

        // A name of nothing but spaces can't be kept; drawing one makes the button usable again.
        names.NameField.Text = "  ";
        Assert.False(names.KeepButton.IsInteractable);
        names.DrawName();
        Assert.True(names.KeepButton.IsInteractable);
        pictures.Select(5);
        Assert.Null(kept);

        names.KeepButton.Clicked.Raise();
        // The drawn name isn't known beforehand, so it is read back from the view.
        Assert.Equal(new PlayerFace(names.NickName, 5, IsMe: true), kept);
    }

    [Fact]
    public void TheNameIsEnteredAndLeftByKeysOrGamepadAlone()
    {
        using var game = new TestGame();
        var window = game.Add(FaceWindow.Build(out var page));
        var isLeft = false;
        page.Wished += _ => isLeft = true;
        page.Show(new(new PlayerFace("Ada", 2, IsMe: true)));
        game.Step();
        var keys = window.GetInChildren<ButtonFocus>()!;
        // Twenty presses are the limit, so the test fails instead of hanging if Tab never reaches
        // the field.
        for (var i = 0; i < 20 && keys.Chosen is not InputField; i++)
            Press(Key.Tab);

        Press(Key.Enter);
        Assert.True(InputState.Current.IsTyping);
        InputState.Current.Type("Eve");
        game.Step();
        Press(Key.Enter);
        Assert.False(InputState.Current.IsTyping);
        Assert.Equal("Eve", window.GetInChildren<ChangeNameView>()!.NickName);

        PressPad(PadButton.South);
        Assert.True(InputState.Current.IsTyping);
        PressPad(PadButton.East);
        // The first East only ends the typing; it takes a second one to leave the page.
        Assert.False(InputState.Current.IsTyping || isLeft);
        PressPad(PadButton.East);
        Assert.True(isLeft);

        // Held for one step and released for another, so that the game sees the next press as a
        // new one.
        void Press(Key key)
        {
            InputState.Current.Press(key);
            game.Step();
            InputState.Current.Release(key);
            game.Step();
        }

        void PressPad(PadButton button)
        {
            InputState.Current.Press(button);
            game.Step();
            InputState.Current.Release(button);
            game.Step();
        }
    }
}
