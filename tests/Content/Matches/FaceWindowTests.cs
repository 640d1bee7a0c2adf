using Torvik.Multiplayer;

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

        names.NameField.Text = "  ";
        Assert.False(names.KeepButton.IsInteractable);
        names.DrawName();
        Assert.True(names.KeepButton.IsInteractable);
        pictures.Select(5);
        Assert.Null(kept);

        names.KeepButton.Clicked.Raise();
        Assert.Equal(new PlayerFace(names.NickName, 5, IsMe: true), kept);
    }
}
